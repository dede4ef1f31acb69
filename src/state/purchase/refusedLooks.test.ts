import { getRenewOnboardingPackages } from '@/services/affiliationService';
import { getSociaStoreContacts } from '@/services/contactsService';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList, updateCart } from '@/state/cart/cartReading';
import { setRenewCatalogPackageSelected } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { payOrder } from '@/state/payment/payOrder';
import { addNewContactAddressThunk } from '@/state/shippingAddresses/contactAddressOperations';
import {
  createCustomCartForOrder,
  updateNewSociaStoreOrderItems,
} from '@/state/sociaStore/newOrderOperations';
import { fetchCustomStoreData } from '@/state/sociaStore/sociaStoreOperations';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { endSession } from '@/utils/lateAnswers';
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
  /** Else it refuses for good. */
  times?: number;
  check?: () => Promise<void>;
}

const ways: Record<string, Way> = {
  'a lapsed member renews': {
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
  'an order for a client gets its first product': {
    begin: async () => {
      dispatch(setSelectedStore(5));
      await dispatch(fetchCustomStoreData());
      await dispatch(createCustomCartForOrder());
      await dispatch(getSociaStoreNewOrderProductsSizes('412306', 0, false));
      const rows = [{ productId: '412306', size: '23.5', quantity: '1' }];
      return async () => (await dispatch(updateNewSociaStoreOrderItems(rows))).how === 'done';
    },
    look: () => `/v1/custom-cart/${getState().sociaStore.newOrder.cart?.cart_id}`,
    times: 2,
    check: async () => expect(getState().sociaStore.newOrder.cart?.cart_items).toHaveLength(1),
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
  async (_, { begin, look, times = 99, check }) => {
    await signInForTests();
    const tryIt = await begin();
    await failNext(look(), { method: 'GET', status: 500, times });
    expect(await tryIt()).toBe(false);
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 31_000);
    expect(await tryIt()).toBe(true);
    await check?.();
  },
);
