import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CircleAdd } from '@/assets/icons/CircleAdd';
import { CircleSubtract } from '@/assets/icons/CircleSubtract';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';
import { convertToTwoDigitsString } from '@/utils/formatting';

interface QuantitySelectorProps {
  qty: number | string;
  onAdd: () => void;
  onRemove: () => void;
  /** The value is a share from 0 to 100 instead of a number of pieces. */
  percentage?: boolean;
  disabled?: boolean;
  /** The box around the value. */
  textContainerStyle?: StyleProp<ViewStyle>;
}

export const QuantitySelector = ({
  qty,
  onAdd,
  onRemove,
  percentage = false,
  disabled = false,
  textContainerStyle,
}: QuantitySelectorProps) => {
  const value = Number(qty);
  const hintOf = (pieces: number) => `Presiona 2 veces para ${pieces} productos`;
  return (
    <View style={styles.row}>
      <Step
        label="Remover"
        hint={value > 1 ? hintOf(value - 1) : ''}
        Icon={CircleSubtract}
        disabled={disabled || (percentage ? value < 1 : value <= 1)}
        onPress={onRemove}
      />
      <View style={[styles.value, textContainerStyle]}>
        <Text category={percentage ? 't4' : 'b10'} style={styles.number} aria-live="polite">
          {percentage ? `${qty}%` : convertToTwoDigitsString(value)}
        </Text>
      </View>
      <Step
        label="Agregar"
        hint={hintOf(value + 1)}
        Icon={CircleAdd}
        disabled={disabled || (percentage && value >= 100)}
        onPress={onAdd}
      />
    </View>
  );
};

interface StepProps {
  label: string;
  hint: string;
  Icon: typeof CircleAdd;
  disabled: boolean;
  onPress: () => void;
}

const Step = ({ label, hint, Icon, disabled, onPress }: StepProps) => (
  <Touchable
    role="button"
    aria-label={label}
    accessibilityHint={hint}
    hitSlop={20}
    disabled={disabled}
    onPress={onPress}
  >
    <TouchMargin size={6} />
    <Icon width={32} height={32} color={disabled ? Colors.GRAY_500 : Colors.BRAND_PINK_500} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { minWidth: 44, paddingHorizontal: 8 },
  number: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
