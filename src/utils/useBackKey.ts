import { NavigationContext } from '@react-navigation/native';
import { use, useEffectEvent, useLayoutEffect } from 'react';
import { holdBackKey } from '@/platform/backKey';

/** While it is held, Android's back key does this in a screen instead of leaving it, unless it answers false. */
export const useBackKey = (isHeld: boolean, onPress: () => unknown): void => {
  const navigation = use(NavigationContext);
  // Another screen may lie over this one.
  const press = useEffectEvent(() => navigation?.isFocused() !== false && onPress());
  // Let go of with what was held, not a moment later: a quick thumb would still meet it.
  useLayoutEffect(() => {
    if (isHeld) return holdBackKey(() => press());
  }, [isHeld]);
};
