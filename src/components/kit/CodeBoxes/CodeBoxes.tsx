import { useState } from 'react';
import { Platform, StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';

export const CODE_LENGTH = 6;
const BOXES = Array.from({ length: CODE_LENGTH }, (_, index) => index);

interface CodeBoxesProps {
  /** The digits typed so far. */
  value: string;
  onChange: (code: string) => void;
  isInvalid?: boolean;
  autoFocus?: boolean;
  onSubmit?: () => void;
}

/** One box a digit over one field, so that pasting, deleting and the phone's own filling just work. */
export const CodeBoxes = ({
  value,
  onChange,
  isInvalid = false,
  autoFocus = false,
  onSubmit,
}: CodeBoxesProps) => {
  const [isFocused, setFocused] = useState(false);
  const current = Math.min(value.length, CODE_LENGTH - 1);
  return (
    <View style={styles.row}>
      {BOXES.map((index) => (
        <View
          key={index}
          aria-hidden
          style={[
            styles.box,
            isFocused && index === current && styles.current,
            isInvalid && styles.invalid,
          ]}
        >
          <Text category="b16">{value[index]}</Text>
        </View>
      ))}
      <TextInput
        accessibilityLabel="Ingresar código"
        accessibilityHint="Presiona 2 veces para escribir"
        aria-invalid={isInvalid}
        autoFocus={autoFocus}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        keyboardType="number-pad"
        inputAccessoryViewButtonLabel="Listo"
        allowFontScaling={false}
        rejectResponderTermination={false}
        // A hidden caret would take Android's menu with it, and "Pegar" in that.
        selectionColor={Colors.TRANSPARENT}
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, CODE_LENGTH))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={onSubmit}
        style={styles.input}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  box: {
    width: 48,
    height: 48,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_500,
    backgroundColor: Colors.WHITE,
  },
  current: { borderColor: appTheme.borderFocus },
  invalid: { borderColor: appTheme.borderDanger },
  input: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    // No text for a finger to aim at: wherever it lands, typing goes on at the end. Android puts a
    // finger at the beginning of what is less than nothing wide, browsers enlarge the page for small text.
    ...Platform.select({ web: { fontSize: 16, letterSpacing: -20 }, default: { fontSize: 1 } }),
    color: Colors.TRANSPARENT,
  },
});
