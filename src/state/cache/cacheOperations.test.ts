import { failNext } from '@/services/signInForTests';
import { checkoutStoresResetState } from '@/state/checkoutStores/checkoutStoresSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setUserContactsAddresses } from '@/state/user/userSlice';
import { validateZipCodeAddresses } from './cacheOperations';
import { selectCache } from './cacheSelectors';
import { setItem } from './cacheSlice';

const { dispatch, getState } = stateStore;
const LOOK_UP = '/v1/addresses';
const look = async () =>
  (await dispatch(validateZipCodeAddresses())).map((place) => place?.postcode);

test('a postal code is asked for until it is found, and then never again', async () => {
  dispatch(setItem({ key: '@FIRST_APP_OPENING', value: 'true' }));
  await signInForTests();
  dispatch(setUserContactsAddresses(getState().user.customerData.addresses?.slice(0, 1) ?? []));
  await failNext(LOOK_UP, { status: 500, times: 3 });
  expect(await look()).toEqual([undefined, undefined, undefined, undefined]);
  expect(await look()).toEqual(['06000', '44100', '37000', '06000']);
  expect(getState().checkoutStores.zipCodeData[3]?.state?.name).toBe('Ciudad de México');

  await signInForTests('cliente@corvessa.example', 'cliente123');
  await failNext(LOOK_UP);
  expect(await look()).toEqual(['44100']);
  expect([...selectCache(getState()).keys()].sort()).toEqual([
    '06000',
    '37000',
    '44100',
    '@FIRST_APP_OPENING',
  ]);
});

test('where she lives is told without waiting for where her clients live', async () => {
  await signInForTests();
  await look();
  const [address] = getState().user.customerData.addresses ?? [];
  if (!address) throw new Error('The member has addresses');
  dispatch(setUserContactsAddresses([{ ...address, postcode: '97010' }]));
  dispatch(checkoutStoresResetState());
  const places = () => getState().checkoutStores.zipCodeData.length;
  await failNext(LOOK_UP, { delay: 200 });
  const all = look();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(places()).toBe(3);
  await all;
  expect(places()).toBe(4);
});
