import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCart } from '@/domain/clientOrders';
import { findOverpaid, reckonGain } from '@/domain/clientOrderTotals';
import { AmountRows } from '@/screens/WebStore/ClientOrder/AmountRows';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

/** What the client owes and has paid comes first, and large. */
export const PaymentsSummary = ({ order }: { order: CustomCart }) => {
  const { paid, left } = order.selected_payment_option?.payment_detail ?? {};
  const overpaid = findOverpaid(order);
  return (
    <View style={styles.summary}>
      <View style={styles.amounts}>
        <Amount label="Por recibir" amount={left} color={Colors.BRAND_PINK_500} />
        <Amount label="Recibido" amount={paid} color={Colors.BRAND_GREEN_700} />
      </View>
      <AmountRows
        rows={[
          { label: 'Total del pedido', amount: formatPrice(order.grand_total) },
          ...(overpaid ? [{ label: 'Recibido de más', amount: formatPrice(overpaid) }] : []),
          {
            label: 'Monto de ganancia',
            amount: formatPrice(reckonGain(order.grand_total, order.cart_items)),
          },
        ]}
      />
    </View>
  );
};

interface AmountProps {
  label: string;
  amount?: number;
  color: string;
}

const Amount = ({ label, amount = 0, color }: AmountProps) => (
  <View style={styles.amount}>
    <Text category="b12" style={styles.label}>
      {label}
    </Text>
    {/* With its cents, too, it fits into half a small phone. */}
    <Text category="t2" style={{ color: amount ? color : Colors.TEXT_BLACK_500 }}>
      {formatPrice(amount)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  summary: { gap: 16 },
  amounts: { flexDirection: 'row', gap: 12 },
  amount: { ...panel, flex: 1, gap: 2, padding: 12 },
  label: { color: Colors.GRAY_800 },
});
