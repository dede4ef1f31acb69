import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface OptionBoxProps {
  title: string;
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** What the choice means: a text, or a text element. */
  text: ReactNode;
}

/** One of two or three ways, in a frame of its own. */
export const OptionBox = ({ title, isChosen, disabled, onPress, text }: OptionBoxProps) => (
  <Radio
    checked={isChosen}
    disabled={disabled}
    style={[styles.box, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <Text category="b4">{title}</Text>
      <Text category="b2">{text}</Text>
    </View>
  </Radio>
);

const styles = StyleSheet.create({
  box: { padding: 14, borderWidth: 2, borderRadius: 5, borderColor: Colors.GRAY_500 },
  chosen: { borderColor: Colors.BRAND_PINK_500 },
  texts: { flex: 1, gap: 4, marginLeft: 12 },
});
