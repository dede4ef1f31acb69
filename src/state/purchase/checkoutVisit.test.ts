import { call } from '@sandbox/testCalls';
import type { CartLine } from '@/domain/cart';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { cartService } from '@/services/cartService';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { failNext, sendTwice } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import {
  addItemToCart,
  removeItemFromCart,
  removeItemsFromCart,
} from '@/state/cart/cartOperations';
import { getCartItemsList, totalsArrived, updateCart } from '@/state/cart/cartReading';
import { cartResetState } from '@/state/cart/cartSlice';
import { getPaymentInfo } from '@/state/checkout/checkoutPaymentOperations';
import {
  chooseBalance,
  chooseCredit,
  chooseModality,
  choosePayOnStore,
  keepPayment,
} from '@/state/checkout/choosePayment';
import { checkoutChoicesInitialState } from '@/state/checkoutChoices/checkoutChoicesInitialState';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { pickPaymentWishes } from '@/state/checkoutPayment/checkoutPaymentInitialState';
import {
  getPaymentBalanceSelector,
  selectNeedsCreditCode,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  enterCredit,
  setGrandTotalPayment,
  updateUsedCredit,
  wishForBalances,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { orderInitialState } from '@/state/order/orderInitialState';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import { followOrders } from '@/state/payment/followOrder';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { resetUserAppState } from '@/state/session/resetUserAppState';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { cartStorage } from '@/utils/cartStorage';
import { endSession } from '@/utils/lateAnswers';
import { deleteAllData, getData, STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';
import { until } from '@/utils/untilForTests';
import {
  checkOutForTests,
  orderForTests,
  payOnCreditForTests,
  payOnPageForTests,
} from './checkOutForTests';
import { leaveCheckout, leaveConfirmation, openCheckout } from './checkoutVisit';
import { createOrder } from './orderCreationOperations';
import { leaveSubscriptionConfirmation } from './subscriptionVisit';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToast: ({ text1 }: { text1: string }) => mockToast(text1),
  showToastSuccess: (text: string) => mockToast(text),
}));

const { dispatch, getState } = stateStore;
const paying = () => getPaymentBalanceSelector(getState());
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
  expect(paying()).toMatchObject({ usePayOnStore: false, usedBalance: 0 });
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

test('the checkout lists what another phone has put into the bag meanwhile', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(getCartItemsList());
  await cartService.addItemToCart({ sku: '41230650', qty: 1 }, getState().cart.cart.id ?? '');
  await dispatch(openCheckout());
  expect(bag()).toBe(2);
});

test('her credit leaves her balances their part when she comes back from her bag', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(openCheckout());
  // She enters all of it first, and then chooses her balances as well.
  await payOnCreditForTests(0);
  dispatch(enterCredit(2000));
  await dispatch(chooseBalance(true));
  await dispatch(keepPayment());
  const { usedBalance, usedCredit } = paying();
  expect(usedBalance).toBeGreaterThan(0);
  expect(usedCredit).toBeGreaterThan(0);
  const comeBack = async () => {
    dispatch(leaveCheckout());
    await dispatch(openCheckout());
    await dispatch(keepPayment());
    expect(paying()).toMatchObject({ usedBalance, usedCredit });
  };
  await comeBack();
  // Her balances paid all of it while it cost less.
  dispatch(setGrandTotalPayment({ grandTotal: 300 }));
  await comeBack();

  // The sheet that explains them offers them also while her credit pays everything.
  dispatch(wishForBalances({ balance: 0, notes: [], vale: [] }));
  expect(paying()).toMatchObject({ usedBalance: 0, total: 0 });
  await dispatch(chooseBalance(true));
  expect(paying().usedBalance).toBe(usedBalance);

  // The app has ended, and her credit would need another code.
  const payment = { ...pickPaymentWishes(getState().checkoutPayment), orderPaymentToken: null };
  dispatch(leaveCheckout());
  dispatch(choseInCheckout({ payment }));
  await comeBack();
});

