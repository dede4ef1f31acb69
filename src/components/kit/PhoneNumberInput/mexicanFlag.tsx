import { StyleSheet, View } from 'react-native';

/** Three bands and, at this size, a dot for the eagle. */
export const renderMexicanFlag = () => (
  <View style={styles.flag}>
    <View style={[styles.band, styles.green]} />
    <View style={styles.band}>
      <View style={styles.eagle} />
    </View>
    <View style={[styles.band, styles.red]} />
  </View>
);

const styles = StyleSheet.create({
  flag: {
    flexDirection: 'row',
    width: 25,
    height: 17,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: '#F4F4F4',
  },
  band: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  green: { backgroundColor: '#006847' },
  red: { backgroundColor: '#CE1126' },
  eagle: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: '#8A6B3F' },
});
