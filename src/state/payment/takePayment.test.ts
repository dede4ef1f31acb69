import { getOrderDetails } from '@/services/orderHistoryService';
import { getOrderCreationStatus } from '@/services/paymentsService';
import { failNext } from '@/services/signInForTests';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import {
  checkOutForTests,
  orderForTests,
  payOnPageForTests,
} from '@/state/purchase/checkOutForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { endSession } from '@/utils/lateAnswers';
import { takePayment } from './takePayment';

const { dispatch, getState } = stateStore;
const checkout = () => getState().mercadopago;

beforeEach(() => signInForTests());

/** She has a voucher, and opens the payment once more from the order's details. */
const openAgain = async () => {
  await checkOutForTests();
  await orderForTests('cash');
  const orderId = getState().order.orderCreated.magentoOrderId ?? '';
  await getOrderCreationStatus(orderId);
  const { mercado_pago_preference_id } = await getOrderDetails('100001', orderId);
  const preferenceId = mercado_pago_preference_id ?? '';
  const payment = dispatch(takePayment({ orderId, preferenceId }));
  while (!checkout().preferenceId) await new Promise((resolve) => setTimeout(resolve, 10));
  return { payment };
};

const close = () => dispatch(finishMercadoPagoFlow({}));
const payByCard = () => payOnPageForTests('card');
const loseNetwork = () => failNext('/v1/api-composer/customers/*', { drop: true });

test.each([
  {
    she: 'pays by card',
    act: async () => dispatch(finishMercadoPagoFlow(await payByCard())),
    outcome: { how: 'paid', status: 'approved' },
  },
  {
    she: 'pays, and closes the page',
    act: () => payByCard().then(close),
    outcome: { how: 'paid' },
  },
  { she: 'closes the page', act: close, outcome: { how: 'cancelled' } },
  {
    she: 'closes the page without a network',
    act: () => loseNetwork().then(close),
    outcome: { how: 'unknown' },
  },
  {
    she: 'signs out',
    act: () => {
      endSession();
      close();
    },
    outcome: { how: 'late' },
  },
])('an order that waits for its payment is opened again: she $she', async ({ act, outcome }) => {
  const { payment } = await openAgain();
  await act();
  expect(await payment).toEqual(outcome);
  expect(checkout().preferenceId).toBeNull();
});

test('without a page nothing is open', async () => {
  const answer = await dispatch(takePayment({ orderId: 1, preferenceId: 'none' }));
  expect([answer.how, checkout().preferenceId]).toEqual(['notOpened', null]);
});
