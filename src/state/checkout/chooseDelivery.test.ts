/*
 * Dispatches home deliveries and store pickups on the app's one store and checks what the checkout
 * slice, the cart and the toasts hold afterwards. Tests start signed in, with an item in the bag
 * and a checkout visit open. Failures and delays are arranged with failNext for a path just before
 * the dispatch that has to meet them, so the order of those two steps matters. Some dispatches are
 * left unawaited on purpose, to end the visit or submit again while they are under way.
 */
import { createAddressRequest } from '@/domain/addresses';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { validateZipCode } from '@/services/affiliationService';
import { failNext } from '@/services/signInForTests';
import { addressResetState } from '@/state/address/addressSlice';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { nothingSubmitted } from '@/state/checkoutStores/checkoutStoresInitialState';
import { selectChosenStore, selectRecipient } from '@/state/checkoutStores/checkoutStoresSelectors';
import { checkoutStoresUpdateStoresAvailablesForCart } from '@/state/checkoutStores/checkoutStoresSlice';
import { orderForTests } from '@/state/purchase/checkOutForTests';
import { leaveCheckout, openCheckout } from '@/state/purchase/checkoutVisit';
import { assembleOrder, setOrderCartInfo } from '@/state/purchase/orderOperations';
import { editContactAddressThunk } from '@/state/shippingAddresses/contactAddressOperations';
import {
  addNewUserAddress,
  getPostalCodeDataForShippingAddresses,
} from '@/state/shippingAddresses/shippingAddressesOperations';
import { stateStore } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { signInForTests } from '@/state/user/signInForTests';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { setSelectedStore, userUpdateAddresses } from '@/state/user/userSlice';
import { showToastError } from '@/utils/toast';
import { editUserAddressCheckout } from './checkoutAddressOperations';
import { getNearbyStoresForCart } from './checkoutStoresOperations';
import { submitStorePickup } from './chooseDelivery';
import { collect, sendHome } from './deliveryForTests';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const slice = () => getState().checkoutStores;
const shippingOf = () => getState().cart.cart.shippingAmount;
const cartPath = () => `/v1/carts/${getState().cart.cart.id}/shipping-information`;

beforeEach(async () => {
  // Drops the calls that an earlier test left, or the counts of showToastError would add up.
  jest.clearAllMocks();
  await signInForTests();
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  await dispatch(getCartItemsList());
  await dispatch(openCheckout());
});

test('what was submitted is known as a whole, or not at all', async () => {
  // A Set keeps first appearances in order and drops repeats, so the expected list is the sequence
  // of states passed through. A field written on its own would add a line such as
  // 'true,false,false,false'.
  const seen = new Set<string>();
  const stop = stateStore.subscribe(() => {
    const { checkoutType, delivery, deliverySelected, scheduleSelected } = slice();
    seen.add([checkoutType, delivery, deliverySelected, scheduleSelected].map(Boolean).join());
  });
  expect(await dispatch(sendHome({ hasReturnGuide: true }))).toBe(true);
  // The fee is shipping plus return guide: a delivery without the guide ends at 79 further down,
  // so 30 of the 109 are the guide's.
  expect(slice()).toMatchObject({ checkoutType: 'delivery', delivery: { shipping_fee: 109 } });
  expect(await dispatch(await collect())).toBe(true);
  expect(slice()).toMatchObject({ checkoutType: 'pickup', delivery: { shipping_fee: 0 } });
  stop();
  expect([...seen]).toEqual([
    'false,false,false,false',
    'true,true,true,false',
    'true,true,false,true',
  ]);

  // One lost answer can be survived, as a later test shows, so two failures are arranged.
  // deliverySubmitted comes last in submitHomeDelivery, which is why the pickup from before still
  // stands.
  await failNext(cartPath(), { status: 500, times: 2 });
  expect(await dispatch(sendHome())).toBe(false);
  expect(slice().checkoutType).toBe('pickup');
  expect(showToastError).toHaveBeenCalledTimes(1);
});

test('the store that she went on with stays chosen, though her position comes late the next time', async () => {
  const inMexicoCity = { loaded: true, latitude: 19.43, longitude: -99.13 };
  await dispatch(getNearbyStoresForCart(inMexicoCity));
  const [near, own, ...others] = slice().storesAvailablesForCart;
  if (!near || !own) throw new Error('Too few stores have the bag');
  // Her own one would come first then, also if it lacks something.
  dispatch(setSelectedStore(Number(own.store_id)));
  const stores = [near, { ...own, allAvailable: false }, ...others];
  dispatch(checkoutStoresUpdateStoresAvailablesForCart(stores));
  expect(await dispatch(submitStorePickup(near))).toBe(true);

  dispatch(leaveCheckout());
  await dispatch(openCheckout());
  // With loaded false her position can't decide, and her own store would lead. What still points
  // to the near one is the storeId that submitStorePickup put among the checkout choices, which
  // outlasts leaveCheckout.
  await dispatch(getNearbyStoresForCart({ ...inMexicoCity, loaded: false }));
  expect(selectChosenStore(getState())?.store_id).toBe(near.store_id);
});

