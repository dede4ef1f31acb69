import type { ViewProps } from 'react-native';

export interface PulseProps extends ViewProps {
  /** Fades further: for a picture that stands alone on the screen. */
  isDeep?: boolean;
}
