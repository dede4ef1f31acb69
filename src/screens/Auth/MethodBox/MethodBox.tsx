import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';

interface MethodBoxProps {
  method: string;
  /** The address or number that it reaches. */
  value?: string;
  message: string;
  type: string;
  onSelect: () => void;
  disabled?: boolean;
}

/** One way to prove who she is. */
export const MethodBox = ({
  method,
  value,
  message,
  type,
  onSelect,
  disabled = false,
}: MethodBoxProps) => (
  <Pressable
    role="button"
    testID={`method-${type}-pressable-test-ID`}
    disabled={disabled}
    onPress={onSelect}
    style={({ pressed }) => [styles.box, pressed && styles.pressed, disabled && styles.disabled]}
  >
    <Text category="b11">{method}</Text>
    {Boolean(value) && <Text category="b4">{value}</Text>}
    <Text category="b12" style={styles.message}>
      {message}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  box: { ...card, gap: 4, padding: 16, borderColor: Colors.GRAY_500 },
  pressed: { backgroundColor: Colors.GRAY_200 },
  disabled: { opacity: 0.5 },
  message: { color: Colors.GRAY_800 },
});