test('credit that she chose first pays its part, whatever her bag has cost meanwhile', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(openCheckout());
  await payOnCreditForTests(300);
  await dispatch(chooseBalance(true));
  for (const grandTotal of [1500, 310]) {
    dispatch(setGrandTotalPayment({ grandTotal }));
    dispatch(leaveCheckout());
    await dispatch(openCheckout());
    await dispatch(keepPayment());
    expect(paying()).toMatchObject({ usedCredit: 300, total: 0 });
  }
});

test('what she chose for her bag lasts until that is ordered', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  const open = async (kind?: PurchaseKind) => {
    dispatch(leaveCheckout());
    await dispatch(openCheckout(kind));
    return paying();
  };
  await open();
  dispatch(choseInCheckout({ type: DELIVERY_TYPE.STORE_ADDRESS, storeId: '12' }));
  await payOnCreditForTests(300);
  await dispatch(chooseBalance(true));
  dispatch(wishForBalances({ balance: 50, notes: [], vale: [] }));

  // Looking at the delivery again changes nothing, and nor does another purchase.
  await dispatch(keepPayment());
  expect(paying()).toMatchObject({ usedCredit: 300, usedBalance: 50 });
  expect(await open('subscription')).toMatchObject({ creditChosen: false, balanceChosen: false });
  expect(await open()).toMatchObject({ usedCredit: 300, creditWish: 300, balanceChosen: true });
  await dispatch(keepPayment());
  expect(paying().usedBalance).toBe(50);

  // So does what she has typed, and not applied yet.
  dispatch(updateUsedCredit(0));
  dispatch(enterCredit(300));
  await dispatch(keepPayment());
  expect(paying().usedCredit).toBe(300);
  dispatch(updateUsedCredit(0));
  dispatch(enterCredit(300));
  expect(await open()).toMatchObject({ usedCredit: 300, creditWish: 300 });

  // Going on before her credit could be read doesn't give it up.
  await failNext('/v1/api-composer/customers/100001/payment-methods', { status: 503 });
  await open();
  await dispatch(keepPayment());
  await dispatch(getPaymentInfo());
  expect(paying().usedCredit).toBe(300);

  // The device keeps it, applied or not, but not the proof that she has confirmed her credit.
  dispatch(updateUsedCredit(0));
  dispatch(enterCredit(300));
  const kept = JSON.parse((await getData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES)) ?? '');
  expect(kept).toMatchObject({ customerId: '100001', choices: { type: 1, storeId: '12' } });
  expect(kept.choices.payment).toMatchObject({ creditWish: 300, orderPaymentToken: null });
  dispatch(choseInCheckout(kept.choices));
  await open();
  await dispatch(keepPayment());
  expect(paying()).toMatchObject({ creditChosen: true, usedCredit: 0 });
  expect(selectNeedsCreditCode(getState())).toBe(true);

  await dispatch(chooseCredit(false));
  await checkOutForTests({ isFilled: true, pay: () => dispatch(choosePayOnStore()) });
  await orderForTests();
  // Her choices are gone even if the app ends on the confirmation.
  expect(await verifyData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES)).toBe(false);
  dispatch(leaveCheckout());
  await dispatch(getOrderCreationStatusInfo());
  dispatch(leaveConfirmation());
  expect(getState().checkoutChoices).toEqual(checkoutChoicesInitialState);
});

