import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { BASE_EXAMPLE_PRICE_REFERENCE } from '@/domain/marginExample';
import type { EarningsMargin } from '@/domain/margins';
import { Colors } from '@/theme/colors';
import { NumberStepperInput } from './NumberStepperInput';

export interface WeeklyPaymentsProps {
  setInstallments: (terms: { weeks: number; percentage: number }) => void;
  /** In percent of the price; nothing when no down payment is asked any more. */
  setEnganchePercentage: (percent?: number) => void;
  onEngancheEnable?: (isOn: boolean) => void;
  defaultValues: Partial<EarningsMargin>;
}

const WEEKS = [4, 6, 8];
const HIGHEST_PERCENTAGE = 100;
const LOWEST_AMOUNT = 10;
const AMOUNT_STEP = 100;

const keepBetween = (lowest: number, value: number, highest: number) =>
  Math.min(highest, Math.max(lowest, value));
const readNumber = (text: string) => Number(text.replace(/\D/g, ''));

/** In how many weeks a client pays, what that adds to the price, and what she pays at first. */
export const WeeklyPayments = ({
  setInstallments,
  setEnganchePercentage,
  onEngancheEnable,
  defaultValues,
}: WeeklyPaymentsProps) => {
  const [weeks, setWeeks] = useState(defaultValues.installment_weeks || 4);
  const [percentage, setPercentage] = useState(Number(defaultValues.installment_percentage ?? 4));
  // She thinks of it in pesos of a sale of $1000.
  const [amount, setAmount] = useState(Number(defaultValues.downpayment_percentage) * 10 || 400);
  const [asksDownPayment, setAsksDownPayment] = useState(defaultValues.downpayment ?? false);

  const changeTerms = (nextWeeks: number, nextPercentage: number) => {
    setWeeks(nextWeeks);
    setPercentage(nextPercentage);
    setInstallments({ weeks: nextWeeks, percentage: nextPercentage });
  };
  const changePercentage = (next: number) =>
    changeTerms(weeks, keepBetween(0, next, HIGHEST_PERCENTAGE));

  const changeAmount = (next: number, lowest = LOWEST_AMOUNT) => {
    const allowed = keepBetween(lowest, next, BASE_EXAMPLE_PRICE_REFERENCE);
    setAmount(allowed);
    // The button that goes on may be pressed before she leaves the field.
    setEnganchePercentage(Math.max(allowed, LOWEST_AMOUNT) / 10);
  };

  const toggleDownPayment = (isOn: boolean) => {
    setAsksDownPayment(isOn);
    onEngancheEnable?.(isOn);
    setEnganchePercentage(isOn ? amount / 10 : undefined);
  };

  return (
    <View style={styles.terms}>
      <Text category="t2" role="heading">
        Pagos semanales
      </Text>
      <Text category="b4">¿En cuántas semanas se dividirá el pago?</Text>
      <View style={styles.weeks} role="radiogroup">
        {WEEKS.map((number) => (
          <Pressable
            key={number}
            role="radio"
            aria-checked={number === weeks}
            style={[styles.week, number === weeks && styles.chosen]}
            onPress={() => changeTerms(number, number)}
          >
            <Text category="b5">{number} pagos</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.row}>
        <Text category="b4" style={styles.label}>
          Porcentaje adicional en tu precio con ganancia
        </Text>
        <NumberStepperInput
          label="porcentaje adicional"
          value={percentage}
          iconRight="%"
          onAddPress={() => changePercentage(percentage + 1)}
          onSubtractPress={() => changePercentage(percentage - 1)}
          onChange={(text) => changePercentage(readNumber(text))}
        />
      </View>
      <ToggleComponent
        title="Solicitar enganche a tu cliente"
        subtitle="Actívalo si vas a solicitar un enganche al ofrecer pagos semanales."
        checked={asksDownPayment}
        onChange={toggleDownPayment}
      />
      {asksDownPayment && (
        <View style={styles.row}>
          <Text category="b4" style={styles.label}>
            Para una venta de {BASE_EXAMPLE_PRICE_REFERENCE}, cuánto pedirías de engache
          </Text>
          <NumberStepperInput
            label="enganche"
            value={amount}
            iconLeft="$"
            onAddPress={() => changeAmount(amount + AMOUNT_STEP)}
            onSubtractPress={() => changeAmount(amount - AMOUNT_STEP)}
            // Below the lowest amount on the way to a higher one.
            onChange={(text) => changeAmount(readNumber(text), 0)}
            onBlur={() => amount < LOWEST_AMOUNT && changeAmount(LOWEST_AMOUNT)}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  terms: { gap: 14 },
  weeks: { flexDirection: 'row', gap: 10 },
  week: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_500,
  },
  chosen: { borderWidth: 2, borderColor: Colors.BLACK },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});
