import { createContext } from 'react';

/** In a sheet: tells it whether something that she has filled in would go with it. */
export const HoldSheet = createContext((_isHeld: boolean) => {});
