import { createContext } from 'react';

/** Lets the keyboard's return key send the form that a field stands in. */
export const SubmitForm = createContext<(() => void) | undefined>(undefined);
