/*
 * Runs whole purchases through the real store against the sandbox, and compares what the app
 * believes with the shop's own history and stock. A test assembles an order with
 * `checkOutForTests`, sends it with `createOrder`, acts on the provider's page, and then ends the
 * payment in the app, since the page itself tells the app nothing. Failures are set up with
 * `failNext` before the request that they are to hit. The store and the counted requests are
 * shared by the tests, so numbers are compared with those taken earlier in the same test.
 */
import { call } from '@sandbox/testCalls';
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { OrderType } from '@/domain/orderCodes';
import { getMyHistoricOrders, type OrderKind } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { getInventoriesForStores } from '@/services/storesService';
import { TokenManager } from '@/services/tokenManager';
import { getCartItemsList, getCartTotalList } from '@/state/cart/cartOperations';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import {
  resetApartar,
  setApartar,
  setPayOnStore,
  updateUsedBalanceValues,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { choosePayOnStore } from '@/state/checkoutPayment/paymentChoices';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { stateStore } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { signInForTests } from '@/state/user/signInForTests';
import { checkOutForTests, payOnCreditForTests, payOnPageForTests } from './checkOutForTests';
import { createOrder } from './orderCreationOperations';
import { assembleOrder, setOrderCartTotals } from './orderOperations';
import { endCardPayment, endMercadoPagoPayment } from './orderPaymentOperations';
import { selectOrderOutcome, validateOrderInformationSelector } from './orderSelectors';
import { orderResetState } from './orderSlice';
import { findVanishedBag, getOrderCreationStatusInfo, resumeOrder } from './orderStatusOperations';

const mockToast = jest.fn();
// Jest lifts this call above the imports, and lets the factory use an outer variable only if its
// name begins with `mock`. The arrow functions read `mockToast` when a toast is shown; handing it
// over directly would read it before it is set.
jest.mock('@/utils/toast', () => ({
  showToast: (toast: unknown) => mockToast(toast),
  // Recorded in the shape of an ordinary toast, so that one expectation fits both kinds.
  showToastError: (text: string) => mockToast({ text1: text }),
}));

// Lost answers are looked for more than once, with pauses.
jest.setTimeout(20_000);

const { dispatch, getState } = stateStore;
const order = () => getState().order;
const historyOf = async (kind: OrderKind) => (await getMyHistoricOrders('100001', 1, kind)).orders;

/** What the web checkout says on the way back to the shop. */
const returnToShop = async (status: string) => {
  // The status has to be in the state first: `endMercadoPagoPayment` is given none.
  dispatch(finishMercadoPagoFlow({ status }));
  await dispatch(endMercadoPagoPayment());
};

/** Cards and vouchers are taken on the card sheet. */
const offerCards = async () => {
  const payment_gateway_config = JSON.stringify({ default_payment_gateway: 'stripe' });
  // The sandbox gets the new gateway as a JSON string inside the config. The app goes on with the
  // config it has until it is refreshed, so this has to happen before the order is created.
  await call('PUT /sandbox/remote-config', { body: { payment_gateway_config } });
  await refreshRemoteConfig();
};

beforeEach(async () => {
  // Forgets the toasts of the test before, which would otherwise count in
  // `toHaveBeenCalledTimes(1)`.
  mockToast.mockClear();
  await refreshRemoteConfig();
  await signInForTests();
});

// How she pays, the kind of history in which the order must turn up, its status there, the pickup
// store, and what she does in the payment step. Without a store the order is delivered; without a
// step the payment is left as the checkout has it.
test.each<[string, OrderKind, string, number | undefined, (() => unknown) | undefined]>([
  ['at Mercado Pago', 'delivery', 'CONFIRMED', undefined, undefined],
  ['by card', 'pickup', 'CONFIRMED', 1, offerCards],
  ['in the store', 'pickup', 'CREATED', 1, () => dispatch(setPayOnStore(true))],
  [
    'by card after a deposit',
    'apartado',
    'CONFIRMED',
    1,
    async () => {
      await offerCards();
      dispatch(setApartar());
    },
  ],
  [
    'partly with a voucher',
    'delivery',
    'CONFIRMED',
    undefined,
    () => dispatch(updateUsedBalanceValues({ vales: [{ id: 1000101, amount: 100, type: 'V' }] })),
  ],
  ['partly on credit', 'delivery', 'CONFIRMED', undefined, () => payOnCreditForTests(300)],
])(
  'an order paid %s is made, paid and found again',
  async (_case, kind, status, pickupStore, pay) => {
    await checkOutForTests({ pickupStore, pay });
    expect(validateOrderInformationSelector(getState())).toEqual({ error: '', valid: true });
    await dispatch(createOrder());
    // The expected status also decides the way through the test: an order to be paid in the store
    // is 'CREATED' and complete at once, while the others stay 'loading' until their page is dealt
    // with.
    if (status === 'CONFIRMED') {
      expect(order()).toMatchObject({ loading: 'loading', creationStatus: null });
      await payOnPageForTests('card');
      // Tells the two providers apart: the card sheet leaves a payment intent in the state, the
      // web checkout doesn't.
      const { paymentIntent } = getState().stripe;
      if (paymentIntent) await dispatch(endCardPayment(paymentIntent));
      else await returnToShop('approved');
      expect(order()).toMatchObject({ loading: 'success', creationStatus: 'success' });
    } else expect(order()).toMatchObject({ loading: 'success', creationStatus: 'success' });

    await dispatch(getOrderCreationStatusInfo());
    const { magentoOrderId, orderId } = order().orderCreated;
    expect(order().orderCreated).toMatchObject({
      status: 'SUCCESS',
      orderStatusLoading: 'success',
    });
    // The first entry of the first page is taken as the newest, and has to carry both numbers that
    // the app shows.
    const [newest] = await historyOf(kind);
    expect(newest).toMatchObject({ magento_order_id: magentoOrderId, orvale_id: orderId, status });
  },
);

const countDeliveries = async () =>
  (await getMyHistoricOrders('100001', 1, 'delivery')).total_count;

test('two taps make one order', async () => {
  const before = await countDeliveries();
  await checkOutForTests();
  // The second dispatch starts before the first has its answer, as with a quick double tap.
  // Awaiting them one after the other would test something else.
  await Promise.all([dispatch(createOrder()), dispatch(createOrder())]);
  expect(await countDeliveries()).toBe(before + 1);
});

/**
 * The stock of one size in store 29, which is also the store that `checkOutForTests` names for a
 * delivery. It is undefined when the shop lists no such size there.
 */
const countPieces = async () => {
  const inventory = await getInventoriesForStores([29], '412306');
  return inventory?.inventories[0]?.availability.find(({ sku }) => sku === '41230645')?.quantity;
};

/**
 * Has to be read before the spy takes its place: the test that sends an order twice calls it from
 * within the spy, which would otherwise call itself without end.
 */
const network = globalThis.fetch;
const requests = jest.spyOn(globalThis, 'fetch');
afterAll(() => requests.mockRestore());
/**
 * Counts the orders posted since the file began, so only differences mean anything. The closing
 * slash and the method keep other requests out, such as those for the history.
 */
const countSent = () =>
  requests.mock.calls.filter(([url, options]) => {
    const isOrder = String(url).endsWith('/v1/orders/');
    return isOrder && options?.method === 'POST';
  }).length;

test('after a refused card she pays the same purchase another way', async () => {
  const before = await countDeliveries();
  // If no stock is found this is 0, and the check after the declined card then fails on undefined
  // instead of passing unnoticed.
  const pieces = (await countPieces()) ?? 0;
  await checkOutForTests();
  await dispatch(createOrder());
  await payOnPageForTests('declined');
  await returnToShop('rejected');
  expect(order()).toMatchObject({ loading: 'failed', creationStatus: null });
  // The declined payment has given the piece back. With 5 in stock there are 5 again here, and 4
  // once the voucher is issued below, though `createOrder` ran twice.
  expect(await countPieces()).toBe(pieces);

  await dispatch(createOrder());
  await payOnPageForTests('cash');
  await returnToShop('pending');
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('placed');
  expect(await countDeliveries()).toBe(before + 1);
  expect(await countPieces()).toBe(pieces - 1);
});

test('a cancelled payment that is tried again pays the same order, unless something changed', async () => {
  await checkOutForTests();
  const before = countSent();
  await dispatch(createOrder());
  const { magentoOrderId } = order().orderCreated;
  await payOnPageForTests('cancel');
  // The text 'null', not the value: it is what these tests pass for a page that closed without a
  // result.
  await returnToShop('null');
  await dispatch(createOrder());
  expect(order().orderCreated).toMatchObject({ magentoOrderId });
  // The second `createOrder` has opened the payment of the same order again, so only one was
  // posted.
  expect(countSent()).toBe(before + 1);

  await returnToShop('null');
  // A different way to pay makes it another purchase: once it is assembled anew, a second order is
  // posted, and it needs no provider's page.
  await dispatch(choosePayOnStore());
  await dispatch(assembleOrder());
  await dispatch(createOrder());
  expect(countSent()).toBe(before + 2);
  expect(order().creationStatus).toBe('success');
});

test('the provider charges what was ordered, whatever is tapped meanwhile', async () => {
  await checkOutForTests({ pickupStore: 1, pay: offerCards });
  // The answer takes at least 150 ms and the tap comes after 100, so the state changes while the
  // order is under way.
  await failNext('/v1/orders', { delay: 150 });
  const creation = dispatch(createOrder());
  await new Promise((resolve) => setTimeout(resolve, 100));
  dispatch(setApartar());
  await creation;
  const { flowStatus, paymentIntent } = getState().stripe;
  expect(flowStatus).toBe(StripeStatus.OPEN);

  // She closes the chooser, and can pay after all.
  const closed = { code: 'user_cancelled', message: 'User cancelled payment' };
  await dispatch(endCardPayment(paymentIntent, closed));
  expect(order()).toMatchObject({ loading: 'failed', creationStatus: 'paymentFailure' });
  // Takes the tap back, so that the next try is for the purchase as it was first ordered.
  dispatch(resetApartar());
  await dispatch(createOrder());
  expect(getState().stripe.flowStatus).toBe(StripeStatus.OPEN);
});

test('a payment whose page was closed too early is still a payment', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
  await payOnPageForTests('card');
  // Gives the payment a second to reach the shop. The page then reports nothing, yet the order has
  // to be found paid; the next test leaves this pause out.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  await returnToShop('null');
  expect(order()).toMatchObject({ loading: 'success', creationStatus: 'success' });
});

