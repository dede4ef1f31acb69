import { call } from '@sandbox/testCalls';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { openLayer } from '@/platform/layers';
import { getOnboardingPackages, getRenewOnboardingPackages } from '@/services/affiliationService';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { analyticsAddToCart } from '@/state/cart/cartSlice';
import {
  setRenewCatalogPackageSelected,
  setSelectedCatalog,
} from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { choosePayOnStore } from '@/state/checkout/choosePayment';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { resetMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { isKnownOrder, type KnownOrder } from '@/state/order/orderCourse';
import { selectOrderOutcome, selectPaymentDue } from '@/state/order/orderSelectors';
import { sentOrdersOf } from '@/state/order/sentOrder';
import {
  checkOutForTests,
  offerCardsForTests,
  orderForTests,
  payOnPageForTests,
  payOrderForTests,
} from '@/state/purchase/checkOutForTests';
import { leaveCheckout, leaveConfirmation } from '@/state/purchase/checkoutVisit';
import {
  beginMembership,
  leaveMembership,
  makePayment,
  setOrderCatalog,
} from '@/state/purchase/membershipVisit';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { endSession } from '@/utils/lateAnswers';
import { isOwed } from '@/utils/owedReadings';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { until } from '@/utils/untilForTests';
import { followOrders, lookAfterOrders } from './followOrder';
import { learnOfOrder } from './inside/learnOfOrder';
import { getOrderCreationStatusInfo, lookForPayment } from './orderStatusOperations';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToast: () => {},
  showToastError: (text: string) => mockToast(text),
  showToastSuccess: (text: string) => mockToast(text),
}));
jest.mock('@/platform/dialog', () => ({
  // Whatever she is asked, she goes on.
  showAlert: ({ buttons }: { buttons: { onPress: () => void }[] }) => buttons.at(-1)?.onPress(),
}));

const { dispatch, getState } = stateStore;
const order = () => getState().order;
const orderId = () => order().orderCreated.magentoOrderId;
const isConfirmed = () => order().creationStatus === 'success';
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const readRecords = (customerId: string) => sentOrdersOf(customerId).read();

const people = {
  '100001': ['socia@corvessa.example', 'socia123'],
  '100002': ['cliente@corvessa.example', 'cliente123'],
  '100006': ['renovar@corvessa.example', 'renovar123'],
} as const;
type Person = keyof typeof people;

beforeEach(() => mockToast.mockClear());
// What still waits for a payment has nobody to tell.
afterEach(endSession);

/** The app knows no more than what the device kept. */
const restart = async (person: Person) => {
  endSession();
  await signInForTests(...people[person]);
  await dispatch(followOrders());
};

/** She sees the confirmation, and nothing is left on record. */
const see = async () => {
  await dispatch(getOrderCreationStatusInfo());
  await until(() => localStorage.getItem(STORAGE_IDENTIFIERS.SENT_ORDER) === null);
};

const chooseMembership = async (kind: 'membership' | 'renewal') => {
  const [joining] = await getOnboardingPackages();
  const [renewal] = await getRenewOnboardingPackages();
  if (!joining || !renewal) throw new Error('There is nothing to choose');
  dispatch(setSelectedCatalog(joining));
  dispatch(setRenewCatalogPackageSelected(renewal));
  await dispatch(beginMembership(kind));
  return dispatch(setOrderCatalog(kind));
};

/** She has come to the provider's page. */
const openPage: Record<'bag' | 'membership' | 'renewal', () => Promise<unknown>> = {
  bag: async () => {
    await checkOutForTests();
    void dispatch(createOrder());
  },
  membership: async () => {
    await chooseMembership('membership');
    void dispatch(makePayment('membership'));
  },
  renewal: async () => {
    await chooseMembership('renewal');
    void dispatch(makePayment('renewal'));
  },
};

test.each<{ kind: 'bag' | 'membership' | 'renewal'; person: Person }>([
  { kind: 'bag', person: '100001' },
  { kind: 'membership', person: '100002' },
  { kind: 'renewal', person: '100006' },
])('a $kind that she pays while the app restarts is confirmed, once', async ({ kind, person }) => {
  await signInForTests(...people[person]);
  await openPage[kind]();
  await until(() => getState().mercadopago.preferenceId !== null);
  const [sent] = await readRecords(person);
  await payOnPageForTests('card');
  const { total_count } = await getMyHistoricOrders(person, 1, 'delivery');

  await restart(person);
  await until(isConfirmed);
  expect([order().kind, orderId()]).toEqual([kind, sent?.orderId]);
  await see();
  expect((await getMyHistoricOrders(person, 1, 'delivery')).total_count).toBe(total_count);
});

