import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/colors';
import { PulsingDots } from './PulsingDots';

type Props = { size?: number; color?: string };

/** The app's one busy indicator: three dots that light up in turn. */
export const ActivityIndicator = ({ size = 10, color = Colors.BRAND_PINK_400 }: Props) => (
  <View
    style={[styles.dots, { gap: size * 0.7 }]}
    accessible
    role="progressbar"
    aria-label="Cargando"
    testID="dot-indicator"
  >
    <PulsingDots
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }}
    />
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
