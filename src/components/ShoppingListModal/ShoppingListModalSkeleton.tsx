import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';

export const LISTS_HEIGHT = 250;

export const ShoppingListModalSkeleton = () => (
  <Skeleton style={styles.lists}>
    <Bone width={60} height={16} />
    <Bone height={25} style={styles.first} />
    <Bone height={25} />
    <Bone height={25} />
    <Bone height={25} />
    <Bone height={25} />
  </Skeleton>
);

const styles = StyleSheet.create({
  lists: { height: LISTS_HEIGHT, gap: 10, paddingTop: 8 },
  first: { marginTop: 10 },
});
