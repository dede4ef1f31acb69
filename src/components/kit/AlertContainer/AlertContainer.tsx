import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CircleInfo } from '@/assets/icons/CircleInfo';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

const backgrounds = {
  success: Colors.BRAND_GREEN_300,
  info: Colors.BRAND_BLUE_200,
  warning: Colors.BRAND_YELLOW_300,
  danger: Colors.BRAND_RED_300,
  gray: Colors.GRAY_300,
};

interface AlertContainerProps {
  /** A text, or a text element when a part of it looks different. */
  message?: ReactNode;
  type?: keyof typeof backgrounds;
  /** Place and width; the look is the banner's own. */
  style?: StyleProp<ViewStyle>;
}

/** A short message on a coloured ground, above or inside a screen's content. */
export const AlertContainer = ({ message, type = 'success', style }: AlertContainerProps) => (
  <View
    testID="alertContainerID"
    style={[style, styles.box, { backgroundColor: backgrounds[type] }]}
  >
    <CircleInfo width={25} height={25} color={Colors.TEXT_BLACK_500} />
    <Text category="b2" style={styles.message}>
      {message}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 8 },
  message: { flex: 1, color: Colors.TEXT_BLACK_500 },
});
