import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { isMotionReduced } from '@/platform/calmMotion';
import { type ReturningBarProps, returningBarStyles as styles } from './returningBarTypes';

/** A bar over a list that goes out of the way. The list moves as one with it, and is never laid out anew. */
export const ReturningBar = ({ bar, height, isAway, children }: ReturningBarProps) => {
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(place, {
      toValue: isAway ? -height : 0,
      duration: isMotionReduced() ? 0 : 200,
      useNativeDriver: true,
    }).start();
  }, [place, height, isAway]);
  return (
    <Animated.View
      style={[styles.column, { marginBottom: -height, transform: [{ translateY: place }] }]}
    >
      {bar}
      {children}
    </Animated.View>
  );
};
