import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';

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
  <Radio framed checked={isChosen} disabled={disabled} onPress={onPress}>
    <View style={styles.texts}>
      <Text category="b4">{title}</Text>
      <Text category="b2">{text}</Text>
    </View>
  </Radio>
);

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 4, marginLeft: 12 },
});
