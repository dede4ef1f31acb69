import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

/** Waiting should look alive, and calm. */
export const Pulse = ({ style, ...props }: ViewProps) => {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
};
