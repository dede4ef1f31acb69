import { createContext, use, useEffect } from 'react';
import type { AppThunk, RootState } from './store';

/**
 * A slice that several screens show one after the other, each with content of its own: the product,
 * the listing. The screen that comes back shows what it showed.
 */
export interface KeptSlice {
  slice: keyof RootState;
  /** What the slice holds: the product's URL key, the listing's number. */
  identify: (state: RootState) => unknown;
  /** Asks again for what was still on its way when the screen was covered. */
  resume: () => AppThunk;
  /** Empties the slice when the last screen that needs it has gone. */
  leave: () => AppThunk;
}

/** Filled by what stands around every screen. Answers how to stop. */
export const KeepSlice = createContext<(kept: KeptSlice) => () => void>(() => () => {});

/** Makes the screen keep a slice:  `useKeptSlice(keptProduct);` */
export const useKeptSlice = (kept: KeptSlice): void => {
  const keep = use(KeepSlice);
  useEffect(() => keep(kept), [keep, kept]);
};
