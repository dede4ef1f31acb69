import { createContext } from 'react';

/** In a sheet: tells it whether something that she has filled in would go with it. */
export const HoldSheet = createContext((_isHeld: boolean) => {});

/** In a sheet: whether it is on its way out. What was in it is sent by then, or given up. */
export const IsSheetLeaving = createContext(false);
