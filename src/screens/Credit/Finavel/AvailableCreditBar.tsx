import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/colors';

interface AvailableCreditBarProps {
  availableValue?: number;
  maxValue?: number;
}

const GROWTH_MS = 1000;

/** How much of the credit line is left. */
export const AvailableCreditBar = ({
  availableValue = 0,
  maxValue = 1,
}: AvailableCreditBarProps) => {
  const share = maxValue > 0 ? Math.min(1, Math.max(0, availableValue / maxValue)) : 0;
  const [filled] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const growth = Animated.timing(filled, {
      toValue: share,
      duration: GROWTH_MS,
      // The phone's drawing thread can't change widths.
      useNativeDriver: false,
    });
    growth.start();
    return () => growth.stop();
  }, [filled, share]);

  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Crédito disponible"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[styles.bar, styles.track]}
    >
      <Animated.View style={[styles.bar, styles.fill, { width }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { height: 8, borderRadius: 4 },
  track: { overflow: 'hidden', backgroundColor: Colors.GRAY_400 },
  fill: { backgroundColor: Colors.BRAND_GREEN_700 },
});
