import { useEffect, useEffectEvent } from 'react';
import { onAppReturn } from '@/platform/appReturn';
import { getMexicanDay } from './dates';

const HOUR_MS = 3_600_000;

/** Reads again what a page shows when she comes back to the app after an hour, or on another day. */
export const useFreshData = (readAgain: () => Promise<boolean>): void => {
  const read = useEffectEvent(readAgain);
  useEffect(() => {
    let readAt = Date.now();
    return onAppReturn(async () => {
      const now = Date.now();
      if (now - readAt < HOUR_MS && getMexicanDay(now) === getMexicanDay(readAt)) return;
      // What failed is tried at the next return.
      if (await read()) readAt = now;
    });
  }, []);
};