test.each([
  { shop: 'registers it', times: 1 },
  { shop: 'still works on it', times: 20 },
])(
  'a renewal isn’t sold again before she has seen the first: the shop $shop',
  async ({ times }) => {
    await signInForTests(...people['100006']);
    await openPage.renewal();
    await until(() => getState().mercadopago.preferenceId !== null);
    const [sent] = await readRecords('100006');
    await failNext(`/v1/orders/${sent?.orderId}`, { body: { status: 'PENDING' }, times });
    await payOnPageForTests('card');
    // She is quicker than the look after her orders at the start, which would show her the first.
    endSession();
    await signInForTests(...people['100006']);
    expect(await chooseMembership('renewal')).toBe(false);
    expect([order().creationStatus, orderId()]).toEqual(['success', sent?.orderId]);
  },
);

test('nor while the shop has yet to hear that she has paid the one that she saw confirmed', async () => {
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
  await signInForTests(...people['100006']);
  await chooseMembership('renewal');
  await payOrderForTests(dispatch(makePayment('renewal')), 'card');
  const first = orderId();
  await dispatch(leaveMembership('renewal'));
  expect(await chooseMembership('renewal')).toBe(false);
  expect([order().creationStatus, orderId()]).toEqual(['success', first]);
});

test('in the middle of another purchase a toast tells her, and the confirmation follows', async () => {
  await signInForTests(...people['100006']);
  await checkOutForTests();
  await orderForTests('cancel');
  const paid = orderId();
  dispatch(leaveCheckout());
  await chooseMembership('renewal');
  const { document } = (await readRecords('100006'))[0] ?? {};
  await call(`POST /sandbox/orders/${paid}/payment`);
  await dispatch(followOrders());
  await until(() => mockToast.mock.calls.length > 0);
  expect(mockToast).toHaveBeenCalledWith(
    expect.stringMatching(/^Tu pedido.* ha sido registrado con éxito$/),
  );
  expect([order().creationStatus, order().order?.items]).toEqual([null, undefined]);

  await dispatch(leaveMembership('renewal'));
  while (!isConfirmed()) await wait(50);
  expect([orderId(), order().order?.items]).toEqual([paid, document?.order?.items]);
});

test('who has just paid reads of no trouble with her next bag, which is empty', async () => {
  await signInForTests(...people['100002']);
  await checkOutForTests();
  await failNext('/v1/carts/mine', { drop: true, times: 2 });
  await orderForTests('card');
  await see();
  await until(() => isOwed('bag'));
  expect(mockToast).not.toHaveBeenCalled();
});

test('an order is confirmed even if she has tried to change it since, in vain', async () => {
  await signInForTests(...people['100002']);
  await checkOutForTests();
  await orderForTests('cancel');
  const paid = orderId();
  await checkOutForTests();
  await failNext('/v1/orders', { drop: true });
  await orderForTests();
  await call(`POST /sandbox/orders/${paid}/payment`);
  await restart('100002');
  await until(isConfirmed);
  expect(orderId()).toBe(paid);
  await see();
});

