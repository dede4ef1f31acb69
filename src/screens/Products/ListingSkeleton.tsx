import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { card } from '@/theme/surfaces';
import { gridStyles } from './gridStyles';

const ROWS = [1, 2, 3];

/** Cards on their way. */
export const ListingSkeleton = ({ columns }: { columns: number }) => (
  <Skeleton>
    {ROWS.map((row) => (
      <View key={row} style={gridStyles.row}>
        {Array.from({ length: columns }, (_, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
          <View key={column} style={[gridStyles.cell, styles.card]}>
            <Bone style={styles.picture} borderRadius={0} />
            <View style={styles.texts}>
              <Bone width="50%" height={14} />
              <Bone width="85%" height={16} />
              <Bone width="40%" height={18} />
            </View>
          </View>
        ))}
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  card: { ...card, overflow: 'hidden' },
  picture: { aspectRatio: 0.9, opacity: 0.5 },
  texts: { gap: 8, padding: 8, paddingBottom: 16 },
});
