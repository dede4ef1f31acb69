import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/colors';

/** How the fields of an address stand together. */
export const FormStyle = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  // Where their labels don't fit side by side, they stand one below the other.
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  wide: { flexGrow: 1, flexBasis: 165 },
  zipCodeError: { marginTop: -8, marginBottom: 16, color: Colors.BRAND_RED_600 },
});
