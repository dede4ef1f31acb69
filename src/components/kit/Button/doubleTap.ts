import { useEffect, useState } from 'react';

/** Two taps within this time are one. Nobody reads a new button and presses it as quickly. */
const DOUBLE_TAP_MS = 350;

let lastPress = 0;

export const rememberPress = () => {
  lastPress = Date.now();
};

/**
 * True for a moment for a button that another one has just brought up: the second half of a double
 * tap was meant for the button that stood there before.
 */
export const useIsJustBroughtUp = (): boolean => {
  const [isNew, setNew] = useState(() => Date.now() - lastPress < DOUBLE_TAP_MS);
  useEffect(() => {
    if (!isNew) return;
    const timer = setTimeout(() => setNew(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isNew]);
  return isNew;
};
