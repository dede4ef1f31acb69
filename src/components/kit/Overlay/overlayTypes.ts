import type { ReactNode } from 'react';

export interface OverlayProps {
  /** Called by the back button and the Escape key. Without it, only the content closes. */
  onClose?: () => void;
  /** Appears softly; what moves by itself needs no such help. */
  fades?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
}
