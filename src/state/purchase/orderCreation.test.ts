/*
 * Takes purchases from a filled checkout through creating the order, paying it and finding it
 * again, against a sandbox backend whose habits and failures the tests set. checkOutForTests fills
 * the checkout, createOrder or orderForTests sends the order and plays the payment, and
 * getOrderCreationStatusInfo then asks what became of it. Results are read from the order slice,
 * the toasts, the dialogs, the buyer's history and the number of order requests that went out.
 * Backend and store outlive a single test, so counts are compared with a value taken beforehand.
 * Failures, habits and dialog answers have to be set before the step that meets them.
 */
import { call } from '@sandbox/testCalls';
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { OrderType } from '@/domain/orderCodes';
import type { OrderKind } from '@/domain/orderHistory';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { getInventoriesForStores } from '@/services/storesService';
import { TokenManager } from '@/services/tokenManager';
import { addItemToCart, removeItemFromCart } from '@/state/cart/cartOperations';
import {
  getCartItemsList,
  getCartTotalList,
  totalsArrived,
  updateCart,
} from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import { applyCartToUser } from '@/state/cart/handOverOperations';
import { choosePayOnStore } from '@/state/checkout/choosePayment';
import { findUndeliverableLines } from '@/state/checkout/orderStock';
import { endCheckoutVisit } from '@/state/checkout/visitWatch';
import {
  getPaymentBalanceSelector,
  selectNeedsCreditCode,
  selectPaymentParts,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  getUserPaymentSuccess,
  setPaymentModality,
  setPayOnStore,
  wishForBalances,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import type { OrderId } from '@/state/order/orderInitialState';
import {
  selectOrderOutcome,
  selectPaymentDue,
  validateOrderInformationSelector,
} from '@/state/order/orderSelectors';
import { orderResetState } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import { followOrders } from '@/state/payment/followOrder';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { payOrder } from '@/state/payment/payOrder';
import { stateStore } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { finishStripeFlow } from '@/state/stripe/stripeSlice';
import { signInForTests } from '@/state/user/signInForTests';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { readBagNote } from '@/state/waitingGoods/waitingGoods';
import { answers, messages } from '@/utils/answersForTests';
import { endSession } from '@/utils/lateAnswers';
import { until } from '@/utils/untilForTests';
import {
  checkOutForTests,
  offerCardsForTests,
  orderForTests,
  payOnCreditForTests,
  payOrderForTests,
  spendBalanceForTests,
} from './checkOutForTests';
import { leaveCheckout, leaveConfirmation } from './checkoutVisit';
import { createOrder } from './orderCreationOperations';
import { assembleOrder, setOrderCartTotals } from './orderOperations';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToast: (toast: unknown) => mockToast(toast),
  showToastError: (text: string) => mockToast({ text1: text }),
  // An order of an earlier test may still be registered.
  showToastSuccess: () => {},
}));
jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

// Lost answers are looked for more than once, with pauses.
jest.setTimeout(20_000);

const { dispatch, getState } = stateStore;
const order = () => getState().order;
const historyOf = async (kind: OrderKind) => (await getMyHistoricOrders('100001', 1, kind)).orders;

// Nobody goes on asking for the orders of a test that is over.
afterEach(endSession);
beforeEach(async () => {
  mockToast.mockClear();
  await refreshRemoteConfig();
  await signInForTests();
});

test.each([
  { bought: 'goods', sku: '41230645', buy: () => createOrder() },
  {
    bought: 'a subscription',
    sku: '99010596',
    buy: () => createOrder(OrderType.SUBSCRIPTION, { type: 'full', period: 1 }),
  },
])(
  'who buys more while a bank reviews her payment of $bought reads what she waits for',
  async ({ sku, buy }) => {
    await checkOutForTests({ sku });
    const buying = dispatch(buy());
    // The payment can be finished only after the preference has arrived, so createOrder runs
    // unawaited until then.
    await until(() => Boolean(getState().mercadopago.preferenceId));
    dispatch(finishMercadoPagoFlow({ status: 'in_process' }));
    await buying;
    dispatch(leaveCheckout());
    await checkOutForTests({ sku: '41275050' });
    // The list names what kept the order from being made. Here the second purchase is held back
    // while the first payment is under review, and the toast tells her so.
    expect(await dispatch(createOrder())).toEqual(['changed']);
    const told = { text1: expect.stringContaining('anterior está en revisión') };
    expect(mockToast).toHaveBeenLastCalledWith(expect.objectContaining(told));
  },
);

// The columns are the case, the history in which the order must turn up, its status there, the
// store for pickup and the way of paying. An order to be paid in the store stays CREATED, since no
// money has come yet; the others are CONFIRMED.
test.each<[string, OrderKind, string, number | undefined, (() => unknown) | undefined]>([
  ['at Mercado Pago', 'delivery', 'CONFIRMED', undefined, undefined],
  ['by card', 'pickup', 'CONFIRMED', 1, offerCardsForTests],
  ['in the store', 'pickup', 'CREATED', 1, () => dispatch(setPayOnStore(true))],
  [
    'by card after a deposit',
    'apartado',
    'CONFIRMED',
    1,
    async () => {
      await offerCardsForTests();
      dispatch(setPaymentModality('reserve'));
    },
  ],
  [
    'partly with a vale',
    'delivery',
    'CONFIRMED',
    undefined,
    async () => {
      await spendBalanceForTests();
      dispatch(wishForBalances({ vale: [1000101], notes: [], balance: 0 }));
    },
  ],
  ['partly on credit', 'delivery', 'CONFIRMED', undefined, () => payOnCreditForTests(300)],
])(
  'an order paid %s is made, paid and found again',
  async (_case, kind, status, pickupStore, pay) => {
    await checkOutForTests({ pickupStore, pay });
    expect(validateOrderInformationSelector(getState())).toEqual({ error: '', valid: true });
    await orderForTests('card');
    expect(order()).toMatchObject({ loading: 'success', creationStatus: 'success' });

    await dispatch(getOrderCreationStatusInfo());
    const { magentoOrderId, orderId } = order().orderCreated;
    expect(order().orderCreated).toMatchObject({
      status: 'SUCCESS',
      orderStatusLoading: 'success',
    });
    // The history is read with the newest order first, so its first entry has to carry both ids
    // that the app noted for this purchase.
    const [newest] = await historyOf(kind);
    expect(newest).toMatchObject({ magento_order_id: magentoOrderId, orvale_id: orderId, status });
  },
);

