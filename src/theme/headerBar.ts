import { StyleSheet } from 'react-native';
import { Colors } from './colors';

/** The bar at the top of a screen, and the line below it. */
export const headerBar = {
  height: 56,
  flexDirection: 'row',
  alignItems: 'center',
  backgroundColor: Colors.WHITE,
} as const;

export const headerEdge = {
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderBottomColor: Colors.GRAY_400,
} as const;
