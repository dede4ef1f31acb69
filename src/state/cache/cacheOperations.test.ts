import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { validateZipCodeAddresses } from './cacheOperations';
import { selectCache } from './cacheSelectors';
import { setItem } from './cacheSlice';

const { dispatch, getState } = stateStore;
const LOOK_UP = '/v1/addresses';
const look = async (...postcodes: string[]) =>
  (await dispatch(validateZipCodeAddresses(postcodes))).map((place) => place?.postcode);

test('a postal code is asked for until it is found, and then never again', async () => {
  dispatch(setItem({ key: '@FIRST_APP_OPENING', value: 'true' }));
  await signInForTests();
  await failNext(LOOK_UP, { status: 500, times: 2 });
  expect(await look('06000', '44100', '06000')).toEqual([undefined, undefined, undefined]);
  expect(await look('06000', '44100', '06000')).toEqual(['06000', '44100', '06000']);
  await failNext(LOOK_UP, { lost: true });
  expect(await look('64000')).toEqual(['64000']);

  await signInForTests('cliente@corvessa.example', 'cliente123');
  await failNext(LOOK_UP, { status: 502 });
  expect(await look('44100')).toEqual(['44100']);
  expect([...selectCache(getState()).keys()].sort()).toEqual([
    '06000',
    '44100',
    '64000',
    '@FIRST_APP_OPENING',
  ]);
});