const payInStore = () => dispatch(setPayOnStore(true));

/**
 * Waits on a real timer, so that loops which poll the state let requests and other timers go on
 * between two looks.
 */
const tick = () => new Promise((resolve) => setTimeout(resolve, 10));

/**
 * Uses the total and not the length of the list, which holds one page.
 */
const countDeliveries = async () =>
  (await getMyHistoricOrders('100001', 1, 'delivery')).total_count;

test('two taps make one order', async () => {
  const before = await countDeliveries();
  await checkOutForTests();
  // Both are started before either has finished, as with a double tap. Counting in the backend's
  // history shows a second order even if the app's state hides it.
  await Promise.all([orderForTests(), orderForTests()]);
  expect(await countDeliveries()).toBe(before + 1);
});

/**
 * Asks for the product by its shorter number and picks one variant from the answer. The result is
 * undefined if the store or the variant isn't listed, which callers turn into 0.
 */
const countPieces = async (store = 29) => {
  const inventory = await getInventoriesForStores([store], '412306');
  return inventory?.inventories[0]?.availability.find(({ sku }) => sku === '41230645')?.quantity;
};

/**
 * Taken before the spy replaces fetch. A mock that has to pass requests on calls this one, since
 * calling globalThis.fetch from inside it would lead back to the mock.
 */
const network = globalThis.fetch;
const requests = jest.spyOn(globalThis, 'fetch');
afterAll(() => requests.mockRestore());
/**
 * Counts the POST requests for orders that the app has made, whether or not an answer came. The
 * calls add up from test to test, so only the difference to an earlier count says something.
 */
const countSent = () =>
  requests.mock.calls.filter(([url, options]) => {
    const isOrder = String(url).endsWith('/v1/orders/');
    return isOrder && options?.method === 'POST';
  }).length;

test('after a refused card she pays the same purchase another way', async () => {
  const before = await countDeliveries();
  const pieces = (await countPieces()) ?? 0;
  await checkOutForTests();
  await orderForTests('declined');
  // A refused card leaves no creation status, so she is still in the same purchase and can choose
  // another way to pay.
  expect(order()).toMatchObject({ loading: 'failed', creationStatus: null });
  expect(mockToast).toHaveBeenCalledWith({ text1: expect.stringMatching(/Tu pago no se realizó/) });

  await orderForTests('cash');
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('placed');
  expect(await countDeliveries()).toBe(before + 1);
  // Two attempts took one piece from the stock: with 10 before, 9 must be left. Had the second
  // attempt reserved anew beside the first, it would be 8.
  expect(await countPieces()).toBe(pieces - 1);
});

test('a cancelled payment that is tried again pays the same order, unless something changed', async () => {
  await checkOutForTests();
  const before = countSent();
  await orderForTests('cancel');
  const { magentoOrderId } = order().orderCreated;
  // Other days are told for the way to her.
  await checkOutForTests({ isFilled: true, estimate: '2 a 4 días hábiles' });
  // The goods and the way of paying are the same and only the estimated days differ, so the order
  // that was already sent is paid again: its id stays and no second request goes out.
  await orderForTests('cancel');
  expect(order().orderCreated).toMatchObject({ magentoOrderId });
  expect(countSent()).toBe(before + 1);
  expect(mockToast).not.toHaveBeenCalled();

  // Another way of paying is a real change, so this time a new order is sent and the count goes
  // from one to two.
  await dispatch(choosePayOnStore());
  await orderForTests();
  expect(countSent()).toBe(before + 2);
  expect(order().creationStatus).toBe('success');
});

/**
 * Pays an existing order from the list of her orders, not through the checkout. The payment is
 * started first and handed over unawaited, because payOrderForTests has to play the buyer while it
 * runs.
 */
const payFromHerOrders = async (orderId: OrderId = '') => {
  const payment = dispatch(payOrder({ orderId, isWanted: () => true }));
  expect((await payOrderForTests(payment, 'card')).how).toBe('paid');
};

// If the earlier order stays, it goes on holding the pieces and she is asked about it. If it
// fails, its pieces are free again and the new order goes through without a question.
test.each([
  { earlierOrder: 'stays', asked: ['Ver ese pedido'] },
  { earlierOrder: 'fails', asked: [] },
])(
  'the last pieces can be paid that her own unpaid order holds, which $earlierOrder',
  async ({ earlierOrder, asked }) => {
    await call('PUT /sandbox/habits', { body: { earlierOrder } });
    const pieces = (await countPieces()) ?? 0;
    // Buying the whole stock of the store makes her own order the one thing that stands between
    // her and the goods: after the cancelled payment 0 pieces are left.
    await checkOutForTests({ qty: pieces });
    await orderForTests('cancel');
    expect(await countPieces()).toBe(0);
    // The delivery step misses none of them, should she go back there.
    expect(await dispatch(findUndeliverableLines())).toEqual([]);
    // With the stock at 0 a plain stock check would stop this attempt. It goes through because the
    // order that holds the pieces is hers and can be paid again.
    expect(await orderForTests('cancel')).toEqual([]);
    const { magentoOrderId } = order().orderCreated;
    await dispatch(choosePayOnStore());
    answers.push(...asked);
    await orderForTests();
    // An order that stayed is then paid from her orders, which proves that being led to it doesn't
    // damage it.
    if (asked.length > 0) await payFromHerOrders(magentoOrderId);
    else expect(order().creationStatus).toBe('success');
  },
);

