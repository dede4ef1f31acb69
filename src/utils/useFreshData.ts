import { useEffect, useEffectEvent } from 'react';
import { onAppReturn } from '@/platform/appReturn';
import { DAY_MS, MEXICO_CITY_OFFSET_MS } from './dates';

const HOUR_MS = 3_600_000;
/** Days begin in Mexico City, where promotions end. */
const dayOf = (time: number) => Math.floor((time + MEXICO_CITY_OFFSET_MS) / DAY_MS);

/** Reads again what a page shows when she comes back to the app after an hour, or on another day. */
export const useFreshData = (readAgain: () => Promise<boolean>): void => {
  const read = useEffectEvent(readAgain);
  useEffect(() => {
    let readAt = Date.now();
    return onAppReturn(async () => {
      const now = Date.now();
      if (now - readAt < HOUR_MS && dayOf(now) === dayOf(readAt)) return;
      // What failed is tried at the next return.
      if (await read()) readAt = now;
    });
  }, []);
};
