import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/assets/icons/svg';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

const SIZE = 120;
const LINE = 14;
const GROUND = 18;
const RADIUS = (SIZE - GROUND) / 2;
/** A little more than a half, so that its ends look level. */
const SWEEP = 181;
const FILL_MS = 700;

/** An arc from left to right that fills as she sells. */
export const Gauge = ({ percentage }: { percentage: number }) => {
  const share = useRising(Math.min(percentage, 100) / 100);
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Avance de tu meta"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(percentage, 100)}
      style={styles.gauge}
    >
      <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} fill="none">
        <Path d={arc(1)} stroke={Colors.BRAND_PINK_300_TRANSPARENT_20} strokeWidth={GROUND} />
        {share > 0 && <Path d={arc(share)} stroke={Colors.BRAND_PINK_500} strokeWidth={LINE} />}
      </Svg>
      <View style={styles.middle}>
        <Text category="t2" style={styles.percentage}>
          {percentage}%
        </Text>
      </View>
    </View>
  );
};

/** Goes from where it was to the value, slower towards the end. */
const useRising = (value: number): number => {
  const [shown, setShown] = useState(0);
  useEffect(() => {
    let frame = 0;
    let start: number | undefined;
    let from = 0;
    const step = (now: number) => {
      start ??= now;
      const left = Math.max(0, 1 - (now - start) / FILL_MS);
      setShown((before) => {
        if (left === 1) from = before;
        return value - (value - from) * left ** 3;
      });
      if (left > 0) frame = requestAnimationFrame(step);
    };
    frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [value]);
  return shown;
};

const pointAt = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${SIZE / 2 - RADIUS * Math.cos(angle)} ${SIZE / 2 - RADIUS * Math.sin(angle)}`;
};

const arc = (share: number) => {
  const degrees = SWEEP * share;
  return `M${pointAt(0)}A${RADIUS} ${RADIUS} 0 ${degrees > 180 ? 1 : 0} 1 ${pointAt(degrees)}`;
};

const styles = StyleSheet.create({
  gauge: { width: SIZE, height: SIZE },
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  percentage: { color: Colors.BRAND_PINK_500 },
});