test('whoever no longer wants the order that holds a store’s last pieces hears where to buy without it', async () => {
  const pickupStore = 1;
  await checkOutForTests({ pickupStore, qty: (await countPieces(pickupStore)) ?? 0 });
  await orderForTests('cancel');
  await dispatch(choosePayOnStore());
  // She declines to see the order that holds the pieces, so the message has to offer a way that
  // doesn't need this store.
  answers.push('Volver');
  await orderForTests();
  expect(messages.at(-1)).toMatch(/elige otra tienda u otro tipo de envío\.$/);
  // The bag is kept and the pickup store left out, so the goods now come from elsewhere and the
  // order held by the first store is no hindrance.
  await checkOutForTests({ isFilled: true });
  expect(await orderForTests('card')).toEqual([]);
  expect(order()).toMatchObject({ creationStatus: 'success' });
});

test('what was withdrawn isn’t ordered anew, although her own unpaid order holds it', async () => {
  await checkOutForTests();
  await orderForTests('cancel');
  const before = countSent();
  // The real function is kept first, because the replacement calls it and would otherwise call
  // itself without end.
  const { now } = Date;
  // The clock runs two hours ahead, 2 × 3,600,000 ms, while the checkout is filled again, and is
  // put back before she orders. The product's 404 is met in between.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * 3_600_000);
  await failNext('/v1/products-full/412306', { status: 404 });
  await checkOutForTests({ isFilled: true });
  clock.mockRestore();
  // Her own unpaid order would excuse an empty stock, but not goods that the shop no longer
  // offers, so nothing is sent.
  expect(await orderForTests('card')).toEqual(['unavailable']);
  expect(countSent()).toBe(before);
});

test('nor are they lost to her when she signs in again; nobody else sees the order', async () => {
  await checkOutForTests({ qty: (await countPieces()) ?? 0 });
  await orderForTests('cancel');
  const { magentoOrderId } = order().orderCreated;
  // Signs out, signs in as the given person, or as the usual buyer if none is given, and reads the
  // orders noted for whoever is signed in now.
  const change = async (...person: string[]) => {
    await TokenManager.reset();
    await signInForTests(...person);
    return sentOrdersOf(selectUserCustomerId(getState())).read();
  };
  expect(await change('cliente@corvessa.example', 'cliente123')).toEqual([]);
  // The notes stay on the device after she signs out, where the next person uses it too, so they
  // may hold no mail address, street or telephone number.
  expect(localStorage.getItem('leftOrders')).not.toMatch(/corvessa.example|street|telephone/);
  expect(await change()).toMatchObject([{ orderId: magentoOrderId }]);
  await dispatch(applyCartToUser());
  // Her bag is handed over to the new session first. Filling the checkout before its lines have
  // arrived would work on an empty bag.
  await until(() => getState().cart.cart.items.length > 0);
  await checkOutForTests({ isFilled: true });
  answers.push('Ver ese pedido');
  await orderForTests('card');
  expect(messages.at(-1)).toMatch(/^No pudimos crear/);
  await payFromHerOrders(magentoOrderId);
});

test('the provider charges what was ordered, whatever is tapped meanwhile', async () => {
  await checkOutForTests({ pickupStore: 1, pay: offerCardsForTests });
  await failNext('/v1/orders', { delay: 150 });
  const creation = dispatch(createOrder());
  // The order's answer takes 150 ms, so after 300 ms the creation is past it. Switching to a
  // deposit now comes too late to touch what was ordered.
  await new Promise((resolve) => setTimeout(resolve, 300));
  dispatch(setPaymentModality('reserve'));
  while (getState().stripe.flowStatus !== StripeStatus.OPEN) await tick();

  // She closes the chooser, and can pay after all.
  dispatch(finishStripeFlow({ code: 'user_cancelled', message: 'User cancelled payment' }));
  await creation;
  expect(order()).toMatchObject({ loading: 'failed', creationStatus: 'paymentFailure' });
  // The choice is set back to the full amount, that of the order she cancelled, so the card pays
  // what was ordered at first.
  dispatch(setPaymentModality('total'));
  await orderForTests('card');
  expect(order().creationStatus).toBe('success');
});

// The first two cases fail with the same code. What sets them apart is whether the provider
// already knows of a begun payment: then the money may have moved, and she may not be told that it
// hasn't.
test.each([
  { how: 'couldn’t load', failure: { code: 'Failed' }, told: /Tu pago no se realizó/ },
  {
    how: 'breaks off with a card in it',
    failure: { code: 'Failed' },
    habits: { begunPayment: 'named' },
    told: /Aún no pudimos confirmar/,
  },
  {
    how: 'tells the bank’s no',
    failure: { code: 'Failed', declineCode: 'insufficient_funds' },
    told: /Tu pago no se realizó/,
  },
])('a card sheet that $how', async ({ failure, habits = {}, told }) => {
  await call('PUT /sandbox/habits', { body: habits });
  await checkOutForTests({ pickupStore: 1, pay: offerCardsForTests });
  const creation = dispatch(createOrder());
  // The sheet's result is played only once it is open, since a result without an open sheet would
  // belong to no payment.
  await until(() => getState().stripe.flowStatus === StripeStatus.OPEN);
  dispatch(finishStripeFlow({ ...failure, message: '' }));
  await creation;
  expect(mockToast).toHaveBeenCalledWith({ text1: expect.stringMatching(told) });
});

// Both orders count as made. Only the card brings the money at once; for cash the payment status
// stays undefined until she has paid.
test.each([
  ['card', 5, 'approved'],
  ['cash', 6, undefined],
] as const)(
  'paid by %s on the card sheet, an order says whether her money is there',
  async (way, qty, paymentStatus) => {
    await checkOutForTests({ qty, pickupStore: 1, pay: offerCardsForTests });
    await orderForTests(way);
    expect(order()).toMatchObject({ creationStatus: 'success', orderCreated: { paymentStatus } });
  },
);

