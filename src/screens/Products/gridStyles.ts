import { StyleSheet } from 'react-native';

export const gridStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 24 },
  row: { flexDirection: 'row', gap: 8, paddingBottom: 8 },
  cell: { flex: 1 },
});