test('who closes the page right after paying can’t order what is left of her bag', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
  const { magentoOrderId } = order().orderCreated;
  await payOnPageForTests('card');
  await returnToShop('null');
  // Right after the payment the app can't tell yet that it went through, so it shows no success.
  expect(order().creationStatus).toBeNull();
  // Using credit changes the purchase, so this would be a new order if the earlier one weren't
  // noticed.
  await payOnCreditForTests(300);
  await dispatch(getCartItemsList());
  // `assembleOrder` answers false and puts nothing new together: the state leads to the order that
  // she has paid, under its old number.
  expect(await dispatch(assembleOrder())).toBe(false);
  expect(order()).toMatchObject({ creationStatus: 'success', orderCreated: { magentoOrderId } });
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('placed');
  // The checkout, too, may only now see that the bag is empty.
  expect(await dispatch(findVanishedBag())).toBe(true);
  expect(selectOrderOutcome(getState())).toBe('placed');
});

test('an order at an old price is refused, and what it costs now is shown', async () => {
  await checkOutForTests();
  const token = (await TokenManager.getToken()).AccessToken;
  const quote_id = getState().cart.cart.id;
  const body = { cartItem: { sku: '41230645', qty: 1, quote_id } };
  // Adds a second piece behind the app's back, as another device would. The state still has one,
  // so the order goes out with a total that no longer holds.
  await call(`POST /v1/carts/${quote_id}/items`, { body, token });
  await dispatch(createOrder());
  expect(order().loading).toBe('failed');
  // Nothing in the test reads the cart again, so it waits for the app to do so: 50 looks, 20 ms
  // apart, make about a second. After that the expectations below decide.
  for (let looks = 0; looks < 50 && getState().cart.cart.items[0]?.qty !== 2; looks++) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  await dispatch(getCartTotalList());
  // The order still has the old amounts and the cart the new ones. Only assembling it again makes
  // it valid, and then its payment opens.
  expect(validateOrderInformationSelector(getState()).valid).toBe(false);
  await dispatch(assembleOrder());
  await dispatch(createOrder());
  expect(order().loading).toBe('loading');
});

