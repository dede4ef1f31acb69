import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { isTablet } from '@/platform/deviceInfo';

/** Home's content on its way: the strip, the big picture, and the first row of smaller ones. */
export const HomeSkeleton = () => (
  <Skeleton>
    <Bone borderRadius={0} style={styles.strip} />
    <Bone borderRadius={0} style={[styles.picture, isTablet() && styles.widePicture]} />
    <Bone width={220} height={24} style={styles.title} />
    <View style={styles.row}>
      {[1, 2, 3, 4].map((tile) => (
        <Bone key={tile} width={204} height={300} borderRadius={16} style={styles.tile} />
      ))}
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  strip: { aspectRatio: 5.9, opacity: 0.6 },
  picture: { aspectRatio: 1 },
  widePicture: { aspectRatio: 2.5 },
  title: { marginTop: 47, marginBottom: 20, marginHorizontal: 16 },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, overflow: 'hidden' },
  tile: { flexShrink: 0 },
});
