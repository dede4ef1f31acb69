import type { ViewProps } from 'react-native';

export interface LockProps extends ViewProps {
  isLocked: boolean;
}
