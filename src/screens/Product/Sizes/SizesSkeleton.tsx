import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/Skeleton/Skeleton';
import { CHIP_SIZE } from './SizeChip';

/** As high as a header over two rows of chips. */
export const SizesSkeleton = () => (
  <Skeleton style={styles.sizes}>
    <Bone width={180} height={16} />
    <Bone width={120} height={16} style={styles.guide} />
    <View style={styles.chips}>
      {Array.from({ length: 10 }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <Bone key={index} width={CHIP_SIZE} height={CHIP_SIZE} />
      ))}
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  sizes: { gap: 18, paddingTop: 3 },
  guide: { alignSelf: 'flex-end' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
