import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { showToast, showToastError } from '@/utils/toast';
import {
  addMultipleProductsToCart,
  getProductsSizes,
  getRejectedInStoreProductsSizes,
  getSociaStoreNewOrderProductsSizes,
} from './multiOrderOperations';
import { multiOrderRemove } from './multiOrderSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const rows = () => getState().multiOrder;
const SHOE = '412306';
const COMING_SOON = '412898';
const SOLD_OUT = '412713';

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
  dispatch(setSelectedStore(12));
});

test.each([
  ['sizes', getProductsSizes],
  ['rejectedInStoreItems', getRejectedInStoreProductsSizes],
  ['sociaStoreNewOrderItems', getSociaStoreNewOrderProductsSizes],
] as const)('the rows of %s find the sizes of what was typed', async (list, lookUp) => {
  await dispatch(lookUp(SHOE, 1));
  await dispatch(lookUp('999999', 0));
  await dispatch(lookUp(COMING_SOON, 2));
  expect(rows()[list].map(({ status, productId }) => [status, productId])).toEqual([
    ['failed', '999999'],
    ['success', SHOE],
    ['failed', COMING_SOON],
  ]);
  expect(rows()[list][1]?.sizes[0]).toMatchObject({ id: '41230645', name: '22.5' });
  expect(jest.mocked(showToastError).mock.calls).toEqual([
    ['Su producto 999999 no fue encontrado'],
    [`Su producto ${COMING_SOON} no fue encontrado`],
  ]);
});

test('while the shop is in trouble, nobody says that there is no such product', async () => {
  await failNext('/v1/inventories', { status: 500 });
  await dispatch(getProductsSizes(SHOE, 0));
  expect(rows().sizes[0]?.status).toBe('failed');
  expect(showToastError).toHaveBeenCalledWith('Ocurrió un problema, vuelva a intentarlo más tarde');
});

test('what is sold out everywhere can be reported, and not ordered', async () => {
  await dispatch(getProductsSizes(SOLD_OUT, 0));
  await dispatch(getRejectedInStoreProductsSizes(SOLD_OUT, 0));
  expect(rows().sizes[0]).toMatchObject({ status: 'success', sizes: [] });
  expect(rows().rejectedInStoreItems[0]?.sizes.length).toBeGreaterThan(1);
});

test('a member can order what is coming soon for her clients', async () => {
  await dispatch(getSociaStoreNewOrderProductsSizes(COMING_SOON, 0, false));
  expect(rows().sociaStoreNewOrderItems[0]?.sizes.length).toBeGreaterThan(1);
});

test('a late answer finds its own row, or none', async () => {
  await failNext('/v1/products-full/*', { delay: 100, times: 2 });
  const first = dispatch(getProductsSizes(SHOE, 0));
  const second = dispatch(getProductsSizes('412343', 1));
  const retyped = dispatch(getProductsSizes('412380', 0));
  dispatch(multiOrderRemove({ index: 0 }));
  await Promise.all([first, second, retyped]);
  expect(rows().sizes.map(({ status, productId }) => [status, productId])).toEqual([
    ['success', '412343'],
  ]);
});

describe('the bag', () => {
  const add = (...quantities: number[]) =>
    dispatch(
      addMultipleProductsToCart(
        quantities.map((quantity) => ({ sku: '41230647', productId: SHOE, quantity })),
      ),
    );
  const state = () => [rows().cartStatus, getState().cart.cart.itemsQty];

  test('takes the rows of one size together', async () => {
    await failNext('/v1/products-full/*', { status: 503, times: 2 });
    await add(1);
    expect(state()).toEqual(['failed', 0]);
    expect(showToastError).toHaveBeenCalledTimes(1);
    await failNext('/v1/products-full/*', { status: 503 });
    await add(3, 4);
    expect(state()).toEqual(['success', 7]);
    expect(showToastError).toHaveBeenCalledTimes(1);
  });

  test('keeps what the server takes, and says what it refused', async () => {
    const items = ['41230647', '41234348'].map((sku) => ({ sku, productId: '', quantity: 1 }));
    await failNext('/v1/carts/*', { method: 'POST', status: 500 });
    expect(await dispatch(addMultipleProductsToCart(items))).toEqual(['41234348']);
    expect(jest.mocked(showToast).mock.lastCall?.[0].text1).toMatch(
      /^No pudimos agregar: .*, talla 23.5/,
    );
    expect(rows().cartStatus).toBe('failed');
  });

  test('leaves out what has been withdrawn, and names it', async () => {
    const items = [
      { sku: '41230647', productId: SHOE, quantity: 1 },
      { sku: '41234348', productId: '412343', quantity: 1, name: 'Tenis casual' },
      { sku: '41230699', productId: SHOE, quantity: 1 },
    ];
    await failNext('/v1/products-full/412343', { status: 404 });
    expect(await dispatch(addMultipleProductsToCart(items))).toEqual(['41230647']);
    expect(jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1)).toEqual([
      `No pudimos agregar: Tenis casual (ya no se vende); ID ${SHOE} (ya no se vende). Lo demás ya está en tu bolsa.`,
    ]);
  });

  test('refuses too much of one size, however many rows ask for it', async () => {
    await add(10, 10);
    expect(state()).toEqual(['failed', 0]);
    expect(jest.mocked(showToastError).mock.lastCall?.[0]).toMatch(/^No se pueden agregar mas de/);
  });
});
