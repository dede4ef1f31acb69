import type { GestureResponderEvent } from 'react-native';
import { DOUBLE_TAP_MS, DOUBLE_TAP_REACH } from './doubleTapTypes';

let last = { pageX: 0, pageY: 0, timestamp: Number.NEGATIVE_INFINITY };
let isElsewhere = false;

/** To be called when another screen or sheet lies under her finger. */
export const beginPlace = (): void => {
  isElsewhere = true;
};

/**
 * Whether a touch is the second half of a double tap, whose first half has opened or closed something: it
 * was meant for what was there before, and so is each that follows it as quickly. The view around the app
 * takes it then.
 */
export const takeSecondHalf = ({ nativeEvent }: GestureResponderEvent): boolean => {
  const { pageX, pageY, timestamp } = nativeEvent;
  const distance = Math.hypot(pageX - last.pageX, pageY - last.pageY);
  const isSecondHalf =
    isElsewhere && timestamp - last.timestamp < DOUBLE_TAP_MS && distance < DOUBLE_TAP_REACH;
  last = { pageX, pageY, timestamp };
  if (!isSecondHalf) isElsewhere = false;
  return isSecondHalf;
};

/** A slow finger also rests longer: the pause between its taps counts, not how long it touches. */
export const endTouch = ({ nativeEvent }: GestureResponderEvent): void => {
  last.timestamp = nativeEvent.timestamp;
};