test.each(['at once', 'at the next start'])(
  'who left while the shop was at work is told its number %s, without the page again',
  async (moment) => {
    await signInForTests(...people['100002']);
    await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
    await orderForTests();
    dispatch(leaveCheckout());
    dispatch(leaveConfirmation());
    await wait(50);
    if (moment === 'at the next start') await restart('100002');
    while (mockToast.mock.calls.length === 0) await wait(50);
    expect(mockToast).toHaveBeenCalledWith(
      expect.stringMatching(/^Tu pedido #\d+ ha sido registrado con éxito$/),
    );
    expect(await readRecords('100002')).toEqual([]);
    expect(isConfirmed()).toBe(false);
  },
);

describe('a customer who joins', () => {
  const join = async (way: 'card' | 'cash') => {
    await signInForTests(...people['100002']);
    await chooseMembership('membership');
    await payOrderForTests(dispatch(makePayment('membership')), way);
    const joined = orderId();
    await dispatch(getOrderCreationStatusInfo());
    await dispatch(leaveMembership('membership'));
    return joined;
  };
  const isMember = () => getState().user.isSocia;

  test('is a member as soon as a slow payment has reached the shop', async () => {
    await call('POST /sandbox/payment-delay', { body: { milliseconds: 4000 } });
    void join('card');
    while (!isMember()) await wait(50);
    await until(() => localStorage.getItem(STORAGE_IDENTIFIERS.SENT_ORDER) === null);
  });

  test('and leaves its payment reads later that it was this one, not her other order', async () => {
    await signInForTests(...people['100002']);
    await chooseMembership('membership');
    await payOrderForTests(dispatch(makePayment('membership')));
    mockToast.mockClear();
    await call(`POST /sandbox/orders/${orderId()}/expiry`);
    await restart('100002');
    await until(() => mockToast.mock.calls.length > 0);
    expect(mockToast.mock.calls).toEqual([['El pago de tu afiliación no se realizó.']]);
  });

  test('is one when she comes back from the till, and not before', async () => {
    const joined = await join('cash');
    await restart('100002');
    await wait(1000);
    expect([isMember(), (await readRecords('100002')).length]).toEqual([false, 1]);
    endSession();
    await signInForTests(...people['100002']);
    await call(`POST /sandbox/orders/${joined}/payment`);
    await dispatch(lookAfterOrders());
    await until(isMember);
  });
});

test('a purchase is in the reports once, with its goods, though she left and closed the app', async () => {
  await signInForTests(...people['100001']);
  await checkOutForTests();
  dispatch(
    analyticsAddToCart({
      item_id: '412306',
      item_name: 'Tenis',
      price: 759,
      discount: 0,
      quantity: 1,
    }),
  );
  await orderForTests('card');
  const bought = orderId();
  dispatch(leaveCheckout());
  dispatch(leaveConfirmation());
  await wait(50);
  await restart('100001');
  while (mockToast.mock.calls.length === 0) await wait(50);
  await restart('100001');
  await wait(500);
  const { analytics } = (await call('GET /sandbox/records')).body;
  const purchases = analytics.filter(
    ({ params }: { params?: { transaction_id?: string } }) =>
      params?.transaction_id === String(bought),
  );
  expect(purchases).toMatchObject([{ params: { items: [{ item_id: '412306' }] } }]);
});

test('the second payment page of an order closes once the first one’s payment arrives', async () => {
  await signInForTests(...people['100006']);
  await chooseMembership('renewal');
  await payOrderForTests(dispatch(makePayment('renewal')));
  const paid = orderId();
  mockToast.mockClear();
  const retry = dispatch(makePayment('renewal'));
  // She may have paid on the page that she closed, which is asked first.
  while (getState().mercadopago.preferenceId === null) await wait(50);
  await call(`POST /sandbox/orders/${paid}/payment`);
  await dispatch(followOrders());
  await retry;
  expect([order().creationStatus, orderId()]).toEqual(['success', paid]);
  expect(mockToast).not.toHaveBeenCalled();
});

test('so does that of the order she made in its place, also when she is asked whether to leave', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests();
  const paid = orderId();
  await checkOutForTests({ qty: 2 });
  const purchase = dispatch(createOrder());
  await until(() => getState().mercadopago.flowStatus === MPStatus.OPEN);
  const closeDialog = openLayer();
  await call(`POST /sandbox/orders/${paid}/payment`);
  await call(`POST /sandbox/orders/${getState().mercadopago.orderId}/expiry`);
  void dispatch(lookAfterOrders());
  await wait(200);
  closeDialog();
  await until(() => getState().mercadopago.flowStatus !== MPStatus.OPEN);
  await purchase;
  expect(mockToast).not.toHaveBeenCalledWith(expect.stringMatching(/^Tu pago no se realizó/));
});

test.each([
  { page: 'The provider’s page', offer: async () => {} },
  { page: 'The provider’s page under a dialog', offer: async () => {}, isCovered: true },
  { page: 'The choice between card and cash', offer: offerCardsForTests },
])('$page closes once its order has ended unpaid, and she reads so, once', async (given) => {
  const { offer, isCovered } = given;
  await signInForTests();
  await offer();
  await checkOutForTests();
  const purchase = dispatch(createOrder());
  const findPaying = () => getState().mercadopago.orderId ?? getState().stripe.orderId;
  await until(() => findPaying() !== undefined && findPaying() !== null);
  await call(`POST /sandbox/orders/${findPaying()}/expiry`);
  // So long that a second attempt's order isn't taken for this one.
  const uncovering = isCovered && wait(2500).then(openLayer());
  await Promise.all([dispatch(lookAfterOrders()), uncovering]);
  const { flowStatus } = getState().mercadopago;
  dispatch(resetMercadoPagoFlow());
  await purchase;
  await dispatch(lookAfterOrders());
  expect(flowStatus).not.toBe(MPStatus.OPEN);
  expect(mockToast.mock.calls).toEqual([[expect.stringMatching(/^Tu pago no se realizó/)]]);
  expect(await readRecords('100001')).toEqual([]);
});

test('who looks up how to pay before the shop has heard of her voucher gets it there', async () => {
  await signInForTests();
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 500 } });
  await checkOutForTests();
  await orderForTests('cash');
  const findVoucher = () =>
    getState().myOrdersData.myOrderDetails.selectedOrder?.payment[0]?.reference;
  await dispatch(fetchOrderDetails(orderId() ?? ''));
  expect(findVoucher()).toBeNull();
  dispatch(leaveConfirmation());
  await until(() => typeof findVoucher() === 'string');
});

