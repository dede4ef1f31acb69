import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface BadgeProps {
  number?: number;
  /** Size and place of the pink circle. */
  style?: StyleProp<ViewStyle>;
  categoryText?: TextCategory;
}

/** A small counter on whatever it lies over. */
export const Badge = ({ number = 1, style, categoryText = 'b7' }: BadgeProps) => (
  <View style={styles.ring} testID="badge-component">
    <View style={[styles.circle, style]}>
      <Text category={categoryText} style={styles.number} testID="badge-number">
        {number}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  ring: { padding: 2, borderRadius: 20, backgroundColor: Colors.WHITE },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  number: { color: Colors.WHITE },
});
