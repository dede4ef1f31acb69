import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { getOrderAmounts, isCreditFee } from '@/domain/orderAmounts';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { isHomeDelivery } from '@/domain/orderProgress';
import { subtract } from '@/domain/payment';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { OrderSection } from './OrderSection';

/** What the order costs, what of it is paid, and what is left. */
export const OrderSummary = ({ order, kind }: { order: OrderDetails; kind: OrderKind }) => {
  const { delivery, devolution_guide_price: returnGuide = 0, discount = 0 } = order;
  const fee = order.products.find(isCreditFee);
  return (
    <OrderSection title="Resumen">
      <View style={styles.rows}>
        <Row
          label="Subtotal"
          amount={formatPrice(subtract(order.subtotal_price, fee?.price ?? 0))}
        />
        {isHomeDelivery(order) && typeof delivery.price === 'number' && (
          <Row label="Envío" amount={orFree(delivery.price)} />
        )}
        {fee && <Row label="Semestralidad Finavel" amount={orFree(fee.price)} />}
        {returnGuide > 0 && <Row label="Guía de devolución" amount={formatPrice(returnGuide)} />}
        {discount !== 0 && (
          <Row
            label="Descuento"
            detail={order.coupon_code}
            amount={`- ${formatPrice(Math.abs(discount))}`}
            isDiscount
          />
        )}
      </View>
      <Divider />
      <View style={styles.rows}>
        {totalsOf(order, kind).map(([label, amount]) => (
          <Row key={label} label={label} amount={formatPrice(amount)} isTotal />
        ))}
      </View>
    </OrderSection>
  );
};

const orFree = (price: number) => (price > 0 ? formatPrice(price) : 'Gratis');

const totalsOf = (order: OrderDetails, kind: OrderKind): [label: string, amount: number][] => {
  const amounts = getOrderAmounts(order, kind);
  if (!amounts) return [['Total', order.total_price]];
  const { paid, dueNow, dueAtStore } = amounts;
  const totals: [string, number][] = [
    ['Total pagado', paid],
    [dueAtStore > 0 ? 'Total a pagar ahora' : 'Total a pagar', dueNow],
    ['Total a pagar al recolectar en tienda', dueAtStore],
  ];
  return totals.filter(([, amount]) => amount > 0);
};

interface RowProps {
  label: string;
  detail?: string | null;
  amount: string;
  isDiscount?: boolean;
  isTotal?: boolean;
}

const Row = ({ label, detail, amount, isDiscount, isTotal }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <Text category={isTotal ? 'b1' : 'b2'}>{label}</Text>
      {detail && (
        <Text category="b12" style={styles.quiet}>
          {detail}
        </Text>
      )}
    </View>
    <Text category={isTotal ? 'b1' : 'b2'} style={isDiscount && styles.discount}>
      {amount}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1 },
  quiet: { color: Colors.GRAY_800 },
  discount: { color: Colors.BRAND_RED_600 },
});