test('one lost answer doesn’t keep an order from its address', async () => {
  // submitHomeDelivery asks for the sending once and gives up on a false answer, so a second
  // attempt has to come from beneath it.
  await failNext(cartPath(), { lost: true });
  expect(await dispatch(sendHome())).toBe(true);
  expect(showToastError).not.toHaveBeenCalled();
});

test('an abandoned visit says nothing to the next one, and nothing to the cart after it', async () => {
  await failNext(cartPath(), { delay: 300 });
  const abandoned = dispatch(await collect());
  // A third of the delay: meant to be long enough for the pickup to have its request under way,
  // and short enough that the answer is still out when she leaves.
  await new Promise((resolve) => setTimeout(resolve, 100));
  // Asks for the return guide, whose fee of 109 would give it away if anything of it reached the
  // new visit, where 79 is expected.
  const waiting = dispatch(sendHome({ hasReturnGuide: true }));
  dispatch(leaveCheckout());
  await dispatch(openCheckout());
  expect(await dispatch(sendHome())).toBe(true);
  // Both find their visit ended and answer false, and sendPlan checks that before it shows a
  // toast.
  expect(await Promise.all([abandoned, waiting])).toEqual([false, false]);
  expect(slice()).toMatchObject({ checkoutType: 'delivery', delivery: { shipping_fee: 79 } });
  expect(shippingOf()).toBe(79);
  expect(showToastError).not.toHaveBeenCalled();

  dispatch(leaveCheckout());
  expect(slice()).toMatchObject(nothingSubmitted);
});

test('who comes back while her addresses still load can go on', async () => {
  await failNext('/v1/customers/me', { delay: 300 });
  // Not awaited, so that the visit ends while settleAddresses still waits for the customer's data.
  // The next visit must not inherit the outcome of that wait.
  const abandoned = dispatch(sendHome());
  dispatch(leaveCheckout());
  await dispatch(openCheckout());
  expect(await dispatch(sendHome())).toBe(true);
  expect(await abandoned).toBe(false);
});

test('an address that is still being saved is the one that the order goes to', async () => {
  await dispatch(getPostalCodeDataForShippingAddresses());
  const [home] = selectUserAddresses(getState());
  const place = await validateZipCode('06000');
  const typed = { zip_code: '06000', city: '', municipality: '', state: '' };
  const form = { ...typed, colony: place.colonies?.[0]?.name ?? '' };
  const request = createAddressRequest(
    { ...form, street: 'Madero', external_number: '7', mobile_telephone: '5512345678' },
    { address: place },
  );
  // The delay keeps the save open while sendHome starts. Without it the new address could be there
  // anyway, and the test would prove nothing.
  await failNext('/v1/customers/100001/addresses/*', { delay: 300 });
  const saving = dispatch(editUserAddressCheckout(request, home?.id ?? ''));
  // She closes the form without waiting.
  dispatch(addressResetState());
  // The wait for the save happens in settleAddresses, before makePlan reads the addresses from the
  // state.
  expect(await dispatch(sendHome())).toBe(true);
  expect(slice().delivery?.shipping_address.street).toBe('Madero');
  await saving;

  // It was saved, but what she has now can't be read: nothing is sent to the old one.
  await failNext('/v1/customers/me', { status: 500, times: 2 });
  await dispatch(addNewUserAddress(request));
  expect(await dispatch(sendHome())).toBe(false);
  expect(await dispatch(sendHome())).toBe(true);
});

test('an address without a telephone takes the account’s', async () => {
  await dispatch(getPostalCodeDataForShippingAddresses());
  const addresses = selectUserAddresses(getState()).map(({ telephone: _, ...rest }) => rest);
  dispatch(userUpdateAddresses(addresses));
  expect(await dispatch(sendHome())).toBe(true);
  const telephone = '525511100001';
  // She pays for a delivery to herself, so makePlan uses one address for both parts, and the
  // account's number has to appear in both.
  expect(slice().delivery).toMatchObject({
    billing_address: { telephone },
    shipping_address: { telephone },
  });
});

test('a client without a surname receives her order, once it goes where somebody delivers', async () => {
  await dispatch(getContactsThunk());
  const address = selectContactAddresses(getState()).find(({ lastname }) => !lastname);
  const toClient = { type: DELIVERY_TYPE.CONTACT_ADDRESS, addressId: address?.id } as const;
  // The same choice passes further down, once the address has moved to 06000: makePlan looks it up
  // by id in the state, so toClient needn't be built anew.
  expect(await dispatch(sendHome(toClient))).toBe(false);

  const place = { street: 'Madero', external_number: '7', internal_number: '', reference: '' };
  const city = { colony: 'Centro', municipality: 'Cuauhtémoc', state: 'CDMX', city: 'CDMX' };
  await dispatch(
    editContactAddressThunk({
      address: { ...place, ...city, postcode: '06000' },
      addressId: address?.address_id ?? '',
      client: { contact_id: address?.contact_id ?? '' },
    }),
  );
  expect(await dispatch(sendHome(toClient))).toBe(true);
  expect(selectRecipient(getState())).toBe(address?.firstname);
  // Goes on to a placed order, because a missing surname could pass the delivery step and still
  // stop the order later.
  await dispatch(setOrderCartInfo());
  await dispatch(assembleOrder());
  await orderForTests('cash');
  expect(getState().order.orderCreated.magentoOrderId).toBeDefined();
});
