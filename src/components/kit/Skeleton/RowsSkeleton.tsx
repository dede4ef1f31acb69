import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from './Skeleton';

/** Keeps the place of a list whose rows are on their way. */
export const RowsSkeleton = () => (
  <Skeleton style={styles.rows} testID="rows-skeleton">
    {Array.from({ length: 4 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <Bone key={index} width="100%" height={60} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({ rows: { gap: 10 } });
