import { StyleSheet, View } from 'react-native';
import { XCircle } from '@/assets/icons/XCircle';
import { Text } from '@/components/kit/Text/Text';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { getOrderStep, isHomeDelivery, ORDER_STEP_LABELS } from '@/domain/orderProgress';
import { Colors } from '@/theme/colors';
import { OrderSection } from './OrderSection';
import { OrderSteps } from './OrderSteps';

const brokenOff: Record<string, { title: string; text?: string } | undefined> = {
  CANCELED: { title: 'Pedido cancelado' },
  EXPIRED: { title: 'Pedido vencido' },
  FAILED: {
    title: 'Pago no realizado',
    text: 'El pago no se completó, así que tu pedido no se procesó.',
  },
};

const DEPOSIT_KEPT = 'Se ha hecho un cargo de tu adelanto, por gastos de operación.';
/** A layaway ends the same way when nobody has paid its deposit, and nothing tells the two apart. */
const NEVER_PAID = 'Si no lo habías pagado, no se te cobró nada.';

/** Where the order is. */
export const OrderState = ({ order, kind }: { order: OrderDetails; kind: OrderKind }) => {
  const step = getOrderStep(order);
  const end = step && brokenOff[step.status];
  if (end) {
    // Only a layaway has a deposit.
    const isLayaway = step.status === 'EXPIRED' && kind === 'apartado';
    const text = isLayaway ? `${DEPOSIT_KEPT}\n${NEVER_PAID}` : end.text;
    return (
      <View testID="cancel-message-container-testID" style={styles.end}>
        <View style={styles.badge}>
          <XCircle width={38} height={38} color={Colors.BRAND_RED_600} />
        </View>
        <Text category="t2" role="heading">
          {end.title}
        </Text>
        {text && (
          <Text category="b2" style={styles.endText}>
            {text}
          </Text>
        )}
      </View>
    );
  }
  const isSent = isHomeDelivery(order) && ['SHIPPED', 'DELIVERED'].includes(step?.status ?? '');
  return (
    <OrderSection title="Estado del pedido">
      {step && <Text category="b2">{step.description}</Text>}
      <OrderSteps labels={ORDER_STEP_LABELS[kind]} position={step?.index} />
      {isSent && (
        <View>
          <Text category="b2">Paquetería: {order.delivery.courierName}</Text>
          <View style={styles.tracking}>
            <Text category="b2">Número de rastreo:</Text>
            {/* By itself: iPhones copy a text whole, and the carrier's page takes only the number. */}
            <Text category="b2" selectable>
              {order.delivery.guideNumber}
            </Text>
          </View>
        </View>
      )}
    </OrderSection>
  );
};

const styles = StyleSheet.create({
  end: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  badge: { padding: 14, borderRadius: 33, backgroundColor: Colors.BRAND_RED_200 },
  endText: { textAlign: 'center' },
  tracking: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
});
