/*
 * Draws two grey outlines of a package to fill the page while the real ones load. Both carry the
 * same testID, so a test has to look for several matches, not one.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/kit/Screen/Screen';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';

/** Two packages on their way. */
export const PackagesSkeleton = () => (
  <Screen contentStyle={styles.page}>
    <CatalogSkeleton />
    <CatalogSkeleton />
  </Screen>
);

/**
 * Each rounded bone has a radius of half its height, which makes the 90 by 90 one a circle and the
 * 80 by 24 one a pill. The last, 1 high, stands for a dividing line.
 */
const CatalogSkeleton = () => (
  <Skeleton testID="skeletonTestID" style={styles.card}>
    <View style={styles.row}>
      <Bone width={90} height={90} borderRadius={45} />
      <View style={styles.facts}>
        <View style={styles.row}>
          <Bone width={80} height={24} borderRadius={12} />
          <Bone width={20} height={20} borderRadius={10} />
        </View>
        <Bone width={70} height={28} />
      </View>
    </View>
    <Bone width="60%" height={22} />
    <Bone width="75%" height={18} />
    <Bone height={44} />
    <Bone height={48} />
    <Bone height={1} style={styles.divider} />
  </Skeleton>
);

const styles = StyleSheet.create({
  page: { gap: 16 },
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  facts: { gap: 12 },
  divider: { marginTop: 12 },
});
