import { call } from '@sandbox/testCalls';
import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { getRejectedInStoreProductsSizes } from './multiOrderOperations';
import { reportRejectedInStore } from './rejectedInStoreOperations';

jest.mock('@/utils/toast');

const { dispatch } = stateStore;
const SHOE = '412306';

const readReports = async () => {
  const { logs } = (await call('GET /sandbox/records')).body;
  return logs
    .map(({ event }: { event: { message: object } }) => event.message)
    .filter(({ message }: { message?: string }) => message === 'Reporte de negados en tienda');
};

test('a store that lacks a product is told, and the online shop sends what it has', async () => {
  await signInForTests();
  await dispatch(getRejectedInStoreProductsSizes(SHOE, 0));
  await dispatch(getRejectedInStoreProductsSizes(SHOE, 1));
  // The online shop has 12 pieces.
  const rows = [
    { productId: SHOE, size: '22.5', quantity: '12' },
    { productId: SHOE, size: '22.5', quantity: '13' },
    { productId: '999999', size: '', quantity: '' },
  ];
  const before = (await readReports()).length;
  await failNext('/v1/inventories', { delay: 1, times: 3 });
  await failNext('/v1/inventories');
  expect((await dispatch(reportRejectedInStore(rows))).how).toBe('failed');
  expect((await readReports()).length).toBe(before);

  // One lost answer of many changes nothing.
  await failNext('/v1/inventories', { drop: true });
  await failNext('/collector/services/collector/event/1.0', { drop: true });
  expect(await dispatch(reportRejectedInStore(rows))).toEqual({
    how: 'done',
    answer: [{ productId: SHOE, sku: '41230645', quantity: 12, size: '22.5' }],
  });
  const [first, second, unknown] = (await readReports()).slice(before);
  expect(first).toMatchObject({
    productId: SHOE,
    sociaId: '100001',
    inventoryFavoriteStore: { store_id: '5' },
    inventoryDarkstoreStore: { quantity: 12 },
  });
  expect(second.size).toBe('22.5');
  expect(unknown).not.toHaveProperty('inventoryFavoriteStore');
  expect(unknown).not.toHaveProperty('inventoryDarkstoreStore');
});
