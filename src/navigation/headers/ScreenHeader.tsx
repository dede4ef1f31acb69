import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { headerBar, headerEdge } from '@/theme/headerBar';

/** One header for phones and browsers: what the screen's options put left and right. */
export const ScreenHeader = ({ options }: NativeStackHeaderProps) => {
  const isFlat = options.headerShadowVisible === false;
  return (
    <View style={[styles.header, !isFlat && styles.edge]} role="banner">
      <View style={styles.left}>{options.headerLeft?.({})}</View>
      {options.headerRight?.({})}
    </View>
  );
};

const styles = StyleSheet.create({
  // The page begins below it, and so do its buttons: no margin of the header's own reaches there.
  header: { ...headerBar, paddingLeft: 4, overflow: 'hidden' },
  edge: headerEdge,
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
