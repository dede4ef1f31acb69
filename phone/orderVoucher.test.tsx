import { call } from '@sandbox/testCalls';
import { render, screen } from '@testing-library/react-native';
import { OrderDelivery } from '@/domain/orderCodes';
import type { OrderDetails } from '@/domain/orderHistory';
import { OrderPayments } from '@/screens/Profile/MyOrderDetails/OrderPayments';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
import { payOrder } from '@/state/payment/payOrder';
import {
  checkOutForTests,
  orderForTests,
  payOrderForTests,
} from '@/state/purchase/checkOutForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const CUSTOMER = '100001';
const findNewest = async (kind: 'delivery' | 'pickit') => {
  const { orders } = await getMyHistoricOrders(CUSTOMER, 1, kind);
  return getOrderDetails(CUSTOMER, orders[0]?.magento_order_id ?? '');
};

const PaymentsOf = ({ order }: { order: OrderDetails }) => (
  <OrderPayments
    order={order}
    kind="delivery"
    isPaying={false}
    onPay={() => {}}
    onShowReference={() => {}}
  />
);

test('whoever has yet to pay reads that the order expires, and only with a voucher that she has days', async () => {
  await signInForTests();
  const withVoucher = await findNewest('delivery');
  const { payment } = await findNewest('pickit');
  render(<PaymentsOf order={withVoucher} />);
  await screen.findByText(/^Tienes 3 días .* pueden demorar hasta 2 días.* no pagues otra vez/);
  const delivery = { ...withVoucher.delivery, method: OrderDelivery.PICKUP };
  screen.rerender(<PaymentsOf order={{ ...withVoucher, delivery }} />);
  await screen.findByText(/ para pagarlo. Si ya pagaste, no pagues otra vez/);
  // A refused card may have left its reference.
  screen.rerender(<PaymentsOf order={{ ...withVoucher, payment }} />);
  await screen.findByText('Tipo: Tarjeta de crédito');
  expect(screen.queryByText(/3 días|no pagues otra vez/)).toBeNull();
  screen.getByText(/tu pedido vence/);
});

test('a voucher is there at once, also where the payment was begun with a card', async () => {
  await call('PUT /sandbox/habits', { body: { begunPayment: 'named' } });
  await signInForTests();
  await checkOutForTests();
  await orderForTests('cancel');
  const { dispatch, getState } = stateStore;
  const orderId = getState().order.orderCreated.magentoOrderId ?? '';
  const order = await getOrderDetails(CUSTOMER, orderId);
  render(<PaymentsOf order={order} />);
  await screen.findByText('Tipo: Tarjeta de crédito');
  const preferenceId = order.mercado_pago_preference_id;
  await payOrderForTests(
    dispatch(payOrder({ orderId, preferenceId, isWanted: () => true })),
    'cash',
  );
  screen.rerender(<PaymentsOf order={await getOrderDetails(CUSTOMER, orderId)} />);
  await screen.findByText('Tipo: oxxo');
});