test.each([
  ['one by one', async ([line]: CartLine[]) => dispatch(removeItemFromCart(line?.itemId))],
  [
    'twice, by a phone that sends it again',
    async ([line]: CartLine[]) => {
      const stop = sendTwice(`/items/${line?.itemId}`);
      await dispatch(removeItemFromCart(line?.itemId));
      stop();
    },
  ],
  ['as nothing is left of them', (lines: CartLine[]) => dispatch(removeItemsFromCart(lines))],
  [
    'to another phone, which has bought them',
    async () => {
      await call(`DELETE /sandbox/carts/${getState().cart.cart.id}`);
      await dispatch(getCartItemsList());
    },
  ],
  [
    'to another phone, while this one was off',
    async () => {
      const { id = '' } = getState().cart.cart;
      await call(`DELETE /sandbox/carts/${id}`);
      dispatch(cartResetState());
      await cartStorage.updateCart(id);
      await dispatch(updateCart());
    },
  ],
])('what she chose for goods given up %s doesn’t hold for the next ones', async (_, giveUp) => {
  const add = (sku: string) => dispatch(addItemToCart({ item: { sku, qty: 1 } }));
  await add('41230645');
  await add('41230650');
  await dispatch(getCartItemsList());
  const [first, ...others] = getState().cart.cart.items;
  const choices = { ownAddressId: 100011, hasReturnGuide: true };
  dispatch(choseInCheckout(choices));
  await dispatch(removeItemFromCart(first?.itemId));
  expect(getState().checkoutChoices).toMatchObject(choices);
  await giveUp(others);
  expect(getState().checkoutChoices).toEqual(checkoutChoicesInitialState);
});

test('what she chose for her bag stays, though the shop twice didn’t say which one is hers', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  const choices = { ownAddressId: 100011, hasReturnGuide: true };
  dispatch(choseInCheckout(choices));
  await failNext('/v1/carts/mine', { status: 503, times: 2 });
  await dispatch(updateCart());
  expect(getState().checkoutChoices).toMatchObject(choices);
});

test.each([
  { phone: 'is on', read: () => dispatch(getCartItemsList()) },
  {
    phone: 'is off',
    read: async () => {
      const { id = '' } = getState().cart.cart;
      const kept = JSON.parse((await getData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES)) ?? '');
      dispatch(cartResetState());
      await cartStorage.updateCart(id);
      dispatch(choseInCheckout(kept.choices));
      await dispatch(updateCart());
    },
  },
])(
  'so it does when another phone has ordered the bag, and put it back unpaid, while this one $phone',
  async ({ read }) => {
    await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
    await dispatch(getCartItemsList());
    await totalsArrived();
    const choices = { ownAddressId: 100011, hasReturnGuide: true };
    dispatch(choseInCheckout(choices));
    const { id } = getState().cart.cart;
    await call(`DELETE /sandbox/carts/${id}`);
    const next = await cartService.createCart(getState().user.customerData.id);
    await cartService.addItemToCart({ sku: '41230645', qty: 1 }, next ?? '');
    await read();
    expect(getState().cart.cart.id).toBe(next);
    expect(getState().checkoutChoices).toMatchObject(choices);
  },
);

test('who swaps a size before the other one is listed keeps what she chose', async () => {
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(getCartItemsList());
  const choices = { type: DELIVERY_TYPE.CONTACT_ADDRESS, clientAddressId: 100011 };
  dispatch(choseInCheckout(choices));
  await dispatch(addItemToCart({ item: { sku: '41230650', qty: 1 } }));
  const listing = dispatch(getCartItemsList());
  await dispatch(removeItemFromCart(getState().cart.cart.items[0]?.itemId));
  // Nor does she read meanwhile that her bag is empty.
  expect(getState().cart.listLoading).toBe('loading');
  await listing;
  expect(getState().cart.cart.items).toMatchObject([{ sku: '41230650' }]);
  expect(getState().checkoutChoices).toMatchObject(choices);
});

test.each([
  ['a layaway needs a store', chooseModality('reserve'), false, { paymentModality: 'total' }],
  ['the till needs a delivery', choosePayOnStore(), true, { usePayOnStore: false }],
])('%s, and she hears so', async (_, choice, isPickup, expected) => {
  await checkOutForTests({ pickupStore: isPickup ? undefined : 12 });
  await dispatch(choice);
  await checkOutForTests({ isFilled: true, pickupStore: isPickup ? 12 : undefined });
  await dispatch(keepPayment());
  expect(paying()).toMatchObject(expected);
  expect(mockToast).toHaveBeenCalledWith(expect.stringContaining('sólo es posible'));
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
  await failNext('/v1/api-composer/orders/historic', { drop: true, times: 4 });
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
