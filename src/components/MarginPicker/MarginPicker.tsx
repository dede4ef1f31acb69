import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { createMarginType, type MarginOption } from '@/domain/margins';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';

interface MarginPickerProps {
  marginsRange: readonly MarginOption[];
  selectedRange: MarginOption;
  /** `minimum` and `maximum` can be chosen, too. */
  minimum: number;
  maximum: number;
  onPressMargin: (margin: MarginOption) => void;
}

/** A margin to tap, or to type. One out of bounds is marked, and whoever saves asks `checkMargins`. */
export const MarginPicker = ({
  marginsRange,
  selectedRange: { value: selected },
  minimum,
  maximum,
  onPressMargin,
}: MarginPickerProps) => {
  const isTyped = !marginsRange.some(({ value }) => value === selected);
  const isWrong = selected < minimum || selected > maximum;

  const type = (text: string) => {
    const value = Number(text);
    if (Number.isInteger(value)) onPressMargin(createMarginType(value));
  };

  return (
    <View style={styles.row}>
      {marginsRange.map((margin) => {
        const isChosen = margin.value === selected;
        return (
          <Pressable
            key={margin.value}
            role="radio"
            aria-checked={isChosen}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onPressMargin(margin)}
          >
            <Text category={isChosen ? 's1' : 'b12'}>{margin.label}</Text>
          </Pressable>
        );
      })}
      <View style={[styles.field, isTyped && styles.typed, isWrong && styles.wrong]}>
        <TextInput
          aria-label={`Otro porcentaje, de ${minimum} a ${maximum}`}
          aria-invalid={isWrong}
          allowFontScaling={false}
          rejectResponderTermination={false}
          inputMode="numeric"
          returnKeyType="done"
          inputAccessoryViewButtonLabel="Listo"
          maxLength={4}
          value={String(selected)}
          style={styles.input}
          onChangeText={type}
        />
        <Text category="b12">%</Text>
      </View>
      {isWrong && (
        <Text category="b2" role="alert" style={styles.message}>
          Elige un margen de {minimum}% a {maximum}%
        </Text>
      )}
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
  message: { width: '100%', color: Colors.BRAND_RED_600 },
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
