import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface StorePhotoProps {
  uri?: string;
  size: number;
  /** Its first letter stands where there is no picture. */
  name?: string;
}

/** The face of her store, as her clients see it. */
export const StorePhoto = ({ uri, size, name = '' }: StorePhotoProps) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
    {uri ? (
      <Picture uri={uri} fit="cover" isUrgent />
    ) : (
      <Text category="t1" style={styles.letter}>
        {name.charAt(0)}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Colors.GRAY_300,
  },
  letter: { color: Colors.BRAND_PINK_500 },
});
