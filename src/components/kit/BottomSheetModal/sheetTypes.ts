import type { ReactNode } from 'react';

export interface SheetProps {
  isVisible: boolean;
  /** Takes the whole height; otherwise the content says how high it is. */
  fullScreen: boolean;
  /** The back button, or the Escape key. */
  onBack: () => void;
  /** Without it, the sheet can't be swiped away. */
  onSwipe?: () => void;
  /** A press on the dimmed ground beside the sheet. */
  onBackdropPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
}

/** On a tablet, short texts don't stretch from edge to edge. */
export const SHEET_WIDTH = 600;

/** Milliseconds. */
export const MOTION = { arriving: 300, leaving: 200 };

/** A swipe counts when it goes over this share of the sheet's height, or this fast (points a millisecond). */
export const isSwipe = (distance: number, speed: number, height: number) =>
  distance > 0 && (distance > height * 0.3 || speed > 0.5);
