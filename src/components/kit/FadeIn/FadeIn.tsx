import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

/** Shows its content softly as it appears. */
export const FadeIn = ({ style, ...props }: ViewProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: true }).start();
  }, [opacity]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
};