test('what the provider names otherwise than a card isn’t paid yet', async () => {
  await checkOutForTests({ qty: 6, pickupStore: 1, pay: offerCardsForTests });
  const body = { payment_method: { type: 'bank_transfer' } };
  // Only the GET is answered with this body, so the provider names a bank transfer where a card or
  // cash was expected. Money is still due then, and not at a till.
  await failNext('/v1/payments/stripe-payment-intent/*', { method: 'GET', body });
  await orderForTests('cash');
  expect(order().creationStatus).toBe('success');
  expect(selectPaymentDue(getState())).toMatchObject({ isAtTill: false });
});

describe('who closes the page right after paying', () => {
  // Long enough for the app to look at least once before the payment is registered. With 0 it is
  // there at the first look.
  const REGISTERED_LATE = 2000;
  const payAndClose = async (delay: number) => {
    await call('POST /sandbox/payment-delay', { body: { milliseconds: delay } });
    await checkOutForTests();
    // The payment goes through at the provider, but its result doesn't come back to the app, which
    // has to learn of it from the backend.
    await orderForTests('card', { isClosed: true });
  };

  test.each([0, REGISTERED_LATE])('sees her order, %s ms later', async (delay) => {
    await payAndClose(delay);
    // Has no limit of its own: if the order is never confirmed, Jest's timeout for the test ends
    // the wait.
    while (order().creationStatus !== 'success') await tick();
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('placed');
  });

  test('and pays another way at once, has paid', async () => {
    await payAndClose(REGISTERED_LATE);
    const before = countSent();
    const { magentoOrderId } = order().orderCreated;
    await dispatch(choosePayOnStore());
    // The reply to the question whether she has paid already. It keeps a second order from being
    // sent while the first payment isn't registered yet.
    answers.push('Sí, ya pagué');
    await orderForTests();
    while (order().creationStatus !== 'success') await tick();
    expect(order().orderCreated).toMatchObject({ magentoOrderId });
    expect(countSent()).toBe(before);
    // Though she has since chosen to pay in the store, the order keeps the payment it was sent
    // with, because that is the one that went through.
    expect(order().payment_details).toMatchObject([{ payment_method: 'mercadopago' }]);
  });

  test('can’t order what is left of her bag', async () => {
    await payAndClose(0);
    const { magentoOrderId } = order().orderCreated;
    await payOnCreditForTests(300);
    await dispatch(getCartItemsList());
    // The bag was emptied by the order, so assembling must refuse, and must leave the finished
    // order in the state as it is, which the next assertion checks.
    expect(await dispatch(assembleOrder())).toBe(false);
    expect(order()).toMatchObject({ creationStatus: 'success', orderCreated: { magentoOrderId } });
    // The checkout, too, may only now see that the bag is empty.
    expect(await dispatch(confirmBoughtBag())).toBe(true);
  });
});

test('one line that its store doesn’t have keeps the whole bag from being ordered', async () => {
  const veracruz = 12;
  const before = countSent();
  await checkOutForTests({ pickupStore: veracruz, pay: payInStore });
  // The store has this line, so the order goes out. That makes it certain that the refusal below
  // comes from the second line and not from the store.
  expect(await dispatch(createOrder())).toEqual([]);
  await checkOutForTests({ pickupStore: veracruz, pay: payInStore });
  await checkOutForTests({ sku: '41230649', pickupStore: veracruz, pay: payInStore });
  expect(await dispatch(createOrder())).toEqual(['unavailable']);
  // One order in all: the second bag held a line that could have been sent, but a bag is ordered
  // whole or not at all.
  expect(countSent()).toBe(before + 1);
});

/** On another device. */
const addPiece = async () => {
  const token = (await TokenManager.getToken()).AccessToken;
  const quote_id = getState().cart.cart.id;
  const body = { cartItem: { sku: '41230645', qty: 1, quote_id } };
  await call(`POST /v1/carts/${quote_id}/items`, { body, token });
};

test('what the bag got on another device is shown before it is charged', async () => {
  await checkOutForTests();
  const before = countSent();
  await addPiece();
  // The first tap finds 2 pieces where 1 was shown, so it stops, shows the new bag and sends
  // nothing. The second tap orders what she has now seen.
  expect(await orderForTests()).toEqual(['changed']);
  expect(getState().cart.cart.items[0]?.qty).toBe(2);
  expect([order().loading, countSent()]).toEqual(['failed', before]);
  await orderForTests('card');
  expect(order().order?.items?.[0]?.qty).toBe(2);
  expect(order().creationStatus).toBe('success');
});

test('the guide that the shop adds to her bag for a return is no change of it', async () => {
  await checkOutForTests();
  const token = (await TokenManager.getToken()).AccessToken;
  const { id } = getState().cart.cart;
  const [lines, totals] = [`/v1/carts/${id}/items`, `/v1/api-composer/carts/${id}/totals`];
  const read = async (path: string) => (await call(`GET ${path}`, { token })).body;
  const guide = { sku: '97737000', qty: 1, price: 0, adjusted_prices: [] };
  // Both answers are read before the failures are set, so that the guide is added to what the
  // backend really says about this cart.
  const bag = await read(lines);
  const sum = await read(`${totals}?has_devolution_guide=false&use_credit=false`);
  // The replaced answers serve reads alone, so that changes to the cart still reach the backend.
  // Nine of them are enough for the repeated reading that comes before an order.
  const fault = { method: 'GET', times: 9 };
  await failNext(lines, { ...fault, body: [...bag, guide] });
  await failNext(totals, { ...fault, body: { ...sum, items: [...sum.items, guide] } });
  expect(await orderForTests('card')).toEqual([]);
  // The guide stays visible as a second line of the bag. It is left out of the comparison, not out
  // of the cart.
  expect(selectCart(getState()).items).toHaveLength(2);
});