/** The app knows no more than what the device kept. */
const restart = async () => {
  // Signing in anew stands for the fresh start. `resumeOrder` then answers whether there is an
  // order to lead her to.
  await signInForTests();
  return dispatch(resumeOrder());
};

const payInStore = () => dispatch(setPayOnStore(true));
const HISTORY = '/v1/api-composer/orders/historic';

describe('an order whose answer is lost', () => {
  test.each([
    ['to be paid in a store', payInStore, { creationStatus: 'success', loading: 'success' }],
    ['to be paid by card', undefined, { creationStatus: null, loading: 'loading' }],
  ])('is found again when it is %s', async (_, pay, expected) => {
    const before = await countDeliveries();
    await checkOutForTests({ pay });
    // With `lost` the shop makes the order and only its answer goes missing; with `drop`, used
    // further down, the request never arrives.
    await failNext('/v1/orders', { lost: true });
    await dispatch(createOrder());
    const [newest] = await historyOf('delivery');
    // Found again, an order goes on where it would have been: one for the store is complete, while
    // one with a provider still waits for its payment.
    expect(order()).toMatchObject(expected);
    expect(order().orderCreated.magentoOrderId).toBe(newest?.magento_order_id);
    expect(await countDeliveries()).toBe(before + 1);
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('is found again when the network sends it twice', async () => {
    await checkOutForTests({ pay: payInStore });
    requests.mockImplementation(async (url, options) => {
      const isOrder = String(url).endsWith('/v1/orders/');
      // The first request makes the order and its answer is thrown away, so the app gets only the
      // answer to the repetition. This has to count as success, without a toast.
      if (isOrder) await network(url, options);
      return network(url, options);
    });
    await dispatch(createOrder());
    // Back to sending once, while the spy goes on recording for `countSent`.
    requests.mockImplementation(network);
    expect(order().creationStatus).toBe('success');
    expect(mockToast).not.toHaveBeenCalled();
  });

  test('is found again when it takes the place of one that failed', async () => {
    await checkOutForTests();
    await dispatch(createOrder());
    await payOnPageForTests('review');
    await returnToShop('in_process');
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('failed');
    // The failed order has given the goods back, so adding them again would put two pieces into
    // the bag.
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
    expect(order()).toMatchObject({ loading: 'failed', creationStatus: null });
    // One toast for the failed try. The order is known not to exist, so the second try may post
    // it, and the history grows by one in all.
    expect(mockToast).toHaveBeenCalledTimes(1);
    await dispatch(createOrder());
    expect(order().creationStatus).toBe('success');
    expect(await countDeliveries()).toBe(before + 1);
  });

  test('is unknown until her history can be read, and a new attempt makes no second one', async () => {
    const before = await countDeliveries();
    await checkOutForTests({ pay: payInStore });
    await failNext('/v1/orders', { lost: true });
    // Six failures outlast the search in `createOrder` and the one of the confirmation, so both
    // end in 'unknown'. An unknown order isn't reported as failed, hence no toast.
    await failNext(HISTORY, { drop: true, times: 6 });
    await dispatch(createOrder());
    expect(order()).toMatchObject({ loading: 'failed', creationStatus: 'unknown' });
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('unknown');
    expect(mockToast).not.toHaveBeenCalled();

    // She tries once more while the first order is still unaccounted for. Now the history can be
    // read, so the lost order is found and no second one is made.
    await dispatch(choosePayOnStore());
    await dispatch(createOrder());
    await dispatch(getOrderCreationStatusInfo());
    expect(selectOrderOutcome(getState())).toBe('placed');
    expect(await countDeliveries()).toBe(before + 1);
  });

  test('is there after a restart', async () => {
    await checkOutForTests({ pay: payInStore });
    await failNext('/v1/orders', { lost: true });
    await failNext(HISTORY, { drop: true, times: 3 });
    await dispatch(createOrder());
    // The order was still unknown when the app closed; the restart looks for it again and finds
    // it.
    expect(await restart()).toBe(true);
    expect(order().creationStatus).toBe('success');
  });
});

test('a restart leads to an order that was paid, and not to one that was left unpaid', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
  const { magentoOrderId } = order().orderCreated;
  // An order whose page was left open without a payment isn't worth leading her to, so the app
  // starts without one.
  expect(await restart()).toBe(false);
  expect(order().creationStatus).toBeNull();

  // The goods are still in the bag, and the same order is taken up again: the number checked below
  // is the one from before the restart.
  await checkOutForTests({ isFilled: true });
  await dispatch(createOrder());
  await payOnPageForTests('card');
  await returnToShop('approved');
  expect(await restart()).toBe(true);
  expect(order()).toMatchObject({
    creationStatus: 'success',
    orderCreated: { magentoOrderId, deliveryMethod: 'standard_delivery' },
  });
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('placed');
  // The confirmation has told her everything by now, so there is nothing left to resume. Asked
  // once more without an order, it can only say 'unknown'.
  expect(await restart()).toBe(false);
  // The confirmation's page was loaded again.
  await dispatch(getOrderCreationStatusInfo());
  expect(selectOrderOutcome(getState())).toBe('unknown');
});

test('a restart tells a subscription from goods', async () => {
  await checkOutForTests({ pay: payInStore });
  await dispatch(createOrder(OrderType.SUBSCRIPTION, { type: 'full', period: 1 }));
  expect(await restart()).toBe(true);
  // The details have to come from what the device kept, as signing in brings none. The type 'full'
  // also selects 'subscription-full' in the catalogue, by which the confirmation can tell it from
  // goods.
  expect(order().order?.subscription_details).toEqual({ type: 'full', period: 1 });
  expect(getState().catalogs.selectedSubscriptionType).toBe('subscription-full');
});

const NO_TELEPHONE =
  'La dirección seleccionada no tiene número telefónico cargado. Por favor, ingrese a su perfil y complete esta información para continuar.';
const NO_PAYMENT_PAGE = 'No pudimos abrir el pago. Inténtalo de nuevo en un momento.';
const NOT_CREATED = 'Hubo un error al crear la orden. Por favor, vuelva a intentar más tarde.';

// The telephone, the path that answers 400, the toasts, and the creation status. The first order
// is stopped by its '-' without any failing request. Only the last one exists when it fails, so
// only that one is a 'paymentFailure'.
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
    // Arrays have to agree in length here, so each case allows exactly one toast; its other fields
    // are free.
    expect(mockToast.mock.calls).toMatchObject(toasts);
    expect(await restart()).toBe(false);
  },
);

test('nobody waits for an order that was reset', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
  // Not awaited, so the reset comes while the question is still under way. Whatever the answer
  // brings afterwards must not be written into the emptied state.
  const waiting = dispatch(getOrderCreationStatusInfo());
  dispatch(orderResetState());
  await waiting;
  expect(order().orderCreated).toEqual({ orderStatusLoading: 'idle', payOnStore: false });
});

test('a coupon that was taken off is no longer in the order', async () => {
  await checkOutForTests();
  await dispatch(applyCouponToCart('BIENVENIDA10'));
  await dispatch(getCartTotalList());
  await dispatch(setOrderCartTotals());
  expect(order().order).toMatchObject({ coupon_code: 'BIENVENIDA10', coupon_id: 301 });
  // Taking the coupon off alters the cart only. The totals have to be read and then carried into
  // the order again; the code and the id must both go, or the order would still name the coupon.
  await dispatch(removeCouponsFromCart());
  await dispatch(getCartTotalList());
  await dispatch(setOrderCartTotals());
  expect(order().order).toMatchObject({ coupon_code: undefined, coupon_id: null });
});
