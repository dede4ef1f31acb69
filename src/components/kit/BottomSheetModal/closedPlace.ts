import { createContext } from 'react';

/** True where sheets have no ground to stand on: in a part of a screen that is folded up. */
export const ClosedPlace = createContext(false);
