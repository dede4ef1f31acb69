/*
 * Orders twice in a row against the same store and checks what she is told about the first order,
 * which still waits for its payment. The label of the button that she will tap is pushed to
 * `answers` before the order that raises the question, and the text of each question ends up in
 * `messages`. The first order is left unpaid by cancelling or by a declined card. What differs
 * between the two orders decides whether isBetterPaid makes a question of it.
 */
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { openOrder } from '@/routes/places';
import { removeAllItemsFromCart } from '@/state/cart/cartOperations';
import { totalsArrived } from '@/state/cart/cartReading';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import { choosePayOnStore } from '@/state/checkout/choosePayment';
import { sendHome } from '@/state/checkout/deliveryForTests';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { setPaymentModality, wishForBalances } from '@/state/checkoutPayment/checkoutPaymentSlice';
import {
  chargesForTests,
  checkOutForTests,
  orderForTests,
  spendBalanceForTests,
} from '@/state/purchase/checkOutForTests';
import { leaveCheckout } from '@/state/purchase/checkoutVisit';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { answers, messages } from '@/utils/answersForTests';
import { endSession } from '@/utils/lateAnswers';
import { showToast } from '@/utils/toast';
import { until } from '@/utils/untilForTests';

jest.mock('@/utils/toast');
jest.mock('@/routes/places');
// The dialog is replaced by the very module that the tests import, so both sides share the same
// two arrays.
jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const { dispatch, getState } = stateStore;

const point = { name: 'Café La Esquina', street: 'Tonalá', streetNumber: 118, postalCode: '06020' };
const sendToPoint = () =>
  dispatch(
    sendHome({
      type: DELIVERY_TYPE.PICKIT_ADDRESS,
      point: { ...point, city: 'Roma Norte', province: 'Ciudad de México' },
    }),
  );

beforeEach(async () => {
  // Emptied in place: the dialog holds this same array, and a new one would not reach it.
  messages.length = 0;
  await refreshRemoteConfig();
  await signInForTests();
});
afterEach(endSession);

test('whose balance an unpaid order holds reads why it doesn’t pay the next one', async () => {
  await checkOutForTests({ pay: spendBalanceForTests });
  await orderForTests('cancel');
  dispatch(wishForBalances({ balance: 100 }));
  // Another provider takes the rest.
  expect(await orderForTests()).toEqual(['changed']);
  // This label is the one for which askAboutWaiting answers true, so the second order goes on
  // instead of ending at the question.
  answers.push('Hacer otro pedido');
  await orderForTests();
  const tells = ([{ text1 }]: Parameters<typeof showToast>) =>
    /^Tu pedido por pagar usa tu saldo.+Revisa cómo pagas/.test(text1 ?? '');
  // The toast may come after orderForTests has ended, so it is waited for. The balance must then
  // be unused, for the first order still holds it.
  await until(() => jest.mocked(showToast).mock.calls.some(tells));
  expect(getPaymentBalanceSelector(getState()).usedBalance).toBe(0);
});

test('who buys shoes hears of a subscription that holds her balance', async () => {
  const pay = async () => {
    await spendBalanceForTests();
    // Her balance is limited to 10, which is the amount that the message has to name below. The
    // goods of the two orders differ, so it is the held balance that raises the question, not the
    // price.
    dispatch(wishForBalances({ balance: 10, vale: [], notes: [] }));
  };
  await checkOutForTests({ sku: '99010596', pay });
  await orderForTests('cancel', { subscription: { type: 'full', period: 1 } });
  dispatch(leaveCheckout());
  await dispatch(removeAllItemsFromCart());
  await checkOutForTests();
  answers.push('Volver');
  await orderForTests();
  expect(messages).toEqual([expect.stringMatching(/^Ese pedido \(.+\) usa \$10 de tu saldo/)]);
});

test('what she ordered for less, and left unpaid, is shown to her before she pays more for the same', async () => {
  await checkOutForTests({ pay: () => dispatch(applyCouponToCart('BIENVENIDA10')) });
  await orderForTests('declined');
  // Kept before the second order, which could put another id into the state.
  const { magentoOrderId } = getState().order.orderCreated;
  await dispatch(removeCouponsFromCart());
  await checkOutForTests({ isFilled: true });
  answers.push('Ver ese pedido');
  await orderForTests('card');
  const told =
    /^Ese pedido \(.+, talla 22.5\) cuesta menos que el nuevo: le faltan \$753.1 por pagar/;
  // The coupon is gone, the goods are the same, and so costsLess holds. No balance was used, so
  // the whole total is due: 753.1, which is 79 more than the 674.1 of the layaway below, picked up
  // at a store with the same coupon.
  expect(messages).toEqual([expect.stringMatching(told)]);
  const shown = { magento_order_id: magentoOrderId, eligible_for_survey: false };
  expect([jest.mocked(openOrder).mock.calls, await chargesForTests()]).toEqual([
    [[shown, 'delivery']],
    [],
  ]);

  // Bought with more beside it, or for less, it is a new order.
  await checkOutForTests();
  await orderForTests('declined');
  await checkOutForTests();
  await orderForTests('declined');
  // Still the one message from before: neither of the last two orders has raised a question.
  expect(messages).toHaveLength(1);
});

test('of an earlier layaway she reads all that it still costs', async () => {
  const reserve = async () => {
    await dispatch(applyCouponToCart('BIENVENIDA10'));
    await totalsArrived();
    dispatch(setPaymentModality('reserve'));
  };
  await checkOutForTests({ pickupStore: 1, pay: reserve });
  await orderForTests('cancel');
  dispatch(leaveCheckout());
  await dispatch(removeCouponsFromCart());
  await checkOutForTests({ isFilled: true, pickupStore: 1 });
  answers.push('Volver');
  await orderForTests();
  // What is due starts from the order's total_amount, so she reads the whole price of the layaway
  // and not a first part of it.
  expect(messages).toEqual([expect.stringContaining('le faltan $674.1 por pagar')]);
});

test('whose card was declined pays at a till without a question, also where the delivery costs more then', async () => {
  await checkOutForTests({ pay: sendToPoint });
  await orderForTests('declined');
  const payAtTill = async () => {
    await sendToPoint();
    await dispatch(choosePayOnStore());
  };
  await checkOutForTests({ isFilled: true, pay: payAtTill });
  await orderForTests();
  // costsLess compares the prices of the goods without their delivery. Those are equal here, their
  // difference is 0 and not below it, and no balance is held, so nothing is asked even though the
  // total has changed.
  expect(messages).toEqual([]);
  expect(getState().order.order?.total_amount).toBe(828);
});
