import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { holdBackKey } from '@/platform/backKey';

/** While it is held, the back key does this in a screen instead of leaving it. */
export const useBackKey = (isHeld: boolean, onPress: () => void): void => {
  const navigation = useNavigation();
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
