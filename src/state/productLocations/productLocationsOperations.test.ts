import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { setSelectedStore } from '@/state/user/userSlice';
import { showToastError } from '@/utils/toast';
import {
  clearStoreProducts,
  fetchStores,
  findStoreProducts,
  getProductInfo,
} from './productLocationsOperations';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const locations = () => getState().productLocations;

beforeEach(() => {
  jest.clearAllMocks();
  dispatch(setSelectedStore(undefined));
  dispatch(clearStoreProducts());
});

test('stores: the own one, then the nearest or, without a position, by name', async () => {
  const names = () => locations().getStores.stores.map(({ name }) => name);
  const inMerida = { loaded: true, latitude: 20.9674, longitude: -89.6237 };
  dispatch(setSelectedStore(37));
  await dispatch(fetchStores(inMerida));
  expect(names().slice(0, 4)).toEqual(['Mexicali', 'Mérida', 'Campeche', 'Cancún']);
  const [, here, campeche] = locations().getStores.stores;
  expect(here?.distance).toBe(0);
  expect(campeche?.distance).toBeCloseTo(157, 0);

  dispatch(setSelectedStore(999));
  await dispatch(fetchStores({ ...inMerida, loaded: false }));
  expect(names().slice(0, 3)).toEqual(['Acapulco', 'Aguascalientes', 'Campeche']);

  const known = names();
  await failNext('/v1/stores');
  await dispatch(fetchStores(inMerida));
  expect(locations().getStores.status).toBe('failed');
  expect(names()).toEqual(known);
});

const SOME = 'Algunos de los productos buscados no fueron encontrados';
const NONE = 'No se encontró ninguno de los productos buscado';

test.each([
  ['all, one of them twice', [412306, 412343, 412306], 2, []],
  ['some', [412306, 1], 1, [[SOME]]],
  ['none', [1, 2], 0, [[NONE]]],
])('looking for products in a store finds %s', async (_case, ids, found, told) => {
  await dispatch(
    findStoreProducts(
      12,
      ids.map((product_id) => ({ product_id })),
    ),
  );
  const { status, products } = locations().getProductInfo;
  expect([status, new Set(products.map(({ productId }) => productId)).size]).toEqual([
    'success',
    found,
  ]);
  expect(jest.mocked(showToastError).mock.calls).toEqual(told);
});

test('a failed search keeps what was found, and a cleared one brings nothing back', async () => {
  await dispatch(findStoreProducts(12, [{ product_id: 412306 }]));
  await failNext('/v1/api-composer/product-locations');
  await dispatch(findStoreProducts(12, [{ product_id: 412343 }]));
  expect(locations().getProductInfo).toMatchObject({
    status: 'failed',
    products: [{ productId: '412306', sizeRange: '22.5 - 24.5' }, { sizeRange: '25 - 27' }],
  });
  expect(showToastError).toHaveBeenCalledWith(expect.stringContaining('más tarde'));

  await failNext('/v1/api-composer/product-locations', { drop: true, times: 2 });
  await dispatch(findStoreProducts(12, [{ product_id: 412343 }]));
  expect(showToastError).toHaveBeenLastCalledWith(expect.stringContaining('conexión'));

  const late = dispatch(findStoreProducts(12, [{ product_id: 412343 }]));
  dispatch(clearStoreProducts());
  await late;
  expect(locations().getProductInfo).toEqual({ status: 'idle', products: [] });
});

test('a row has the sizes of the product that was typed last', async () => {
  await failNext('/v1/inventories', { delay: 200 });
  const late = dispatch(getProductInfo(12, '412306', 0));
  await dispatch(getProductInfo(12, '412898', 0));
  await late;
  expect(locations().getProductSizes[0]).toEqual({ status: 'failed', sizes: [] });
  await dispatch(getProductInfo(12, '412306', 0));
  expect(locations().getProductSizes[0]?.sizes[0]).toEqual({
    size: '45',
    label: '22.5',
    sku: '41230645',
  });
});
