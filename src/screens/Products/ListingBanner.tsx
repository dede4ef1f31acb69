import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

/** Names the campaign that a listing belongs to, across the whole screen. */
export const ListingBanner = ({ title, color }: { title: string; color: string }) => (
  <View style={[styles.banner, { backgroundColor: color }]}>
    <Text category="t3" role="heading" style={styles.title}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  banner: { alignItems: 'center', marginHorizontal: -16, paddingVertical: 24 },
  title: { color: Colors.WHITE },
});
