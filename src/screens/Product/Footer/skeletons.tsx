import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { usePictureSize } from '@/screens/Product/PriceImage/pictureSize';

const circles = [1, 2, 3];
const squares = [1, 2, 3, 4, 5, 6];

/** Stands for colours, sizes and the button below them. */
const SizeBones = () => (
  <>
    <Bone width={80} height={20} />
    <View style={styles.row}>
      {circles.map((each) => (
        <Bone key={each} width={30} height={30} borderRadius={15} />
      ))}
    </View>
    <Bone width={100} height={15} />
    <View style={styles.row}>
      {squares.map((each) => (
        <Bone key={each} width={50} height={50} />
      ))}
    </View>
    <Bone width={300} height={20} />
    <Bone height={55} />
  </>
);

/** The product before anything is known of it. */
export const MainSkeleton = () => (
  <Skeleton style={styles.main}>
    <View style={[styles.picture, usePictureSize()]}>
      <Bone height="100%" borderRadius={0} />
    </View>
    <View style={styles.column}>
      <Bone width={60} height={20} />
      <Bone width={200} height={20} />
      <Bone width={100} height={20} />
      <View style={styles.row}>
        <Bone width={60} height={20} />
        <Bone width={200} height={20} />
      </View>
      <SizeBones />
    </View>
  </Skeleton>
);

export const RelatedProductsSkeleton = () => (
  <Skeleton style={styles.column}>
    <Bone width={80} height={20} />
    <View style={styles.cards}>
      <Bone width={400} height={400} />
      <Bone width={400} height={400} />
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  main: { gap: 12 },
  picture: { alignSelf: 'center' },
  column: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cards: { flexDirection: 'row', gap: 10, overflow: 'hidden' },
});
