import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { selectHasSizesGrid } from '@/state/product/productSelectors';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { CHIP_SIZE } from './SizeChip';

const sizes = Array.from({ length: 10 }, (_, index) => `size ${index}`);

/** Takes the room of the sizes: of chips, or of the rows that members see. */
export const SizesSkeleton = () => {
  const hasStore = useSelector(selectUserSelStore) !== undefined;
  return useSelector(selectHasSizesGrid) ? (
    <Skeleton style={styles.rows}>
      <Bone height={60} />
      {sizes.map((size) => (
        <Bone key={size} height={CHIP_SIZE} />
      ))}
    </Skeleton>
  ) : (
    <Skeleton style={styles.chips}>
      {!hasStore && <Bone width={180} height={16} style={styles.title} />}
      {sizes.map((size) => (
        <Bone key={size} width={CHIP_SIZE} height={CHIP_SIZE} />
      ))}
    </Skeleton>
  );
};

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // It has a line of its own.
  title: { marginTop: 3, marginBottom: 3, marginRight: 150 },
  rows: { gap: 12, paddingTop: 52 },
});
