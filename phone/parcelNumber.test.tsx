import { render, screen } from '@testing-library/react-native';
import { OrderState } from '@/screens/Profile/MyOrderDetails/OrderState';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
import { signInForTests } from '@/state/user/signInForTests';

const CUSTOMER = '100001';

test('the number of a parcel is copied without the words before it', async () => {
  await signInForTests();
  const { orders } = await getMyHistoricOrders(CUSTOMER, 1, 'delivery');
  const sent = orders.find(({ status }) => status === 'SHIPPED');
  const order = await getOrderDetails(CUSTOMER, sent?.magento_order_id ?? '');
  render(<OrderState order={order} kind="delivery" />);
  expect(screen.getByText(order.delivery.guideNumber ?? '').props.selectable).toBe(true);
});
