import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { getOrderRows } from '@/domain/orderAmounts';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { OrderSection } from './OrderSection';

/** What the order costs, what of it is paid, and what is left. */
export const OrderSummary = ({ order, kind }: { order: OrderDetails; kind: OrderKind }) => {
  const { costs, totals } = getOrderRows(order, kind);
  return (
    <OrderSection title="Resumen">
      <View style={styles.rows}>
        {costs.map(({ label, detail, amount }) => (
          <ValueRow
            key={label}
            label={label}
            detail={detail}
            value={writeAmount(amount)}
            valueStyle={Number(amount) < 0 && styles.discount}
          />
        ))}
      </View>
      <Divider />
      <View style={styles.rows}>
        {totals.map(({ label, amount }) => (
          <ValueRow key={label} category="b1" label={label} value={writeAmount(amount)} />
        ))}
      </View>
    </OrderSection>
  );
};

const writeAmount = (amount: number | 'Gratis'): string => {
  if (amount === 'Gratis') return amount;
  return amount < 0 ? `- ${formatPrice(-amount)}` : formatPrice(amount);
};

const styles = StyleSheet.create({
  rows: { gap: 8 },
  discount: { color: Colors.BRAND_RED_600 },
});
