import { StyleSheet } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Colors } from '@/theme/colors';

export const BalanceSkeleton = () => (
  <Skeleton testID="balanceSkeletonID" style={styles.place}>
    <Bone width={200} height={25} />
    <Bone width={180} height={15} />
    <Bone height={35} />
    <Divider style={styles.divider} />
    <Bone height={35} />
  </Skeleton>
);

const styles = StyleSheet.create({
  place: { gap: 16, paddingHorizontal: 16 },
  divider: { backgroundColor: Colors.GRAY_400 },
});
