import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { beginPlace } from '@/platform/doubleTap';
import { DOUBLE_TAP_MS } from '@/platform/doubleTapTypes';

/** When the app heard of the last press, and when her finger did it, each by its own clock. */
let lastPress = { heard: 0, done: Number.NEGATIVE_INFINITY };

/** Browsers write it in their own way. */
const timeOf = (event: GestureResponderEvent): number =>
  event.nativeEvent.timestamp ?? event.timeStamp;

/**
 * The second half of a double tap was meant for the button that stood there before. One that another has
 * just brought up takes no press for a moment; if it came late, because the phone was busy, a tap may
 * have waited for it, which its own time tells.
 */
export const useSinglePress = (onPress?: ((event: GestureResponderEvent) => void) | null) => {
  const [broughtUpBy] = useState(() => lastPress);
  const [isNew, setNew] = useState(() => Date.now() - broughtUpBy.heard < DOUBLE_TAP_MS);
  useEffect(() => {
    if (!isNew) return;
    // Who taps a third time still means the one before.
    beginPlace();
    const timer = setTimeout(() => setNew(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isNew]);

  const isAnswering = useRef(false);
  const press = (event: GestureResponderEvent) => {
    const done = timeOf(event);
    // Other ways to press a button may come with another clock.
    if (isAnswering.current || Math.abs(done - broughtUpBy.done) < DOUBLE_TAP_MS) return;
    // A busy phone hands over both taps in one task, and React draws what the first changes at its end.
    isAnswering.current = true;
    queueMicrotask(() => {
      isAnswering.current = false;
    });
    lastPress = { heard: Date.now(), done };
    onPress?.(event);
  };
  return { isNew, press };
};
