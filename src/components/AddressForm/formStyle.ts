import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/colors';

/** How the fields of an address stand together. */
export const FormStyle = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  zipCodeError: { marginTop: -8, marginBottom: 16, color: Colors.BRAND_RED_600 },
});
