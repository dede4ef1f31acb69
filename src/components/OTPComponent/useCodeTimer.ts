import { useEffect, useState } from 'react';

const COUNTDOWN = 60_000;
const NOTICE = 3000;

const begin = (notice: number) => {
  const now = Date.now();
  return { now, end: now + notice + COUNTDOWN, isRunning: true };
};

/**
 * How long until another code may be asked for. Everything follows from the moment at which that is,
 * so the count is right however long the app was in the background.
 */
export const useCodeTimer = () => {
  const [clock, setClock] = useState(() => begin(0));
  const left = Math.max(0, clock.end - clock.now);

  useEffect(() => {
    if (!clock.isRunning || !left) return;
    const tick = () => setClock((current) => ({ ...current, now: Date.now() }));
    const timer = setTimeout(tick, left % 1000 || 1000);
    return () => clearTimeout(timer);
  }, [clock, left]);

  return {
    /** For a moment after a restart, while the notice of the new code shows. */
    codeSent: left > COUNTDOWN,
    /** Whole seconds. */
    currentTime: Math.ceil(Math.min(left, COUNTDOWN) / 1000),
    restartTimer: () => setClock(begin(NOTICE)),
    /** Another code may be asked for at once. */
    endTimer: () => setClock((current) => ({ ...current, end: 0 })),
    stopTimer: () => setClock((current) => ({ ...current, isRunning: false })),
  };
};
