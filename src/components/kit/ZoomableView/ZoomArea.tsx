import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Stands around the list that holds zoomable views, so that they can take a gesture from it. */
export const ZoomArea = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView style={styles.area}>{children}</GestureHandlerRootView>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
