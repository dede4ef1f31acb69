import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/colors';

/** A dot that says: something new here. */
export const BadgeCircle = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View testID="badge-circle" style={[styles.circle, style]} />
);

const styles = StyleSheet.create({
  circle: { width: 14, height: 14, borderRadius: 10, backgroundColor: Colors.BRAND_PINK_500 },
});
