import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';

export const ShoppingListSkeleton = () => (
  <Skeleton style={styles.lists}>
    <Bone height={60} />
    <Bone height={60} />
    <Bone height={60} />
    <Bone height={60} />
    <Bone height={60} />
  </Skeleton>
);

/** Follows the lists that are there while others are on their way. */
export const NextListSkeleton = () => (
  <Skeleton style={styles.next}>
    <Bone height={60} />
  </Skeleton>
);

const styles = StyleSheet.create({
  lists: { gap: 20, paddingTop: 40 },
  next: { paddingVertical: 12 },
});
