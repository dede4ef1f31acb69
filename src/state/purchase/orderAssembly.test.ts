/*
 * Runs a filled checkout up to an assembled order on the app's one store and reads the result from
 * its order slice. Signing in comes before each test, and checkOutForTests then fills the bag and
 * the checkout, with a `pay` callback for what differs. Named requests are made to fail through
 * failNext, so the tests see what the assembling steps keep, ask for again or leave out. The store
 * is shared by the tests, so what one leaves behind is there for the next unless signing in or
 * filling replaces it.
 */
import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { chooseCredit, chooseGateway, choosePayOnStore } from '@/state/checkout/choosePayment';
import { enterCredit } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { validateOrderInformationSelector } from '@/state/order/orderSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { userUpdateAddresses, userUpdateCustomerData } from '@/state/user/userSlice';
import { checkOutForTests, payOnCreditForTests } from './checkOutForTests';
import {
  assembleOrder,
  setOrderCustomer,
  setOrderPaymentDetails,
  setSubscriptionOrderDeliveryInfo,
} from './orderOperations';
import { openSubscriptionPayment } from './subscriptionVisit';

/**
 * Jest lifts jest.mock above the imports, and its factory may refer to outer variables only if
 * their names begin with "mock". The arrow functions in the factory read mockToast when a toast is
 * shown, by which time the constant exists.
 */
const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToast: (toast: unknown) => mockToast(toast),
  showToastError: (text1: string) => mockToast({ text1 }),
}));

const { dispatch, getState } = stateStore;
const order = () => getState().order;

beforeEach(async () => {
  mockToast.mockClear();
  await signInForTests();
});

test('a buyer without a name is asked for again', async () => {
  // Taking both names out by destructuring leaves a customer without them and keeps the values for
  // the last assertion.
  const { firstname, lastname, ...nameless } = getState().user.customerData;
  dispatch(userUpdateCustomerData(nameless));
  // The profile request fails for the first attempt, so nothing can fill in the name. The second
  // attempt meets no such failure and gets it from the same request.
  await failNext('/v1/customers/me');
  await dispatch(setOrderCustomer());
  // Without a surname the shop may take no order.
  expect(order().customer).toMatchObject({ firstname: undefined, lastname: '-' });
  expect(mockToast).toHaveBeenCalledWith({
    text1: 'Hubo un problema al actualizar la información',
  });
  await dispatch(setOrderCustomer());
  expect(order().customer).toMatchObject({ firstname, lastname, internal_id: 10001 });
});

test('the credit line’s fee is listed once and paid on credit', async () => {
  await checkOutForTests({
    pay: async () => {
      await payOnCreditForTests(0);
      // Entered, and not applied before she goes on.
      dispatch(enterCredit(300));
    },
  });
  await dispatch(setOrderPaymentDetails());
  // Filtering, where a find would do to see the fee, lets the length tell a missing line from a
  // doubled one.
  const fees = order().order?.items?.filter(({ product_id }) => product_id === '112635');
  expect(fees).toHaveLength(1);
  const [gateway, credit] = order().payment_details ?? [];
  // She entered 300 and the credit part is 399, so the gateway has to carry the total less 399.
  // The sum is compared with toBeCloseTo because decimal amounts may differ in their last binary
  // digits.
  expect(credit).toMatchObject({ payment_method: 'credit', status: 'approved', amount: 399 });
  expect((gateway?.amount ?? 0) + 399).toBeCloseTo(order().order?.total_amount ?? 0);
});

test.each([
  ['ticked without an amount', () => payOnCreditForTests(0)],
  [
    'ticked just before the store',
    async () => {
      await payOnCreditForTests(0);
      await failNext('/v1/api-composer/carts/*', { delay: 200 });
      // Left unawaited on purpose: the totals for credit come 200 ms late, so the choice of the
      // store is made while they are still on their way.
      void dispatch(chooseCredit(true));
      await dispatch(choosePayOnStore());
    },
  ],
  [
    'whose totals never came back',
    async () => {
      await payOnCreditForTests(300);
      // Two failures in a row, so that one repeated request doesn't bring the totals after all.
      await failNext('/v1/api-composer/carts/*', { times: 2 });
      await dispatch(chooseCredit(false));
    },
  ],
])('credit that was %s costs no fee', async (_, pay) => {
  await checkOutForTests({ pay });
  const { items = [], total_amount } = order().order ?? {};
  // One line means the goods alone, without a line for the fee. The single payment must then equal
  // the order's total, which would not hold if the fee were left in either of them.
  expect(items).toHaveLength(1);
  const payments = order().payment_details ?? [];
  expect(payments.map(({ payment_method }) => payment_method)).not.toContain('credit');
  expect(payments.map(({ amount }) => amount)).toEqual([total_amount]);
  expect(validateOrderInformationSelector(getState())).toEqual({ error: '', valid: true });
});

test('the cart hears who brings the order before there is one', async () => {
  await checkOutForTests({
    pay: async () => {
      // The path is built inside `pay` because the cart's id has to be that of the bag that was
      // just filled.
      const path = `/v1/carts/${getState().cart.cart.id}/shipping-information`;
      await failNext(path, { drop: true, times: 4 });
      const deliverySelected = { deliveryMethod: DELIVERY_METHOD.PICKIT, address: '', city: '' };
      // The delivery is replaced while the shipping request is being dropped, so the app holds a
      // choice that the cart hasn't heard of. That is why no payment details exist until
      // assembleOrder tells the cart again.
      dispatch(deliverySubmitted({ ...getState().checkoutStores, deliverySelected }));
      await dispatch(chooseGateway());
    },
  });
  expect(order().payment_details).toBeUndefined();
  expect(await dispatch(assembleOrder())).toBe(true);
  expect(order().delivery?.shipping_fee).toBe(49);
});

test('a subscription needs nobody who brings it', async () => {
  await dispatch(addItemToCart({ item: { sku: '99010596', qty: 1 } }));
  await dispatch(getCartItemsList());
  const path = `/v1/carts/${getState().cart.cart.id}/shipping-information`;
  // Had the subscription needed the shipping information, five refusals would have made
  // assembleOrder answer false.
  await failNext(path, { status: 400, times: 5 });
  await dispatch(openSubscriptionPayment());
  await dispatch(chooseGateway());
  expect(await dispatch(assembleOrder())).toBe(true);
});

test('a subscription goes to her default address, if that exists', async () => {
  await dispatch(setSubscriptionOrderDeliveryInfo());
  const { delivery } = order();
  expect(delivery).toMatchObject({
    ...{ delivery_method: 'standard_delivery', store_id: 29, shipping_fee: 0 },
    shipping_address: { postcode: '06000', state: 'Ciudad de México', state_id: '9' },
  });

  const [address] = getState().user.customerData.addresses ?? [];
  // A postcode that can't be resolved to a place, on the same address otherwise, makes the second
  // attempt fail.
  if (address) dispatch(userUpdateAddresses([{ ...address, postcode: '00000' }]));
  await dispatch(setSubscriptionOrderDeliveryInfo());
  // Compared by identity: the failed attempt must leave the earlier delivery object itself in the
  // state, not write an equal or half-filled one.
  expect(order().delivery).toBe(delivery);
  expect(mockToast.mock.calls[0][0]).toMatchObject({ type: 'error', visibilityTime: 4000 });
});
