import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { holdBackKey } from '@/platform/backKey';
import { useHeldSwipe } from './useHeldSwipe';

/** While it is held, the back key does this in a screen instead of leaving it, and no swipe leaves it. */
export const useBackKey = (isHeld: boolean, onPress: () => void): void => {
  const navigation = useNavigation();
  useHeldSwipe(isHeld);
  const press = useEffectEvent(() => {
    // Another screen may lie over this one.
    if (!navigation.isFocused()) return false;
    onPress();
    return true;
  });
  useEffect(() => {
    if (isHeld) return holdBackKey(() => press());
  }, [isHeld]);
};
