import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { isMotionReduced } from '@/platform/calmMotion';
import type { PulseProps } from './pulseTypes';

/** Waiting should look alive, and calm. */
export const Pulse = ({ isDeep = false, style, ...props }: PulseProps) => {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (isMotionReduced()) return;
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fadeTo(isDeep ? 0.3 : 0.5), fadeTo(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity, isDeep]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
};
