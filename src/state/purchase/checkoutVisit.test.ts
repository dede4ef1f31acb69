import { call } from '@sandbox/testCalls';
import { cartService } from '@/services/cartService';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import { getCartItemsList, updateCart } from '@/state/cart/cartOperations';
import { choosePayOnStore } from '@/state/checkout/choosePayment';
import { orderInitialState } from '@/state/order/orderInitialState';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import { followOrders } from '@/state/payment/followOrder';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { resetUserAppState } from '@/state/session/resetUserAppState';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { endSession } from '@/utils/lateAnswers';
import { deleteAllData, STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';
import { until } from '@/utils/untilForTests';
import { checkOutForTests, orderForTests, payOnPageForTests } from './checkOutForTests';
import { leaveCheckout, leaveConfirmation } from './checkoutVisit';
import { createOrder } from './orderCreationOperations';
import { leaveSubscriptionConfirmation } from './subscriptionVisit';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({ showToastSuccess: (text: string) => mockToast(text) }));

const { dispatch, getState } = stateStore;
const bag = () => getState().cart.cart.items.length;

beforeEach(() => {
  mockToast.mockClear();
  return signInForTests();
});

/** The bank takes the card at first, and refuses it in the end. */
const payInVain = () => orderForTests('review');

test.each([
  ['a placed order takes the bag along', choosePayOnStore(), orderForTests, 0],
  ['a payment that failed leaves it', undefined, payInVain, 1],
])('%s, and the next checkout starts clean', async (_, choice, order, expected) => {
  await checkOutForTests({ pay: () => choice && dispatch(choice) });
  await order();
  dispatch(leaveCheckout());
  expect(getState().order.creationStatus).toBe('success');
  await dispatch(getOrderCreationStatusInfo());
  dispatch(leaveConfirmation());
  dispatch(leaveConfirmation());
  expect([bag(), getState().order]).toEqual([expected, orderInitialState]);
  expect(getState().checkoutPayment).toMatchObject({ usePayOnStore: false, usedBalance: 0 });
});

test('a subscription that nobody paid doesn’t stay in the bag', async () => {
  await checkOutForTests();
  await payInVain();
  await dispatch(getOrderCreationStatusInfo());
  dispatch(leaveSubscriptionConfirmation());
  await waitForEmptyBag();
  expect(bag()).toBe(0);
});

const waitForEmptyBag = async () => {
  for (let looks = 0; looks < 50 && bag() > 0; looks++) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
};

test('whoever leaves while her order is placed sees it confirmed', async () => {
  await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
  await failNext('/v1/orders', { delay: 200 });
  const creation = dispatch(createOrder());
  await new Promise((resolve) => setTimeout(resolve, 100));
  dispatch(leaveCheckout());
  await creation;
  await until(() => getState().order.creationStatus === 'success');
  dispatch(leaveConfirmation());
  expect(bag()).toBe(0);
});

test('a bag that was emptied elsewhere isn’t taken for the order before it', async () => {
  await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
  await orderForTests();
  await dispatch(updateCart());
  await checkOutForTests();
  const { id = '', items } = getState().cart.cart;
  await cartService.removeItemFromCart(id, items[0]?.itemId ?? 0);
  await dispatch(getCartItemsList());
  expect(await dispatch(confirmBoughtBag())).toBe(false);
});

const tick = () => new Promise((resolve) => setTimeout(resolve, 20));

test('whoever pays, and closes the whole app, is told at its next start', async () => {
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 2000 } });
  await checkOutForTests();
  void dispatch(createOrder());
  while (!getState().mercadopago.preferenceId) await tick();
  await payOnPageForTests('card');
  endSession();
  await signInForTests();
  await dispatch(followOrders());
  while (getState().order.creationStatus !== 'success') await tick();
  expect(getState().order.kind).toBe('bag');
});

test('whoever leaves before her order was sent orders nothing', async () => {
  const countOrders = async () => (await getMyHistoricOrders('100001', 1, 'delivery')).total_count;
  const before = await countOrders();
  await failNext('/v1/inventories', { delay: 400 });
  await checkOutForTests();
  const creation = dispatch(createOrder());
  await new Promise((resolve) => setTimeout(resolve, 100));
  dispatch(leaveCheckout());
  await creation;
  expect(await countOrders()).toBe(before);
});

test('whoever stops waiting for an order that nobody knows of keeps her bag', async () => {
  await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
  await failNext('/v1/orders', { drop: true });
  await failNext('/v1/api-composer/orders/historic', { drop: true, times: 3 });
  await orderForTests();
  await failNext('/v1/api-composer/orders/historic', { delay: 300 });
  const question = dispatch(getOrderCreationStatusInfo());
  dispatch(leaveConfirmation());
  await question;
  expect(getState().order).toEqual(orderInitialState);
  expect(bag()).toBe(1);
});

test('nothing of an order is kept once she has signed out', async () => {
  await checkOutForTests();
  await failNext('/v1/orders', { delay: 300 });
  const creation = dispatch(createOrder());
  await new Promise((resolve) => setTimeout(resolve, 250));
  resetUserAppState();
  await TokenManager.reset();
  await deleteAllData();
  await creation;
  expect(await verifyData(STORAGE_IDENTIFIERS.SENT_ORDER)).toBe(false);
  expect(getState().mercadopago.preferenceId).toBeNull();
  expect(mockToast).not.toHaveBeenCalled();
});
