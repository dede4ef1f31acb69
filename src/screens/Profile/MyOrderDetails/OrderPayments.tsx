import { StyleSheet, View } from 'react-native';
import { PAY_IN_TIME } from '@/components/ConfirmationTemplate/PaymentDue';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { PaymentInReview } from '@/components/PaymentOptions/PaymentInReview';
import { getOrderAmounts, type OrderAmounts } from '@/domain/orderAmounts';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { getOrderStep, isBrokenOff, isHomeDelivery, isPaid } from '@/domain/orderProgress';
import { CASH_TAKES_TIME, isTillPayment } from '@/domain/payment';
import { ALSO_COMPLETED, type PaymentDoubt } from '@/state/payment/payOrder';
import { Colors } from '@/theme/colors';
import { SURFACE_RADIUS } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { OrderSection } from './OrderSection';
import { StripePaymentDetails } from './StripePaymentDetails';
import { WebPaymentActions, type WebPaymentActionsProps } from './WebPaymentActions';

const methods: Record<string, string | undefined> = {
  PAY_IN_STORE: 'Pagar en tienda Corvessa',
  MERCADOPAGO: 'Mercado Pago',
  BALANCE: 'Saldo',
  CREDIT: 'Finavel',
  STRIPE: 'Stripe',
};

const balances: Record<string, string | undefined> = {
  V: 'Vales',
  S: 'Saldo Corvessa',
  N: 'Notas de Cambio',
};

const AT_THE_TILL =
  'Para pagar acude al área de cajas de tu tienda Corvessa con tu número de soci@ y pedido.\n\n' +
  'Tu mercancía no está garantizada hasta recibir tu pago. Recuerda que tienes 3 días para realizar el pago de tu pedido.  En caso de no realizar el pago tu pedido será cancelado.';

/** How long the shop waits is only known of vouchers and tills. It doesn't urge who has just paid one. */
const MAY_EXPIRE = 'Si no recibimos tu pago a tiempo, tu pedido vence.';
const PAID_ALREADY = 'Si ya pagaste, no pagues otra vez.';
/** Where she collects an order, its appointment says how long it takes. */
const PAID_IN_CASH = `${CASH_TAKES_TIME}. ${PAID_ALREADY}`;

type OrderPaymentsProps = {
  order: OrderDetails;
  kind: OrderKind;
  doubt?: PaymentDoubt;
} & Pick<WebPaymentActionsProps, 'isPaying' | 'onPay' | 'onShowReference'>;

/** With what the order is paid, and what she can do while it isn't. */
export const OrderPayments = ({ order, kind, doubt, ...actions }: OrderPaymentsProps) => {
  const isUnpaid = getOrderStep(order)?.index === 0;
  const cashNote = isHomeDelivery(order) ? PAID_IN_CASH : PAID_ALREADY;
  const isInReview = doubt === 'inReview';
  const voucherNote = isInReview ? undefined : `${PAY_IN_TIME} ${cashNote}`;
  return (
    <OrderSection
      title="Forma de pago"
      accessory={<PaymentState amounts={getOrderAmounts(order, kind)} />}
    >
      {order.payment.map((payment, index) => {
        const method = payment.payment_method.toUpperCase();
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two payments may have all in common
          <View key={index} style={styles.payment}>
            <ValueRow
              category="b11"
              label={methods[method] ?? ''}
              value={formatPrice(payment.amount)}
            />
            {payment.reference && (
              <StripePaymentDetails
                order={order}
                reference={payment.reference}
                showsVoucher={method !== 'MERCADOPAGO' && !isPaid(order) && !isBrokenOff(order)}
                voucherNote={voucherNote}
              />
            )}
            {payment.details?.map(({ type, amount }, at) => (
              <ValueRow
                // biome-ignore lint/suspicious/noArrayIndexKey: two vales may have all in common
                key={at}
                label={balances[type.toUpperCase()] ?? ''}
                value={formatPrice(amount)}
              />
            ))}
            {isUnpaid && (method === 'MERCADOPAGO' || method === 'STRIPE') && (
              <>
                {/* The other one may have ended since, and then this is the one to pay. */}
                {doubt === 'replaced' && (
                  <AlertContainer
                    type="info"
                    message={`${ALSO_COMPLETED.title}. ${ALSO_COMPLETED.message}`}
                  />
                )}
                {isInReview ? <PaymentInReview /> : <Text category="b5">{MAY_EXPIRE}</Text>}
                {order.mercado_pago_preference_id ? (
                  <WebPaymentActions
                    order={order}
                    reference={payment.reference}
                    voucherNote={voucherNote}
                    {...actions}
                  />
                ) : (
                  // She left before there was a web checkout, or pays on the card sheet.
                  <Button isLoading={actions.isPaying} onPress={actions.onPay}>
                    {payment.reference ? 'Cambiar método de pago' : 'Pagar'}
                  </Button>
                )}
              </>
            )}
            {isUnpaid && isTillPayment(payment) && (
              <AlertContainer type="info" message={AT_THE_TILL} />
            )}
          </View>
        );
      })}
    </OrderSection>
  );
};

/** Whether anything is left for her to do. */
const PaymentState = ({ amounts }: { amounts?: OrderAmounts }) => {
  if (!amounts) return null;
  const { dueNow, dueAtStore } = amounts;
  if (dueNow > 0) {
    return (
      <Text category="b13" style={[styles.state, styles.due]}>
        Por pagar
      </Text>
    );
  }
  return (
    <Text category="b13" style={[styles.state, styles.paid]}>
      {dueAtStore > 0 ? 'Anticipo pagado' : 'Pagado'}
    </Text>
  );
};

const styles = StyleSheet.create({
  payment: { gap: 8 },
  state: { paddingHorizontal: 10, paddingVertical: 2, borderRadius: SURFACE_RADIUS },
  due: { backgroundColor: Colors.BRAND_YELLOW_300 },
  paid: { backgroundColor: Colors.BRAND_GREEN_300 },
});
