import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { column } from '@/theme/surfaces';

/** The introduction, the question for the store, and its field. */
export const PriceListSkeleton = () => (
  <Skeleton style={styles.page}>
    <Bone width="85%" height={22} />
    <Bone width="60%" height={20} style={styles.label} />
    <Bone height={55} style={styles.field} />
  </Skeleton>
);

const styles = StyleSheet.create({
  page: { ...column, padding: 16 },
  label: { marginTop: 16 },
  field: { marginTop: 8 },
});
