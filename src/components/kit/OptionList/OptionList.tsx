import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { Text } from '@/components/kit/Text/Text';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';

interface OptionListProps {
  /** No two alike. */
  names: string[];
  /** How many are in sight; half a one shows that there are more. */
  rows?: number;
  testIDOf: (index: number) => string;
  onChoose: (index: number) => void;
}

/** What opens below a field that takes one of a list. */
export const OptionList = ({ names, rows = 5.5, testIDOf, onChoose }: OptionListProps) => (
  <FadeIn style={[styles.list, { maxHeight: ROW * rows }]}>
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled">
      {names.map((name, index) => (
        <Pressable
          key={name}
          role="button"
          testID={testIDOf(index)}
          style={({ pressed }) => [styles.option, pressed && styles.pressed]}
          onPress={() => onChoose(index)}
        >
          <Text category="b2">{name}</Text>
        </Pressable>
      ))}
    </ScrollView>
  </FadeIn>
);

const ROW = 48;

const styles = StyleSheet.create({
  list: {
    marginTop: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appTheme.border,
    backgroundColor: Colors.WHITE,
  },
  option: { minHeight: ROW, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: Colors.GRAY_200 },
});
