import { useEffect, useState } from 'react';
import { Animated, Easing, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/platform/calmMotion';
import { PULSE } from './pulse';

/** One animation for all three dots, run by the phone's drawing thread. */
export const PulsingDots = ({ style }: { style: ViewStyle }) => {
  const [cycle] = useState(() => new Animated.Value(0));

  const isStill = isMotionReduced();

  useEffect(() => {
    if (isStill) return;
    const turn = Animated.timing(cycle, {
      toValue: 1,
      duration: PULSE.duration,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    const pulse = Animated.loop(turn);
    pulse.start();
    return () => pulse.stop();
  }, [cycle, isStill]);

  return PULSE.peaks.map((peak) => {
    const glow = (rest: number) =>
      cycle.interpolate({
        inputRange: [peak - PULSE.reach, peak, peak + PULSE.reach],
        outputRange: [rest, 1, rest],
        extrapolate: 'clamp',
      });
    if (isStill) return <View key={peak} style={style} />;
    const transform = [{ scale: glow(PULSE.small) }];
    return <Animated.View key={peak} style={[style, { opacity: glow(PULSE.dim), transform }]} />;
  });
};
