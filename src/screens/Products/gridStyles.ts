import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/colors';
import { TOP_BAR } from './productsGridTypes';

export const gridStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 24 + TOP_BAR },
  // As wide as the screen: nothing shows beside it.
  bar: { marginHorizontal: -16, marginBottom: 8, backgroundColor: Colors.WHITE },
  row: { flexDirection: 'row', gap: 8, paddingBottom: 8 },
  cell: { flex: 1 },
});
