import { View } from 'react-native';
import type { LockProps } from './lockTypes';

/** What it holds takes no touch while something is done with it. */
export const Lock = ({ isLocked, ...props }: LockProps) => (
  <View
    {...props}
    // Android ends the app if this view comes or goes natively while its page closes.
    collapsable={false}
    aria-disabled={isLocked}
    pointerEvents={isLocked ? 'none' : 'auto'}
  />
);
