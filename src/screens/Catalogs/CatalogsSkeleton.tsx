import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';

/** The search field over the first covers. */
export const CatalogsSkeleton = () => (
  <Skeleton style={styles.page}>
    <Bone height={48} />
    {['1', '2', '3', '4'].map((cover) => (
      <Bone key={cover} height={270} borderRadius={8} style={styles.cover} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    padding: 16,
    overflow: 'hidden',
  },
  cover: { flexBasis: '40%', flexGrow: 1, width: 'auto' },
});
