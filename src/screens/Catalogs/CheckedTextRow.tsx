import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Check } from '@/assets/icons/Check';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface CheckedTextRowProps {
  text: string;
  textStyle?: StyleProp<TextStyle>;
}

/** Something that she gets. */
export const CheckedTextRow = ({ text, textStyle }: CheckedTextRowProps) => (
  <View style={styles.row}>
    <Check width={25} height={25} color={Colors.STATE_SUCCESS_DEFAULT} />
    <Text category="b5" style={[styles.text, textStyle]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
});
