import { createContext } from 'react';

/** True in a slide that is there a second time, and only seen on the way to the first. */
export const PassingSlide = createContext(false);
