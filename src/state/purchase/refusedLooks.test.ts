import { call } from '@sandbox/testCalls';
import { getRenewOnboardingPackages } from '@/services/affiliationService';
import { getSociaStoreContacts } from '@/services/contactsService';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList, updateCart } from '@/state/cart/cartReading';
import { setRenewCatalogPackageSelected } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { lookAfterOrders } from '@/state/payment/followOrder';
import { payOrder } from '@/state/payment/payOrder';
import { addNewContactAddressThunk } from '@/state/shippingAddresses/contactAddressOperations';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { signInForTests } from '@/state/user/signInForTests';
import { endSession } from '@/utils/lateAnswers';
import { until } from '@/utils/untilForTests';
import {
  chargesForTests,
  checkOutForTests,
  orderForTests,
  payOrderForTests,
} from './checkOutForTests';
import { leaveCheckout } from './checkoutVisit';
import { beginMembership, setOrderCatalog } from './membershipVisit';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const SNEAKER = { sku: '41230645', qty: 1 };
const bag = () => getState().cart.cart.items.map(({ sku, qty }) => ({ sku, qty }));

interface Way {
  /** Answers what she tries, and whether that has worked. */
  begin: () => Promise<() => Promise<boolean>>;
  /** What the shop never tells. */
  look: () => string;
  check?: () => Promise<void>;
}

const ways: Record<string, Way> = {
  'a membership is renewed': {
    begin: async () => {
      await signInForTests('renovar@corvessa.example', 'renovar123');
      const [renewal] = await getRenewOnboardingPackages();
      if (renewal) dispatch(setRenewCatalogPackageSelected(renewal));
      return async () => {
        await dispatch(beginMembership('renewal'));
        return dispatch(setOrderCatalog('renewal'));
      };
    },
    look: () => '/v1/api-composer/customers/100006/affiliation',
  },
  'an order with a voucher is paid by card, and the same shoes for somebody else stay in her bag': {
    begin: async () => {
      await checkOutForTests();
      await orderForTests('cash');
      const orderId = getState().order.orderCreated.magentoOrderId ?? '';
      dispatch(leaveCheckout());
      endSession();
      for (const records of ['sentOrder', 'leftOrders']) localStorage.removeItem(records);
      await dispatch(updateCart());
      await dispatch(addItemToCart({ item: SNEAKER }));
      await dispatch(getCartItemsList());
      await dispatch(fetchOrderDetails(orderId));
      return async () => {
        const payment = dispatch(payOrder({ orderId, isWanted: () => true }));
        return (await payOrderForTests(payment, 'card')).how === 'paid';
      };
    },
    look: () =>
      `/v1/payments/${getState().myOrdersData.myOrderDetails.selectedOrder?.payment[0]?.reference}`,
    check: async () => expect(bag()).toEqual([SNEAKER]),
  },
  'a declined card is followed by another one': {
    begin: async () => {
      await checkOutForTests();
      await orderForTests('declined');
      await failNext('/v1/payments/preferences', { method: 'POST', status: 500 });
      return async () => {
        // Where the order that is there can't be paid any more, the next tap makes another one.
        await orderForTests('card');
        await orderForTests('card');
        return getState().order.creationStatus === 'success';
      };
    },
    look: () => '/v1/payments/preferences/*',
    check: async () => expect(await chargesForTests()).toEqual([828]),
  },
  'a client gets an address': {
    begin: async () => {
      await dispatch(getContactsThunk());
      const address = {
        ...{ street: 'Corregidora', external_number: '95', internal_number: '', colony: 'Centro' },
        ...{ municipality: 'Querétaro', state: 'Querétaro', city: 'Santiago de Querétaro' },
        ...{ postcode: '76000', reference: 'Portón azul' },
      };
      const { contact_id = '' } = getState().user.contacts[0] ?? {};
      return async () =>
        (await dispatch(addNewContactAddressThunk({ address, client: { contact_id } }))).how ===
        'done';
    },
    look: () => `/v1/contacts/${getState().user.contacts[0]?.contact_id}`,
    check: async () => {
      const { addresses = [] } = (await getSociaStoreContacts('100001'))[0] ?? {};
      expect(addresses.filter(({ street }) => street === 'Corregidora')).toHaveLength(1);
    },
  },
};

// Nobody goes on asking for the orders of a test that is over.
afterEach(() => {
  endSession();
  jest.restoreAllMocks();
});

test.each(Object.entries(ways))(
  '%s, though the shop never tells what is looked up before: not at once, in case it is only busy',
  async (_, { begin, look, check }) => {
    await signInForTests();
    const tryIt = await begin();
    await failNext(look(), { method: 'GET', status: 500, times: 99 });
    expect(await tryIt()).toBe(false);
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 31_000);
    expect(await tryIt()).toBe(true);
    await check?.();
  },
);

test('a purchase stays one order while no payment can be begun at all', async () => {
  await signInForTests();
  await checkOutForTests();
  await failNext('/v1/payments/preferences', { method: 'POST', status: 500, times: 3 });
  const { now } = Date;
  let seconds = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + seconds * 1000);
  const ordered = new Set();
  for (; seconds < 160; seconds += 40) {
    await orderForTests('card');
    ordered.add(getState().order.orderCreated.magentoOrderId);
  }
  expect([ordered.size, await chargesForTests()]).toEqual([1, [828]]);
});

test('an order that the shop turns down after it was in trouble makes room for another one', async () => {
  await signInForTests();
  await checkOutForTests();
  const { now } = Date;
  let seconds = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + seconds * 1000);
  const ordered = new Set();
  for (const status of [500, 400, undefined]) {
    if (status) await failNext('/v1/payments/preferences', { method: 'POST', status });
    await orderForTests('card');
    ordered.add(getState().order.orderCreated.magentoOrderId);
    seconds += 31;
  }
  expect([ordered.size, await chargesForTests()]).toEqual([2, [828]]);
});

test('goods that she hasn’t paid come back from a cart that the shop has closed and keeps to itself', async () => {
  await signInForTests();
  await call('PUT /sandbox/habits', { body: { cartCloses: 'created' } });
  await checkOutForTests();
  const { id } = getState().cart.cart;
  await failNext(`/v1/carts/${id}/items`, { method: 'GET', status: 401, times: 99 });
  await orderForTests('declined');
  await dispatch(updateCart());
  expect(bag()).toEqual([]);
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 31_000);
  await dispatch(lookAfterOrders());
  await until(() => bag().length > 0);
  expect(bag()).toEqual([SNEAKER]);
});
