import { call } from '@sandbox/testCalls';
import { failNext } from '@/services/signInForTests';
import type { SentOrder } from '@/state/order/orderCourse';
import { cartOf, sentOrdersOf } from '@/state/order/sentOrder';
import { checkOutForTests, payOnPageForTests } from '@/state/purchase/checkOutForTests';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { until } from '@/utils/untilForTests';
import { findStanding } from './orderStanding';

const { dispatch, getState } = stateStore;

const closeBag = (sent: SentOrder) => call(`DELETE /sandbox/carts/${cartOf(sent)}`);

test.each<[string, string, (sent: SentOrder) => unknown]>([
  ['has left it unpaid', 'unpaid', () => {}],
  ['has left it, and a visitor’s bag took its place', 'unpaid', closeBag],
  ['has paid it', 'placed', () => payOnPageForTests('card')],
  ['has its voucher', 'placed', () => payOnPageForTests('cash')],
])('an order that the shop calls pending when she %s is %s', async (_, how, act) => {
  await signInForTests();
  await checkOutForTests();
  void dispatch(createOrder());
  await until(() => getState().mercadopago.preferenceId !== null);
  const orders = sentOrdersOf('100001');
  const [sent] = await orders.read();
  if (!sent) throw new Error('Nothing is on record');
  await failNext(`/v1/orders/${sent.orderId}`, { body: { status: 'PENDING' }, times: 9 });
  await act(sent);
  expect((await findStanding(sent, orders)).how).toBe(how);
});
