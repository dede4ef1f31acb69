import { getSociaStoreContacts } from '@/services/contactsService';
import { failNext } from '@/services/signInForTests';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { sociaStoreNewOrderItemRemove } from '@/state/multiOrder/multiOrderSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { showToastError } from '@/utils/toast';
import {
  createCustomCartForOrder,
  updateNewOrderCheckout,
  updateNewSociaStoreOrderItems,
} from './newOrderOperations';
import { fetchCustomStoreData } from './sociaStoreOperations';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const newOrder = () => getState().sociaStore.newOrder;
const pieces = () => newOrder().cart?.cart_items.map(({ sku, qty }) => [sku, qty]);
const errors = () => jest.mocked(showToastError).mock.calls.map(([text]) => text?.split('.')[0]);
const itemsPath = () => `/v1/custom-cart/${newOrder().cart?.cart_id}/items`;

const NOT_LOADED = 'Ocurrió un error al obtener los datos de la orden';
const NOT_CREATED = 'Ocurrió un error crear orden';

const shoe = { productId: '412306', size: '23.5', quantity: '1' };
const other = { productId: '412343', size: '24', quantity: '2' };
const ana = { first_name: 'Ana', last_name: 'Luz', phone: '525512345678' };

const update = (rows: object[]) =>
  dispatch(updateNewSociaStoreOrderItems(rows.map((row) => ({ ...shoe, ...row }))));

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
  dispatch(setSelectedStore(5));
  await dispatch(fetchCustomStoreData());
  await dispatch(createCustomCartForOrder());
  await dispatch(getSociaStoreNewOrderProductsSizes(shoe.productId, 0, false));
  await dispatch(getSociaStoreNewOrderProductsSizes(other.productId, 1, false));
});

test('holds what the rows say, and writes only what has changed', async () => {
  expect(await update([shoe, other])).toBe(true);
  expect(pieces()).toEqual([
    ['41230647', 1],
    ['41234348', 2],
  ]);
  expect(newOrder().cart?.payment_options?.map(({ type }) => type)).toEqual([
    'cash',
    'installments',
  ]);

  await failNext(itemsPath(), { status: 500, times: 1 });
  expect(await update([shoe, other])).toBe(true);
  expect(await update([{ quantity: '3' }, other])).toBe(false);
  expect(errors()).toEqual([NOT_LOADED]);

  expect(await update([{ ...other, quantity: '5', index: 1 }])).toBe(true);
  expect(pieces()).toEqual([['41234348', 5]]);
});

test('adds up rows of one size, and waits for a size that is still being chosen', async () => {
  await dispatch(getSociaStoreNewOrderProductsSizes(shoe.productId, 1, false));
  expect(await update([shoe, { quantity: '2' }, { size: '', index: 0 }])).toBe(true);
  expect(pieces()).toEqual([['41230647', 3]]);
});

test('a slow update does not undo the one after it, nor follow rows that have moved', async () => {
  await failNext('/v1/products-full/412306', { delay: 150 });
  const slow = update([{ quantity: '1' }, other]);
  const last = update([{ quantity: '4' }, other]);
  dispatch(sociaStoreNewOrderItemRemove({ index: 0 }));
  expect(await Promise.all([slow, last])).toEqual([true, true]);
  expect(pieces()).toEqual([
    ['41230647', 4],
    ['41234348', 2],
  ]);
});

test('is placed for a new client, who is known the next time', async () => {
  const register = () =>
    dispatch(updateNewOrderCheckout({ ...ana, paymentType: 'installments' }, [shoe, other]));
  // A second tap, and a change that was still waiting, come too late.
  await Promise.all([register(), register(), update([{ quantity: '9' }])]);
  const { cart } = newOrder();
  expect(pieces()).toEqual([
    ['41230647', 1],
    ['41234348', 2],
  ]);
  expect(cart).toMatchObject({ status: 'created', contact: { first_name: 'Ana', email: '' } });
  expect(cart?.selected_payment_option?.type).toBe('installments');

  await dispatch(createCustomCartForOrder());
  await dispatch(updateNewOrderCheckout({ ...ana, first_name: 'Anita' }, [shoe]));
  expect(newOrder().cart?.contact).toEqual(cart?.contact);
  expect(newOrder().cart?.selected_payment_option?.type).toBe('cash');
  expect(errors()).toEqual([]);
});

test.each([
  ['a product was not found', { size: '99' }, '', [NOT_LOADED, NOT_CREATED]],
  ['nobody can say whether the client is known', {}, '/v1/contacts', [NOT_CREATED]],
])('is not placed when %s', async (_case, row, failing, messages) => {
  if (failing) await failNext(failing, { method: 'GET', status: 500 });
  const clients = await getSociaStoreContacts('100001');
  await dispatch(updateNewOrderCheckout(ana, [{ ...shoe, ...row }]));
  expect(newOrder()).toMatchObject({ loading: 'failed', cart: { status: 'draft' } });
  expect(errors()).toEqual(messages);
  expect(await getSociaStoreContacts('100001')).toEqual(clients);
});
