import { createContext } from 'react';

/**
 * True in an iPhone's flows. They leave a black edge above them, where the system draws the clock in white:
 * a sheet that covered it would hide the clock.
 */
export const BelowClock = createContext(false);
