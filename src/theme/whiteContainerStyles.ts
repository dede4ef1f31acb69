import { StyleSheet } from 'react-native';
import { Colors } from './colors';

/** The ground of a page that is white all over. */
export const whiteContainerStyles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Colors.WHITE },
});
