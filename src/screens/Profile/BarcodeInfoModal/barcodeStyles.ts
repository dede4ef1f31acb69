import { StyleSheet } from 'react-native';

/** Around the barcode with which an order's goods are returned in a store. */
export const BarcodeStyles = StyleSheet.create({
  title: { marginTop: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 20,
  },
  icon: { marginLeft: 10 },
});
