import { call } from '@sandbox/testCalls';
import { getMyHistoricOrders, type OrderKind } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { getInventoriesForStores } from '@/services/storesService';
import { getCartTotalList } from '@/state/cart/cartOperations';
import { applyCouponToCart, removeCouponsFromCart } from '@/state/cart/couponOperations';
import {
  setApartar,
  setPayOnStore,
  setPayWithMercadoPago,
  setPayWithStripe,
  updateUsedBalanceValues,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { checkOutForTests, payOnCreditForTests } from './checkOutForTests';
import { createOrder, getOrderCreationStatusInfo } from './orderCreationOperations';
import { setOrderCartTotals } from './orderOperations';
import { validateOrderInformationSelector } from './orderSelectors';
import { creatingOrderFailure, orderResetState } from './orderSlice';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToast: (toast: unknown) => mockToast(toast),
  showToastError: (text: string) => mockToast({ text1: text }),
}));

const { dispatch, getState } = stateStore;
const order = () => getState().order;
const historyOf = async (kind: OrderKind) => (await getMyHistoricOrders('100001', 1, kind)).orders;

/** What she does on the provider's page that is open. */
const payOnPage = async (way: 'card' | 'cash' | 'declined') => {
  const { mercadopago, stripe } = getState();
  const page = stripe.paymentIntent
    ? `/payment-pages/card-sheet?client_secret=${stripe.paymentIntent}`
    : new URL(mercadopago.initPoint ?? '').href.replace(/^.*?(?=\/payment-pages)/, '');
  expect((await call(`POST ${page}`, { body: { way } })).status).toBe(200);
};

beforeEach(async () => {
  mockToast.mockClear();
  await signInForTests();
});

test.each<[string, OrderKind, string, number | undefined, () => unknown]>([
  ['at Mercado Pago', 'delivery', 'CONFIRMED', undefined, () => dispatch(setPayWithMercadoPago())],
  ['by card', 'pickup', 'CONFIRMED', 1, () => dispatch(setPayWithStripe())],
  ['in the store', 'pickup', 'CREATED', 1, () => dispatch(setPayOnStore(true))],
  [
    'by card after a deposit',
    'apartado',
    'CONFIRMED',
    1,
    () => {
      dispatch(setPayWithStripe());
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
    if (status === 'CONFIRMED') {
      expect(order()).toMatchObject({ loading: 'loading', creationStatus: null });
      await payOnPage('card');
    } else expect(order()).toMatchObject({ loading: 'success', creationStatus: 'success' });

    await dispatch(getOrderCreationStatusInfo());
    const { magentoOrderId, orderId } = order().orderCreated;
    expect(order().orderCreated).toMatchObject({
      status: 'SUCCESS',
      orderStatusLoading: 'success',
    });
    const [newest] = await historyOf(kind);
    expect(newest).toMatchObject({ magento_order_id: magentoOrderId, orvale_id: orderId, status });
  },
);

const countDeliveries = async () =>
  (await getMyHistoricOrders('100001', 1, 'delivery')).total_count;

test('two taps make one order', async () => {
  const before = await countDeliveries();
  await checkOutForTests();
  await Promise.all([dispatch(createOrder()), dispatch(createOrder())]);
  expect(await countDeliveries()).toBe(before + 1);
});

const countPieces = async () => {
  const inventory = await getInventoriesForStores([29], '412306');
  return inventory?.inventories[0]?.availability.find(({ sku }) => sku === '41230645')?.quantity;
};

test('after a refused card she pays the same purchase another way', async () => {
  const before = await countDeliveries();
  const pieces = (await countPieces()) ?? 0;
  await checkOutForTests();
  await dispatch(createOrder());
  await payOnPage('declined');
  dispatch(creatingOrderFailure('MercadoPago error'));
  expect(order()).toMatchObject({ loading: 'failed', creationStatus: null });
  expect(await countPieces()).toBe(pieces);

  await dispatch(createOrder());
  await payOnPage('cash');
  await dispatch(getOrderCreationStatusInfo());
  expect(order().orderCreated.status).toBe('SUCCESS');
  expect(await countDeliveries()).toBe(before + 1);
  expect(await countPieces()).toBe(pieces - 1);
});

test('a payment whose page was closed too early is not made again', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
  const { magentoOrderId } = order().orderCreated;
  await payOnPage('card');
  dispatch(creatingOrderFailure('MercadoPago error'));
  await new Promise((resolve) => setTimeout(resolve, 1000));

  await dispatch(createOrder());
  expect(order()).toMatchObject({ creationStatus: 'success', orderCreated: { magentoOrderId } });
  expect((await historyOf('delivery'))[0]?.magento_order_id).toBe(magentoOrderId);
});

const NO_TELEPHONE =
  'La dirección seleccionada no tiene número telefónico cargado. Por favor, ingrese a su perfil y complete esta información para continuar.';
const NOT_CREATED = 'Hubo un error al crear la orden. Por favor, vuelva a intentar más tarde.';

test.each([
  ['has no telephone', '-', '', [[{ text1: NO_TELEPHONE }]], null],
  ['is refused', undefined, '/v1/orders', [[{ text1: NOT_CREATED }]], null],
  ['has no payment', undefined, '/v1/payments/preferences', [], 'paymentFailure'],
])(
  'an order that %s fails, and says why',
  async (_case, telephone, path, toasts, creationStatus) => {
    await checkOutForTests({ telephone });
    if (path) await failNext(path);
    await dispatch(createOrder());
    expect(order()).toMatchObject({ loading: 'failed', creationStatus });
    expect(mockToast.mock.calls).toMatchObject(toasts);
  },
);

test('nobody waits for an order that was reset', async () => {
  await checkOutForTests();
  await dispatch(createOrder());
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
  await dispatch(removeCouponsFromCart());
  await dispatch(getCartTotalList());
  await dispatch(setOrderCartTotals());
  expect(order().order).toMatchObject({ coupon_code: undefined, coupon_id: null });
});
