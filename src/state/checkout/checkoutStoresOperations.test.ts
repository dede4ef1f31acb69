import type { CartPickupStore } from '@/domain/pickupStores';
import { failNext } from '@/services/signInForTests';
import { addMultipleCartItems } from '@/state/cart/cartOperations';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import {
  selectChosenStore,
  selectOwnLackingStore,
  selectStoreById,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import {
  checkoutStoresUpdateSchedulesForStore,
  checkoutStoresUpdateStoresAvailablesForCart,
} from '@/state/checkoutStores/checkoutStoresSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import {
  getEstimatesForAddresses,
  getNearbyStoresForCart,
  getStoreSchedules,
} from './checkoutStoresOperations';

const { dispatch, getState } = stateStore;
const slice = () => getState().checkoutStores;

beforeEach(() => signInForTests());

test('stores for the bag are looked for around the customer, and stay when a search fails', async () => {
  const nowhere = { loaded: false, latitude: 0, longitude: 0 };
  const inVeracruz = { loaded: true, latitude: 19.2, longitude: -96.1 };
  const nearest = () => slice().storesAvailablesForCart[0]?.store_name;
  const bag = [
    { sku: '41230648', qty: 1 },
    { sku: '41230649', qty: 2 },
  ];
  await dispatch(addMultipleCartItems(bag));
  const chosen = () => selectChosenStore(getState())?.store_id;
  await dispatch(getNearbyStoresForCart(nowhere));
  expect([nearest(), chosen()]).toEqual(['Aguascalientes', undefined]);
  expect(selectStoreById('12')(getState())).toMatchObject({
    ...{ store_name: 'Veracruz', postal_code: '91700', products: 1 },
    unavailableProds: [{ sku: '41230649' }],
  });

  // One lost answer is asked for again.
  await failNext('/v1/stores', { drop: true });
  await failNext('/v1/api-composer/nearby-stores/inventories', { lost: true });
  await dispatch(getNearbyStoresForCart(inVeracruz));
  expect([nearest(), slice().status]).toEqual(['Veracruz', 'success']);
  await failNext('/v1/api-composer/nearby-stores/inventories');
  await dispatch(getNearbyStoresForCart(nowhere));
  expect([nearest(), slice().status]).toEqual(['Veracruz', 'failed']);

  // The choice is hers, wherever the store stands in the list.
  expect(chosen()).toBe(slice().storesAvailablesForCart[0]?.store_id);
  const hers = slice().storesAvailablesForCart[1]?.store_id;
  dispatch(choseInCheckout({ storeId: hers }));
  await dispatch(getNearbyStoresForCart(nowhere));
  expect(chosen()).toBe(hers);
  const others = slice().storesAvailablesForCart.filter(({ store_id }) => store_id !== hers);
  dispatch(checkoutStoresUpdateStoresAvailablesForCart(others));
  expect(chosen()).toBeUndefined();
  const [own, ...rest] = others;
  dispatch(setSelectedStore(Number(own?.store_id)));
  expect(selectOwnLackingStore(getState())).toBeUndefined();
  const lacking = { ...own, allAvailable: false } as CartPickupStore;
  dispatch(checkoutStoresUpdateStoresAvailablesForCart([...rest, lacking]));
  expect(selectOwnLackingStore(getState())).toBe(lacking);

  await failNext('/v1/stores', { delay: 200 });
  const late = dispatch(getNearbyStoresForCart(nowhere));
  await dispatch(getNearbyStoresForCart(inVeracruz));
  await late;
  expect(nearest()).toBe('Veracruz');
});

test('each postal code is asked for once, and again until there is an answer', async () => {
  const requests = jest.spyOn(globalThis, 'fetch');
  const ask = async () => {
    requests.mockClear();
    await dispatch(getEstimatesForAddresses(['06000', '44100', '06000']));
    return requests.mock.calls.filter(([url]) => String(url).includes('/v1/estimates')).length;
  };
  await failNext('/v1/estimates', { drop: true });
  await failNext('/v1/estimates', { status: 400 });
  // What was lost is asked again at once.
  await failNext('/v1/estimates', { status: 503 });
  expect(await ask()).toBe(3);
  expect(Object.values(slice().estimates)).toEqual(expect.arrayContaining([{}, null]));
  expect(await ask()).toBe(1);
  expect(await ask()).toBe(0);
  requests.mockRestore();
});

test('a failed look for appointments doesn’t leave those of another order', async () => {
  const slots = [{ start_date: '2024-05-10 10:00', end_date: '2024-05-10 11:00' }];
  dispatch(checkoutStoresUpdateSchedulesForStore(slots));
  await dispatch(getStoreSchedules(12, 1));
  expect(slice()).toMatchObject({
    schedulesForStore: [],
    schedulesStatus: 'failed',
    schedulesError: 'No se pudo traer las programaciones',
  });
});
