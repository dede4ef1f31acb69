import type { ReactNode } from 'react';

/** iOS moves what scrolls, and browsers make the page smaller. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children;
