import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';

interface NumberStepperInputProps {
  /** What the number is, for screen readers. */
  label: string;
  value: number;
  onAddPress: () => void;
  onSubtractPress: () => void;
  onChange: (text: string) => void;
  onBlur?: () => void;
  iconLeft?: string;
  iconRight?: string;
}

/** A number to type, or to change step by step. */
export const NumberStepperInput = ({
  label,
  value,
  onAddPress,
  onSubtractPress,
  onChange,
  onBlur,
  iconLeft,
  iconRight,
}: NumberStepperInputProps) => {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={styles.row}>
      <Step sign="−" label={`Menos ${label}`} onPress={onSubtractPress} />
      <View style={[styles.field, isFocused && styles.focused]}>
        {iconLeft && <Text category="b2">{iconLeft}</Text>}
        <TextInput
          aria-label={label}
          allowFontScaling={false}
          rejectResponderTermination={false}
          inputMode="numeric"
          returnKeyType="done"
          inputAccessoryViewButtonLabel="Listo"
          maxLength={5}
          value={String(value)}
          style={styles.input}
          onChangeText={onChange}
          onFocus={() => setFocused(true)}
          onBlur={() => {
            setFocused(false);
            onBlur?.();
          }}
        />
        {iconRight && <Text category="b2">{iconRight}</Text>}
      </View>
      <Step sign="+" label={`Más ${label}`} onPress={onAddPress} />
    </View>
  );
};

const Step = ({ sign, label, onPress }: { sign: string; label: string; onPress: () => void }) => (
  <Touchable role="button" aria-label={label} style={styles.step} onPress={onPress}>
    <Text category="t2">{sign}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 84,
    height: 44,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_500,
  },
  focused: { borderColor: Colors.BLACK },
  input: {
    ...textCategories.b2,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    textAlign: 'center',
    color: Colors.TEXT_BLACK_500,
  },
});
