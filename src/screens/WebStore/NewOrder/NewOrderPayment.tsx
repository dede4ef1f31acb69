import { StyleSheet, View } from 'react-native';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCartPaymentOption, CustomCartPaymentType } from '@/domain/clientOrders';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

interface NewOrderPaymentProps {
  /** None, where the client can only pay at once. */
  options: CustomCartPaymentOption[];
  chosen?: CustomCartPaymentType;
  /** The products have changed, and what they come to now isn't known yet. */
  isOutdated: boolean;
  disabled: boolean;
  onChoose: (type: CustomCartPaymentType) => void;
}

const TITLE = 'Actualiza los pagos para calcular los precios';

/** How the client pays, with what it comes to. */
export const NewOrderPayment = ({
  options,
  chosen,
  isOutdated,
  disabled,
  onChoose,
}: NewOrderPaymentProps) => (
  <View style={styles.payment}>
    <Text category="b9">{TITLE}</Text>
    <View role="radiogroup" aria-label={TITLE} style={styles.options}>
      {options.length === 0 && (
        <Radio framed checked disabled={disabled}>
          Pago contado
        </Radio>
      )}
      {options.map((option) => (
        <Radio
          key={option.type}
          framed
          checked={option.type === chosen}
          disabled={disabled}
          onPress={() => onChoose(option.type)}
        >
          <Amounts option={option} isOutdated={isOutdated} />
        </Radio>
      ))}
    </View>
  </View>
);

const nameOf = ({ type }: CustomCartPaymentOption) =>
  type === 'cash' ? 'Pago contado' : 'Pagos semanales';

interface AmountsProps {
  option: CustomCartPaymentOption;
  isOutdated: boolean;
}

const Amounts = ({ option, isOutdated }: AmountsProps) => {
  const { type, grand_total, weekly_payments, installment_weeks, downpayment } = option;
  const inPesos = (amount?: number | string) =>
    isOutdated ? '…' : formatPrice(Number(amount ?? 0), false, true);
  return (
    <View style={styles.option}>
      <View style={styles.column}>
        <Text category="b9">{nameOf(option)}</Text>
        <Text category="b4">Total {inPesos(grand_total)}</Text>
      </View>
      {type === 'installments' && Number(installment_weeks) > 0 && (
        <View style={styles.weeks}>
          <View>
            <Text category="b9">{inPesos(weekly_payments)}</Text>
            <Text category="b12" style={styles.quiet}>
              {installment_weeks}x Semanas
            </Text>
          </View>
          <View>
            <Text category="b9">{inPesos(downpayment)}</Text>
            <Text category="b12" style={styles.quiet}>
              Enganche
            </Text>
          </View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  payment: { gap: 12 },
  options: { gap: 12 },
  option: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    rowGap: 8,
    marginLeft: 10,
  },
  column: { flexGrow: 1 },
  weeks: { flexDirection: 'row', gap: 16 },
  quiet: { color: Colors.GRAY_800 },
});