test('no order takes her balance and leaves less than a card can pay', async () => {
  const before = countSent();
  // Sets her balance so that `rest` is left to pay: with a subtotal of 500 and a rest of 9.99 it
  // becomes 490.01. It returns a function, so that it can be run during the checkout or later.
  const leave = (rest: number) => async () => {
    await spendBalanceForTests();
    const { subtotal, ...payment } = getState().checkoutPayment;
    const balance = subtotal - rest;
    const partialBalances = [{ id: 1000102, balance, type: 'SALDOS' }];
    dispatch(getUserPaymentSuccess({ ...payment, balance, partialBalances }));
  };
  await offerCardsForTests();
  await checkOutForTests({ pickupStore: 1, pay: leave(9.99) });
  expect(await orderForTests('card')).toEqual(['tooLittle']);
  expect([order().loading, countSent()]).toEqual(['failed', before]);
  // Exactly 10 is enough, so the limit belongs to what a card can pay. The same bag is then sent.
  await leave(10)();
  await orderForTests('card');
  expect(countSent()).toBe(before + 1);
  // She doesn't have as much: what she has is read again behind it.
  await until(() => mockToast.mock.lastCall?.[0].text1.startsWith('Tu saldo o crédito'));
});

test('whoever confirmed her credit too long ago is asked for another code, and not to try later', async () => {
  // Four refusals, for the four attempts to order that follow.
  const refuse = { method: 'POST', path: '/v1/orders', status: 403, times: 4 };
  await checkOutForTests({ qty: 2, pay: () => payOnCreditForTests(600) });
  await call('POST /sandbox/fail', { body: refuse });
  // The first refusal is taken to mean that the confirmation has run out: no toast, a new code is
  // asked for, and the amount she wished for is kept.
  expect(await dispatch(createOrder())).toEqual(['unconfirmed']);
  expect(mockToast).not.toHaveBeenCalled();
  expect(selectNeedsCreditCode(getState())).toBe(true);
  expect(getState().checkoutPayment.creditWish).toBe(600);
  // With a new code it is refused for something else.
  await payOnCreditForTests(600);
  // An empty list doesn't mean that the order was made. It says that nothing is left for her to
  // change in the checkout; the toast tells of the failure.
  expect(await dispatch(createOrder())).toEqual([]);
  expect(mockToast).toHaveBeenCalled();
  // What she was asked then says nothing of the next order.
  await payOnCreditForTests(600);
  expect(await dispatch(createOrder())).toEqual(['unconfirmed']);
  // The order is reset while the question for a code still stands, with no other refusal after it.
  // Without forgetting it here, the next order would take its first refusal for something else.
  dispatch(orderResetState());
  await payOnCreditForTests(600);
  expect(await dispatch(createOrder())).toEqual(['unconfirmed']);
});

test('a coupon that ended meanwhile is named before she pays more, first of her balance', async () => {
  await checkOutForTests({ pickupStore: 1 });
  await dispatch(applyCouponToCart('BIENVENIDA10'));
  await dispatch(getCartTotalList());
  await spendBalanceForTests();
  // With the coupon her balance covers the whole purchase, so nothing is left for a card.
  expect(getPaymentBalanceSelector(getState()).total).toBe(0);
  const token = (await TokenManager.getToken()).AccessToken;
  // The coupon is taken off in the backend alone, so the app goes on counting with it until the
  // check before the order.
  await call(`DELETE /v1/carts/${getState().cart.cart.id}/coupons`, { token });
  expect(await orderForTests()).toEqual(['changed']);
  expect(mockToast.mock.lastCall).toMatchObject([
    { text1: expect.stringContaining('BIENVENIDA10') },
  ]);
  const { balance, usedBalance } = getPaymentBalanceSelector(getState());
  // The higher price is first met from her balance, now used to the full, and only what lies
  // beyond that falls to another payment.
  expect(usedBalance).toBe(balance);
});

test('a bag that can’t be read anew isn’t ordered at the total of what it holds by now', async () => {
  await checkOutForTests();
  const before = countSent();
  await addPiece();
  // The totals are read with the new piece in them while the lines still show the old quantity.
  // Ordering now would charge for something she hasn't seen.
  await dispatch(getCartTotalList());
  await failNext(`/v1/carts/${selectCart(getState()).id}/items`, { status: 503, times: 9 });
  // A cart that couldn't be read is kept apart from one that changed, since there is nothing new
  // to show her, only a reason to try again.
  expect(await orderForTests('card')).toEqual(['unread']);
  expect(mockToast).toHaveBeenLastCalledWith({ text1: NOT_COMPLETED_MESSAGE });
  expect(countSent()).toBe(before);
});

describe('who goes back after “Pagar”', () => {
  test('hears nothing of a check that was given up', async () => {
    await checkOutForTests();
    const before = countSent();
    await failNext('/v1/api-composer/carts/*', { delay: 300, status: 503 });
    const creation = dispatch(createOrder());
    await tick();
    // She leaves while the check is still 300 ms from its answer. The 503 that arrives afterwards
    // must neither show a toast nor let the order go out.
    dispatch(leaveCheckout());
    expect([await creation, mockToast.mock.calls, countSent()]).toEqual([[], [], before]);
  });

  test('hears of the order that was on its way', async () => {
    await checkOutForTests();
    await failNext('/v1/orders', { delay: 300 });
    const before = countSent();
    const creation = dispatch(createOrder());
    // Leaving has to wait until the request is really out. Before that the purchase would simply
    // be given up, as in the test above.
    while (countSent() === before) await tick();
    dispatch(leaveCheckout());
    await creation;
    expect(mockToast.mock.calls).toMatchObject([
      [{ text1: expect.stringMatching(/falta pagarlo/) }],
    ]);
  });
});

/** The app knows no more than what the device kept. Answers whether it confirms an order. */
const restart = async () => {
  endCheckoutVisit();
  await signInForTests();
  await dispatch(followOrders());
  // Looks up to 150 times with 10 ms between, about a second and a half, because orders are
  // followed in the background. An answer of false thus means that nothing was confirmed within
  // that time.
  for (let looks = 0; looks < 150 && order().creationStatus !== 'success'; looks++) await tick();
  return order().creationStatus === 'success';
};

