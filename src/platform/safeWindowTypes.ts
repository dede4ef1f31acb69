import type { ReactNode } from 'react';

export interface SafeWindowProps {
  /** False for what stays in the window around it. */
  isLifted?: boolean;
  /** Whether another screen lies over it. */
  isCovered?: boolean;
  children: ReactNode;
}
