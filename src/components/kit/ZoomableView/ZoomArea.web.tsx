import type { ReactNode } from 'react';

/** A browser hands gestures out by itself. */
export const ZoomArea = ({ children }: { children: ReactNode }) => children;
