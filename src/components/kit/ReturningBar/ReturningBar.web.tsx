import { View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { type ReturningBarProps, returningBarStyles as styles } from './returningBarTypes';

/** A bar over a list that goes out of the way. The list moves as one with it, and is never laid out anew. */
export const ReturningBar = ({ bar, height, isAway, children }: ReturningBarProps) => (
  <View
    style={[
      styles.column,
      moving,
      { marginBottom: -height, transform: [{ translateY: isAway ? -height : 0 }] },
    ]}
  >
    {bar}
    {children}
  </View>
);

const moving = browserStyle({ transitionProperty: 'transform', transitionDuration: '200ms' });
