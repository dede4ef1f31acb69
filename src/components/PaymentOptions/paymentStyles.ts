import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/colors';

/** How the ways to pay look. */
export const paymentStyles = StyleSheet.create({
  option: { padding: 12, borderWidth: 1, borderRadius: 6, borderColor: Colors.GRAY_500 },
  chosen: { borderColor: Colors.BRAND_PINK_500 },
  unavailable: { backgroundColor: Colors.GRAY_300 },
});
