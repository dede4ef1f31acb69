import { startTransition, useEffect, useState } from 'react';

/** True a moment after the first draw: for what can follow once the most important part stands. */
export const useLater = (milliseconds: number, isReady = true): boolean => {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(() => startTransition(() => setLater(true)), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isReady]);
  return isLater;
};
