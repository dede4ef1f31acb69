import { StyleSheet } from 'react-native';

/** So that the headings stand over their fields. */
export const columns = StyleSheet.create({
  id: { flex: 4 },
  size: { flex: 4 },
  quantity: { flex: 2.5 },
  remove: { width: 36 },
});
