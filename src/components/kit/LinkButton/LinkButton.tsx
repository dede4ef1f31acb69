import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface LinkButtonProps {
  label?: string;
  /** Tells apart what a list has many of. */
  accessibilityLabel?: string;
  onPress?: () => void;
  hitSlop?: PressableProps['hitSlop'];
  /** Of the text; all links carry "linkButtonID". */
  testID?: string;
  category?: TextCategory;
  underline?: boolean;
  textAlign?: TextStyle['textAlign'];
  style?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  gray?: boolean;
  /** Takes no press, and looks the same. */
  disabled?: boolean;
}

/** An action that stands beside the screen's buttons, as a text. */
export const LinkButton = ({
  label,
  accessibilityLabel,
  onPress,
  hitSlop = 20,
  testID,
  category = 'b2',
  underline = false,
  textAlign,
  style,
  numberOfLines,
  textStyle,
  gray = false,
  disabled = false,
}: LinkButtonProps) => (
  <Touchable
    role="button"
    accessibilityLabel={accessibilityLabel}
    testID="linkButtonID"
    hitSlop={hitSlop}
    disabled={disabled}
    style={[styles.link, style]}
    onPress={onPress}
  >
    {/* Links in one text lie close together. */}
    <TouchMargin size={typeof hitSlop === 'number' ? Math.min(hitSlop, 12) : undefined} />
    <Text
      testID={testID}
      category={category}
      numberOfLines={numberOfLines}
      style={[
        styles.label,
        underline && styles.underlined,
        { textAlign },
        gray && styles.gray,
        textStyle,
      ]}
    >
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  // Room for the ring that shows the keyboard's place.
  link: { marginHorizontal: -6, paddingHorizontal: 6 },
  label: { color: Colors.BRAND_BLUE_500 },
  underlined: { textDecorationLine: 'underline' },
  // Quiet, and still easy to read on grey grounds.
  gray: { color: Colors.TEXT_BLACK_500, opacity: 0.75 },
});
