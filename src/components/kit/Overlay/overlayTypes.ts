import type { ReactNode } from 'react';

export interface OverlayProps {
  /** Called by the back button and the Escape key. Without it, only the content closes. */
  onClose?: () => void;
  /** Appears softly; what moves by itself needs no such help. */
  fades?: boolean;
  /** Closed, and only still to be seen: "back" is meant for what lies below. */
  isLeaving?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
}
