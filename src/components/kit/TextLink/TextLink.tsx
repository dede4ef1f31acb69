import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface TextLinkProps {
  label: string;
  category?: TextCategory;
  testID?: string;
  /** For something that happens here, instead of leading elsewhere. */
  role?: 'link' | 'button';
  accessibilityLabel?: string;
  style?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** A few words within a text that can be tapped. What stands alone is a `LinkButton`. */
export const TextLink = ({ label, role = 'link', style, ...props }: TextLinkProps) => (
  // TalkBack reaches nothing but links within a text.
  <Text role={Platform.OS === 'android' ? 'link' : role} style={[styles.link, style]} {...props}>
    {label}
  </Text>
);

const styles = StyleSheet.create({
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
