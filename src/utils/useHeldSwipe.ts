import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { isIos } from '@/config/constants';

/** How many hold a screen, or a flow: a step may let go while the steps around it don't. */
const holds = new Map<string, number>();

const count = (key: string, by: 1 | -1): number => {
  const sum = (holds.get(key) ?? 0) + by;
  if (sum > 0) holds.set(key, sum);
  else holds.delete(key);
  return sum;
};

/** Whether something in a flow, which the key of its stack names, would be lost with it. */
export const isHeld = (key?: string): boolean => key !== undefined && holds.has(key);

/** While it is held, an iPhone's swipe doesn't take the screen away, and a message that would asks first. */
export const useHeldSwipe = (isHeldNow: boolean): void => {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isHeldNow || !navigation || !key) return;
    const stackKey = navigation.getState().key;
    const change = (by: 1 | -1) => {
      count(stackKey, by);
      const isFree = count(key, by) === 0;
      if (isIos) navigation.setOptions({ gestureEnabled: isFree });
    };
    change(1);
    return () => change(-1);
  }, [isHeldNow, navigation, key]);
};