const HISTORY = '/v1/api-composer/orders/historic';

describe('an order whose answer is lost', () => {
  /** As browsers and phones do when a connection breaks off. */
  const createOrderTwice = async () => {
    // An order goes out twice, and only the second answer reaches the app, so the id in the first
    // is lost to it. Both go through `network`, past the spy, and count as one request there.
    requests.mockImplementation(async (url, options) => {
      if (String(url).endsWith('/v1/orders/')) await network(url, options);
      return network(url, options);
    });
    await dispatch(createOrder());
    // The spy is pointed back at the real network and not restored, because countSent still needs
    // it to record.
    requests.mockImplementation(network);
  };

  test.each([
    ['to be paid in a store', payInStore],
    ['to be paid by card', undefined],
  ])('is found again when it is %s', async (_, pay) => {
    const before = await countDeliveries();
    await checkOutForTests({ pay });
    // With `lost` the backend makes the order and only its answer is missing; with `drop` the
    // request itself doesn't arrive. The two look alike to the app, which has to ask the history
    // to tell them apart.
    await failNext('/v1/orders', { lost: true });
    await orderForTests('card');
    const [newest] = await historyOf('delivery');
    expect(order().creationStatus).toBe('success');
    expect(order().orderCreated.magentoOrderId).toBe(newest?.magento_order_id);
    expect(await countDeliveries()).toBe(before + 1);
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('is found again when the network sends it twice', async () => {
    await checkOutForTests({ pay: payInStore });
    await createOrderTwice();
    expect(order().creationStatus).toBe('success');
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('nor is it taken for the unpaid one before it', async () => {
    await checkOutForTests();
    await orderForTests('cancel');
    const { magentoOrderId } = order().orderCreated;
    await dispatch(choosePayOnStore());
    await createOrderTwice();
    // Her history now holds two orders for the same goods. The one that was left unpaid must not
    // be taken for the new one, which is to be paid in the store.
    expect(order().orderCreated.magentoOrderId).not.toBe(magentoOrderId);
    expect(order()).toMatchObject({
      creationStatus: 'success',
      payment_details: [{ payment_method: 'pay_in_store' }],
    });
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('isn’t called failed when the second try is refused, and nobody can look it up', async () => {
    await checkOutForTests({ pay: payInStore });
    // Four failures outlast the repeated looks into the history. Without an answer from there,
    // "unknown" is the honest state, and a failure toast might make her buy twice.
    await failNext(HISTORY, { drop: true, times: 4 });
    await createOrderTwice();
    expect(order().creationStatus).toBe('unknown');
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('is found again when it takes the place of one that failed', async () => {
    await checkOutForTests();
    await orderForTests('review');
    await dispatch(getOrderCreationStatusInfo());
    // The payment under review came to nothing, so the purchase is over and the next order starts
    // from a failed one still in the state.
    expect(selectOrderOutcome(getState())).toBe('failed');
    await checkOutForTests({ isFilled: true, pay: payInStore });
    await failNext('/v1/orders', { lost: true });
    await dispatch(createOrder());
    expect(order().creationStatus).toBe('success');
  });

  test('has failed if it never arrived, and can be tried again', async () => {
    const before = await countDeliveries();
    await checkOutForTests({ pay: payInStore });
    await failNext('/v1/orders', { drop: true });
    await dispatch(createOrder());
    // The history could be read and held no such order, so this is a real failure: the creation
    // status is empty again, she is told once, and a second try is free to send.
    expect(order()).toMatchObject({ loading: 'failed', creationStatus: null });
    expect(mockToast).toHaveBeenCalledTimes(1);
    await dispatch(createOrder());
    expect(order().creationStatus).toBe('success');
    expect(await countDeliveries()).toBe(before + 1);
  });

  test('is unknown until her history can be read, and a new attempt makes no second one', async () => {
    const before = await countDeliveries();
    await checkOutForTests({ pay: payInStore });
    await failNext('/v1/orders', { lost: true });
    // Enough failures for the look right after the order and for the later one by
    // getOrderCreationStatusInfo, so that both leave the outcome open.
    await failNext(HISTORY, { drop: true, times: 8 });
    await dispatch(createOrder());
    expect(order()).toMatchObject({ loading: 'failed', creationStatus: 'unknown' });
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('unknown');
    expect(mockToast).not.toHaveBeenCalled();

    await dispatch(choosePayOnStore());
    // The history answers again by now, so the new attempt finds the first order before anything
    // is sent, and the count below rises by one and not by two.
    await dispatch(createOrder());
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('placed');
    expect(await countDeliveries()).toBe(before + 1);
  });

  test('isn’t sent again while nobody can tell what became of it', async () => {
    // Until it is paid its cart stays open, and could be ordered once more.
    await checkOutForTests();
    const before = countSent();
    await failNext('/v1/orders', { lost: true });
    await failNext(HISTORY, { drop: true, times: 99 });
    await orderForTests('cancel');
    await orderForTests('cancel');
    // Two attempts and one request: the second must settle what became of the first before it may
    // send, and it can't while the history is out of reach. That second attempt is also the one
    // that shows the toast.
    expect([order().loading, countSent()]).toEqual(['failed', before + 1]);
    expect(mockToast.mock.calls).toEqual([
      [{ text1: expect.stringMatching(/^No pudimos consultar tu pedido/) }],
    ]);
  });

  test('is told from an older one like it', async () => {
    await checkOutForTests({ pay: payInStore });
    await orderForTests();
    // The backend's clock is known to the second.
    await new Promise((resolve) => setTimeout(resolve, 2000));
    await checkOutForTests({ pay: payInStore });
    const before = await countDeliveries();
    // This order never arrives, but the history holds one just like it, made two seconds earlier.
    // Taking that for the new one would confirm a purchase that doesn't exist, so the outcome has
    // to be "failed".
    await failNext('/v1/orders', { drop: true });
    await failNext(HISTORY, { drop: true, times: 4 });
    await orderForTests();
    expect(order().creationStatus).toBe('unknown');
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('failed');

    // It never arrived, and nothing keeps her from trying again.
    await checkOutForTests({ isFilled: true, pay: payInStore });
    await orderForTests();
    expect(order().creationStatus).toBe('success');
    expect(await countDeliveries()).toBe(before + 1);
  });

  test('is there after a restart', async () => {
    await checkOutForTests({ pay: payInStore });
    await failNext('/v1/orders', { lost: true });
    await failNext(HISTORY, { drop: true, times: 4 });
    await dispatch(createOrder());
    // The first look failed before the restart, so what the device noted about the sent order has
    // to be enough to find it.
    expect(await restart()).toBe(true);
    expect(order().creationStatus).toBe('success');
  });
});

test('a restart leads to an order that was paid, and not to one that was left unpaid', async () => {
  await checkOutForTests();
  await orderForTests('cancel');
  const { magentoOrderId } = order().orderCreated;
  // A cancelled payment leaves an order that she may still pay, but nothing to confirm, so the app
  // opens without leading her to it.
  expect(await restart()).toBe(false);
  expect(order().creationStatus).toBeNull();

  await checkOutForTests({ isFilled: true });
  await orderForTests('card');
  // She pays the order that was cancelled, not a new one: the id taken before the first restart is
  // expected again after the second.
  expect(await restart()).toBe(true);
  expect(order()).toMatchObject({
    creationStatus: 'success',
    orderCreated: { magentoOrderId, deliveryMethod: 'standard_delivery' },
  });
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('placed');
  // Once its outcome was shown the order is no longer followed, so another restart doesn't bring
  // the confirmation back.
  expect(await restart()).toBe(false);
  // The confirmation's page was loaded again.
  expect(await dispatch(getOrderCreationStatusInfo())).toBe(false);
});

test('a restart tells a subscription from goods', async () => {
  await checkOutForTests({ pay: payInStore });
  await dispatch(createOrder(OrderType.SUBSCRIPTION, { type: 'full', period: 1 }));
  expect(await restart()).toBe(true);
  // Both the details in the order and the type selected in the catalogue have to be restored from
  // what was kept, since a restart knows nothing of how the checkout was opened.
  expect(order().order?.subscription_details).toEqual({ type: 'full', period: 1 });
  expect(getState().catalogs.selectedSubscriptionType).toBe('subscription-full');
});

const NO_TELEPHONE =
  'La dirección seleccionada no tiene número telefónico cargado. Por favor, ingrese a su perfil y complete esta información para continuar.';
const NO_PAYMENT_PAGE = 'No pudimos abrir el pago. Inténtalo de nuevo en un momento.';
const NOT_CREATED = 'Hubo un error al crear la orden. Por favor, vuelva a intentar más tarde.';

// Without a telephone number or with a refused request no order exists, so the creation status
// stays null. In the last case the order was made and only its payment couldn't be opened, which
// is a payment failure.
test.each([
  ['has no telephone', '-', '', [[{ text1: NO_TELEPHONE }]], null],
  ['is refused', undefined, '/v1/orders', [[{ text1: NOT_CREATED }]], null],
  [
    'has no payment',
    undefined,
    '/v1/payments/preferences',
    [[{ text1: NO_PAYMENT_PAGE }]],
    'paymentFailure',
  ],
])(
  'an order that %s fails, and says why',
  async (_case, telephone, path, toasts, creationStatus) => {
    await checkOutForTests({ telephone });
    if (path) await failNext(path, { status: 400 });
    await dispatch(createOrder());
    expect(order()).toMatchObject({ loading: 'failed', creationStatus });
    expect(mockToast.mock.calls).toMatchObject(toasts);
    // An order that failed before it was paid isn't confirmed by a restart either, also where the
    // backend has already made it.
    expect(await restart()).toBe(false);
  },
);

test('nobody waits for an order that was reset', async () => {
  await checkOutForTests();
  await orderForTests('cash');
  // Asked without awaiting, so that the reset falls into the wait. The promise has to end by
  // itself, and a late answer may not write into the state that was just reset.
  const waiting = dispatch(getOrderCreationStatusInfo());
  dispatch(orderResetState());
  await waiting;
  expect(order().orderCreated).toEqual({ orderStatusLoading: 'idle', payOnStore: false });
});

test('a coupon that was taken off is no longer in the order', async () => {
  await checkOutForTests();
  await dispatch(applyCouponToCart('BIENVENIDA10'));
  await dispatch(getCartTotalList());
  // The order holds a copy of the totals, which follows the cart only when this step is run again.
  // It is therefore repeated after the coupon has gone.
  await dispatch(setOrderCartTotals());
  expect(order().order).toMatchObject({ coupon_code: 'BIENVENIDA10', coupon_id: 301 });
  await dispatch(removeCouponsFromCart());
  await dispatch(getCartTotalList());
  await dispatch(setOrderCartTotals());
  // An absent coupon has an undefined code and a null id. Checking both shows that neither is left
  // over from the first round.
  expect(order().order).toMatchObject({ coupon_code: undefined, coupon_id: null });
});

test('what she takes out and puts back before she pays isn’t in her next bag', async () => {
  await checkOutForTests();
  await orderForTests('cancel');
  const [line] = selectCart(getState()).items;
  // The line belongs to a bag that was already ordered and left unpaid. Taking it out and adding
  // it again must not make it look like goods added after the order.
  await dispatch(removeItemFromCart(line?.itemId ?? 0));
  await checkOutForTests();
  await orderForTests('card');
  await dispatch(getOrderCreationStatusInfo());
  // After the confirmation the cart is read anew. If the returned piece had been noted as waiting
  // for the next bag, it would turn up here.
  await dispatch(updateCart());
  await dispatch(getCartItemsList());
  expect([selectOrderOutcome(getState()), selectCart(getState()).items]).toEqual(['placed', []]);
});

describe('what she adds to a bag that is being registered', () => {
  const [kept, dropped] = ['41230650', '41230647'] as const;
  // The payment takes 2500 ms to be registered, and she leaves the checkout and the confirmation
  // before that. What she adds next falls into the time when the bought bag is still open.
  const orderAndGoOn = async () => {
    await call('POST /sandbox/payment-delay', { body: { milliseconds: 2500 } });
    await checkOutForTests();
    await orderForTests('card');
    dispatch(leaveCheckout());
    dispatch(leaveConfirmation());
    await dispatch(updateCart());
  };
  const skus = () => selectCart(getState()).items.map(({ sku }) => sku);
  // Waits until the bag holds this one line and nothing else. With the bought line still in it the
  // joined text would be "41230645,41230650", which doesn't match.
  const bagBecomes = async (sku: string) => {
    while (skus().join() !== sku) await tick();
  };

  test('isn’t taken for ordered, and can be bought in a moment', async () => {
    await orderAndGoOn();
    const first = (await sentOrdersOf('100001').read())[0]?.orderId;
    await checkOutForTests({ sku: kept });
    // For a moment the bag shows both the bought line and the new one, since the cart hasn't
    // closed yet.
    expect(selectCart(getState()).items).toHaveLength(2);
    // The sandbox numbers its carts one after another, so the path of the cart that follows is
    // known before it exists. Its first shipping request can then be made to fail.
    const nextCart = Number(getState().cart.cart.id) + 1;
    await failNext(`/v1/carts/${nextCart}/shipping-information`, { status: 503 });
    // The attempt finds that the bought line has to go, so it stops and leaves her new goods for
    // the next cart.
    expect(await dispatch(createOrder())).toEqual(['changed']);
    await bagBecomes(kept);
    await totalsArrived();
    // She reads what its delivery costs before she pays.
    const { total } = selectCart(getState());
    // The delivery's cost, 79 here, reaches the payment only after the new cart has heard of the
    // delivery, which failed at first. Ordering sooner would charge something other than what she
    // read.
    await until(() => selectPaymentParts(getState())[0]?.amount === total + 79);
    expect(await orderForTests('card')).toEqual([]);
    expect(order().order?.total_amount).toBe(total + 79);
    expect(order().orderCreated.magentoOrderId).not.toBe(first);
  });

  test('stays hers when she has ordered it since, without paying, and pays the first order', async () => {
    await checkOutForTests();
    await orderForTests('cancel');
    const first = order().orderCreated.magentoOrderId;
    await checkOutForTests({ sku: kept });
    await orderForTests('cancel');
    dispatch(leaveCheckout());
    // The first order is paid in the backend, outside the app, so followOrders is what brings the
    // news. The added piece is also in the second, unpaid order, and still has to stay in her bag.
    await call(`POST /sandbox/orders/${first}/payment`);
    await dispatch(followOrders());
    await bagBecomes(kept);
  });

  // Run with both moments at which the backend may close a cart, because the goods that wait for
  // the next bag are carried over differently in time, and the end must be an empty bag either
  // way.
  test.each(['standing', 'created'])(
    'doesn’t come back once she has taken it out, its order having ended before; carts close once that is %s',
    async (cartCloses) => {
      await call('PUT /sandbox/habits', { body: { cartCloses } });
      await checkOutForTests();
      await orderForTests('cancel');
      const first = order().orderCreated.magentoOrderId;
      dispatch(leaveCheckout());
      await dispatch(addItemToCart({ item: { sku: kept, qty: 1 } }));
      await call(`POST /sandbox/orders/${first}/expiry`);
      await dispatch(followOrders());
      // The ended order has to be gone from the notes first. Otherwise the piece would be taken
      // out while the app still counts it as added after an open order.
      while ((await sentOrdersOf('100001').read()).length > 0) await tick();
      await dispatch(getCartItemsList());
      const line = selectCart(getState()).items.find(({ sku }) => sku === kept);
      await dispatch(removeItemFromCart(line?.itemId ?? 0));
      await checkOutForTests({ isFilled: true });
      await orderForTests('card');
      await dispatch(getOrderCreationStatusInfo());
      await dispatch(updateCart());
      await dispatch(getCartItemsList());
      expect([selectOrderOutcome(getState()), skus()]).toEqual(['placed', []]);
    },
  );

  test('keeps the coupon that she has chosen for it', async () => {
    await orderAndGoOn();
    await dispatch(addItemToCart({ item: { sku: kept, qty: 1 } }));
    await dispatch(applyCouponToCart('BIENVENIDA10'));
    // The coupon was applied to the bag that is about to close, so it has to move to the next cart
    // together with the goods.
    await bagBecomes(kept);
    await totalsArrived();
    expect(selectCart(getState()).couponCode).toBe('BIENVENIDA10');
  });

  test('is there though she closes the app; what she took out again isn’t', async () => {
    await orderAndGoOn();
    await dispatch(addItemToCart({ item: { sku: kept, qty: 1 } }));
    await dispatch(addItemToCart({ item: { sku: dropped, qty: 1 } }));
    await dispatch(getCartItemsList());
    const line = selectCart(getState()).items.find(({ sku }) => sku === dropped);
    await dispatch(removeItemFromCart(line?.itemId ?? 0));
    const findNoted = async () => (await readBagNote('100001')).waiting[0]?.goods ?? [];
    // A restart knows only what the device has kept, so the note has to be written first. It lists
    // the bought line and the kept one, without the piece she took out again.
    while ((await findNoted()).map(({ sku }) => sku).join() !== `41230645,${kept}`) await tick();
    // The app closes before the payment is registered, so the next bag is put together from the
    // note and no longer from the lines in the state.
    await restart();
    await bagBecomes(kept);
  });
});
