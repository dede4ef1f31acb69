import type { ViewProps } from 'react-native';

export interface ToastMotionProps extends ViewProps {
  isLeaving: boolean;
}

/** How long it takes to go, in milliseconds. */
export const LEAVING_MS = 150;
