import { render, screen } from '@testing-library/react-native';
import type { OrderDetails } from '@/domain/orderHistory';
import { OrderPayments } from '@/screens/Profile/MyOrderDetails/OrderPayments';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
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
    isInReview={false}
    isPaying={false}
    onPay={() => {}}
    onShowReference={() => {}}
  />
);

test('who has a voucher reads that its payment takes days, and nobody whose card was refused', async () => {
  await signInForTests();
  const withVoucher = await findNewest('delivery');
  const { payment } = await findNewest('pickit');
  render(<PaymentsOf order={withVoucher} />);
  await screen.findByText(/Si ya pagaste, no pagues otra vez/);
  // A refused card may have left its reference.
  screen.rerender(<PaymentsOf order={{ ...withVoucher, payment }} />);
  await screen.findByText('Tipo: Tarjeta de crédito');
  expect(screen.queryByText(/no pagues otra vez/)).toBeNull();
});
