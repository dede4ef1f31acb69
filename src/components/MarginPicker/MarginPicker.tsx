import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { createMarginType, type MarginOption } from '@/domain/margins';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';

interface MarginPickerProps {
  marginsRange: readonly MarginOption[];
  selectedRange: MarginOption;
  /** Both can be chosen. */
  minimum: number;
  maximum: number;
  onPressMargin: (margin: MarginOption) => void;
}

/** A margin to tap, or to type. */
export const MarginPicker = ({
  marginsRange,
  selectedRange,
  minimum,
  maximum,
  onPressMargin,
}: MarginPickerProps) => {
  /** Only while it isn't what is chosen. */
  const [typed, setTyped] = useState<number>();
  const [hasError, setError] = useState(false);
  const former = useRef(selectedRange);
  const isAllowed = (value: number) => value >= minimum && value <= maximum;
  const isTyped = !marginsRange.some(({ value }) => value === selectedRange.value);

  const choose = (margin: MarginOption) => {
    if (!isAllowed(margin.value)) return;
    setTyped(undefined);
    setError(false);
    former.current = margin;
    onPressMargin(margin);
  };

  const type = (text: string) => {
    const value = Number(text);
    if (!Number.isInteger(value)) return;
    setTyped(value);
    // On phones a button can be pressed while the field is still in use, and saves what it says.
    const next = isAllowed(value) ? createMarginType(value) : former.current;
    if (next.value !== selectedRange.value) onPressMargin(next);
  };

  const finish = () => {
    if (typed === undefined) return;
    setError(!isAllowed(typed));
    if (isAllowed(typed)) setTyped(undefined);
  };

  return (
    <View style={styles.row}>
      {marginsRange.map((margin) => {
        const isChosen = margin.value === selectedRange.value;
        return (
          <Pressable
            key={margin.value}
            role="radio"
            aria-checked={isChosen}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => choose(margin)}
          >
            <Text category={isChosen ? 's1' : 'b12'}>{margin.label}</Text>
          </Pressable>
        );
      })}
      <View style={[styles.field, isTyped && styles.typed, hasError && styles.wrong]}>
        <TextInput
          aria-label={`Otro porcentaje, de ${minimum} a ${maximum}`}
          aria-invalid={hasError}
          allowFontScaling={false}
          inputMode="numeric"
          returnKeyType="done"
          maxLength={4}
          value={String(typed ?? (selectedRange.value || minimum))}
          style={styles.input}
          onFocus={() => {
            former.current = selectedRange;
          }}
          onChangeText={type}
          onBlur={finish}
        />
        <Text category="b12">%</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minWidth: 68,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_500,
  },
  chosen: { borderWidth: 2, paddingHorizontal: 9, borderColor: Colors.BLACK },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 84,
    height: 44,
    paddingRight: 8,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_500,
  },
  typed: { borderBottomWidth: 2, borderColor: Colors.BLACK },
  wrong: { borderBottomWidth: 2, borderColor: Colors.RED },
  input: {
    ...textCategories.b12,
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: 8,
    textAlign: 'right',
    color: Colors.TEXT_BLACK_500,
  },
});
