import { getEarningsMargins } from '@/services/productService';
import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { Status } from '@/utils/status';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  createDefaultSociaStoreThunk,
  fetchCustomStoreData,
  updateSociaStoreData,
} from './sociaStoreOperations';

jest.mock('@/utils/toast');

const { dispatch, getState, subscribe } = stateStore;
const store = () => getState().sociaStore;
const toasts = () => [
  jest.mocked(showToastSuccess).mock.calls.length,
  jest.mocked(showToastError).mock.calls.length,
];

beforeEach(() => jest.clearAllMocks());

test('a store opens without asking, and leaves what its owner earns alone', async () => {
  await signInForTests('sintienda@corvessa.example', 'sintienda123');
  const { customerId } = getState().user;
  const margins = await getEarningsMargins(customerId);
  await dispatch(fetchCustomStoreData());
  expect(store()).toMatchObject({ sociaStoreData: null, sociaStoreDataStatus: 'success' });

  await failNext('/v1/custom-store');
  expect(await dispatch(createDefaultSociaStoreThunk())).toBe(false);
  expect(store().sociaStoreCreation).toBe('failed');

  expect(await dispatch(createDefaultSociaStoreThunk())).toBe(true);
  expect(toasts()).toEqual([1, 1]);
  expect(getState().user.sociaStoreId).toBe('claudiaramírez');
  await dispatch(fetchCustomStoreData());
  expect(store().sociaStoreData).toMatchObject({
    store_id: 'claudiaramírez',
    phone: expect.stringMatching(/^52\d{10}$/),
    display_inventory_darkstore: true,
    display_inventory_favorite_store: true,
  });
  expect(await getEarningsMargins(customerId)).toEqual(margins);
});

test.each([
  ['saved', undefined, Status.SUCCESS, 'Nuevo'],
  ['refused', { status: 400 }, Status.FAILED, 'Antes'],
])('an edit that is %s lets its screen see so before it is idle again', async (...row) => {
  const [, fault, outcome, welcome_message] = row;
  await signInForTests();
  await dispatch(fetchCustomStoreData());
  await dispatch(updateSociaStoreData({ welcome_message: 'Antes' }));
  if (fault) await failNext('/v1/custom-store/*', fault);

  // Screens draw what holds at the end of a turn.
  const drawn = new Set<Status>();
  const stop = subscribe(
    () => void Promise.resolve().then(() => drawn.add(store().sociaStoreUpdate)),
  );
  await dispatch(updateSociaStoreData({ welcome_message: 'Nuevo' }));
  await Promise.resolve();
  stop();
  expect([...drawn]).toEqual([Status.LOADING, outcome, Status.IDLE]);
  expect(store().sociaStoreData?.welcome_message).toBe(welcome_message);
});