test('what the shop says of an order that she has paid meanwhile brings nothing back into her bag', async () => {
  await signInForTests();
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
  await checkOutForTests();
  await orderForTests('card');
  const [sent] = (await readRecords('100001')).filter(isKnownOrder);
  if (!sent) throw new Error('The order isn’t on record');
  const unpaid: KnownOrder = { ...sent, stage: 'unpaid' };
  await dispatch(learnOfOrder(unpaid, { how: 'unpaid', sent: unpaid }));
  expect(await readRecords('100001')).toMatchObject([{ stage: 'paid' }]);
  expect((await readRecords('100001'))[0]?.nextCartId).toBeUndefined();
});

test('the page of an order that was registered long ago says that it is paid as soon as she hears so', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests();
  dispatch(leaveCheckout());
  const [sent] = await readRecords('100001');
  if (!sent) throw new Error('The order isn’t on record');
  await sentOrdersOf('100001').update(sent, { isRegistered: true, seen: 'told' });
  await dispatch(fetchOrderDetails(sent.orderId ?? ''));
  const readStatus = () => getState().myOrdersData.myOrderDetails.selectedOrder?.status;
  expect(readStatus()).toBe('CREATED');
  await call(`POST /sandbox/orders/${sent.orderId}/payment`);
  await dispatch(lookAfterOrders());
  await until(() => readStatus() === 'CONFIRMED');
});

test('what she adds after she got a voucher stays, though the provider tells of it before the shop knows', async () => {
  await signInForTests();
  await call('PUT /sandbox/habits', { body: { begunPayment: 'named' } });
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
  await offerCardsForTests();
  await checkOutForTests();
  await orderForTests('cash');
  const paid = orderId();
  await dispatch(lookAfterOrders());
  dispatch(leaveCheckout());
  dispatch(leaveConfirmation());
  await dispatch(addItemToCart({ item: { sku: '41230650', qty: 1 } }));
  await dispatch(lookAfterOrders());
  await call(`POST /sandbox/orders/${paid}/payment`);
  await dispatch(lookAfterOrders());
  await until(() => selectCart(getState()).items[0]?.sku === '41230650');
});

test('her confirmation asks for the money until she comes back from the till', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests('cash');
  await see();
  await dispatch(lookForPayment());
  expect(selectPaymentDue(getState())?.amount).toBe(828);
  await call(`POST /sandbox/orders/${orderId()}/payment`);
  await dispatch(lookForPayment());
  expect(selectPaymentDue(getState())).toBeUndefined();
});

test('her confirmation asks for no money once the time to pay is over', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests('cash');
  await see();
  await call(`POST /sandbox/orders/${orderId()}/expiry`);
  await dispatch(lookForPayment());
  expect(selectOrderOutcome(getState())).toBe('failed');
});

test('who comes back while the shop still registers an order that has just ended has her bag again', async () => {
  await signInForTests();
  await call('PUT /sandbox/habits', {
    body: { creationStatus: 'pending', cartCloses: 'created' },
  });
  await call('POST /sandbox/payment-delay', { body: { milliseconds: 60_000 } });
  await checkOutForTests();
  await orderForTests('cash');
  const asking = dispatch(getOrderCreationStatusInfo());
  await wait(300);
  await call(`POST /sandbox/orders/${orderId()}/expiry`);
  await dispatch(lookForPayment());
  await asking;
  expect(selectOrderOutcome(getState())).toBe('failed');
  await until(() => getState().cart.cart.items.length === 1);
});

test('who comes back while nobody knows of her order can still ask what became of it', async () => {
  await signInForTests();
  await checkOutForTests();
  await failNext('/v1/orders/', { method: 'POST', drop: true });
  await failNext('/v1/api-composer/orders/historic', { status: 503, times: 3 });
  await dispatch(createOrder());
  expect(order().creationStatus).toBe('unknown');
  // Both begin as she comes back; the line may break off again before her confirmation has its answer.
  const asking = dispatch(getOrderCreationStatusInfo());
  await dispatch(lookAfterOrders());
  await asking;
  expect(await dispatch(getOrderCreationStatusInfo())).toBe(true);
  expect(selectOrderOutcome(getState())).toBe('failed');
});

test('what was sent over a month ago says nothing of this year’s renewal', async () => {
  await signInForTests();
  await checkOutForTests({ pay: () => dispatch(choosePayOnStore()) });
  await orderForTests();
  const kind: PurchaseKind = 'renewal';
  const sentAt = Date.now() / 1000 - 32 * 24 * 60 * 60;
  const old = (await readRecords('100001')).map((sent) => ({ ...sent, kind, sentAt }));
  localStorage.setItem(STORAGE_IDENTIFIERS.SENT_ORDER, JSON.stringify(old));
  expect(await readRecords('100001')).toEqual([]);
});
