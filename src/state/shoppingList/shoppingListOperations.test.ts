import type { ShoppingListItem } from '@/domain/shoppingList';
import { updateShoppingList } from '@/services/shoppingListService';
import { failNext, sendTwice } from '@/services/signInForTests';
import { removeItemFromCart } from '@/state/cart/cartOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { toastBoard } from '@/utils/toastBoard';
import { until } from '@/utils/untilForTests';
import {
  addItemToShoppingList,
  addListItemsToBag,
  addMultipleItemsToShoppingList,
  addShoppingList,
  closeShoppingList,
  combineShoppingList,
  deleteShoppingList,
  fetchShoppingList,
  fetchShoppingLists,
  removeItemFromShoppingList,
  updateItemFromShoppingList,
} from './shoppingListOperations';
import { selectItemsToOrder, selectItemsToSaveInList } from './shoppingListSelectors';
import { setMultipleItems } from './shoppingListSlice';

const { dispatch, getState } = stateStore;
const LIST = 701;
const STORE = 5;

const slice = () => getState().shoppingList;
const items = () => Object.values(slice().shoppingListData).flat();
const names = () => slice().shoppingLists.map(({ name, items_qty }) => `${name} ${items_qty}`);
const notFound = () => slice().notFoundInStoreItems.map(({ sku, qty }) => `${sku} ${qty}`);
const open = (storeId?: number) => dispatch(fetchShoppingList({ shoppingListId: LIST, storeId }));
const toast = jest.spyOn(toastBoard, 'show');
const toasts = () => toast.mock.calls.map(([{ type, text1 }]) => `${type}: ${text1}`);

beforeEach(async () => {
  await signInForTests();
  toast.mockClear();
});

test('lists are created, filled, combined and deleted', async () => {
  await dispatch(addShoppingList('Para mamá'));
  await dispatch(fetchShoppingLists());
  expect(names()).toEqual(['Pedido de Lupita 9', 'Para mamá 0']);
  const [first, second] = slice().shoppingLists;
  if (!first || !second) throw new Error('Lists are missing');
  // There goes what she adds next.
  expect(slice().lastListId).toBe(second.id);

  await open();
  const [one, two, three] = items().map(({ sku }) => String(sku));
  dispatch(setMultipleItems([one, two, three].map((sku = '') => ({ sku, quantity: 2 }))));
  expect(selectItemsToSaveInList(getState())).toBe(true);
  await failNext(`/v1/shopping-lists/${second.id}/items`);
  await dispatch(addMultipleItemsToShoppingList(second.id, second.name));
  const failure =
    'error: Hubo un problema al agregar un producto a la lista de compras. Vuelva a intentarlo mas tarde';
  expect(toasts()).toEqual([
    'success: ¡Lista creada con éxito!',
    failure,
    ...Array(2).fill('success: Este producto ha sido agregado a tu lista “Para mamá”'),
    failure,
  ]);
  expect(selectItemsToSaveInList(getState())).toBe(false);
  expect(slice().addMultipleItemStatus).toBe('failed');

  await dispatch(combineShoppingList([first.id, second.id], 'Todo'));
  await dispatch(fetchShoppingLists());
  expect(names()).toEqual(['Todo 9']);
  const [all] = slice().shoppingLists;
  await failNext(`/v1/shopping-lists/${all?.id}`);
  await dispatch(deleteShoppingList(all?.id ?? ''));
  expect(names()).toEqual(['Todo 9']);
  await dispatch(deleteShoppingList(all?.id ?? ''));
  expect(names()).toEqual([]);
});

test('a visit to a store is remembered: what was found, and what was not', async () => {
  await open();
  expect(Object.keys(slice().shoppingListData)).toEqual(['|N/A|']);
  await open(STORE);
  expect(slice().storeSelected).toBe(STORE);
  expect(Object.keys(slice().shoppingListData).length).toBeGreaterThan(1);
  const [item, other] = items();
  if (!item || !other) throw new Error('The list is empty');

  await dispatch(updateItemFromShoppingList(LIST, item, { found: false }));
  await dispatch(updateItemFromShoppingList(LIST, item, { found: false }));
  await dispatch(updateItemFromShoppingList(LIST, item, { qty: 4 }));
  await dispatch(updateItemFromShoppingList(LIST, other, { qty: 3 }));
  expect(notFound()).toEqual([`${item.sku} 4`]);
  await updateShoppingList(LIST, other.sku, { qty: 5, store_id: STORE, added_to_cart: true });

  const find = ({ sku }: ShoppingListItem) => items().find((each) => each.sku === sku);
  await open(STORE);
  expect(find(item)).toMatchObject({ found: false, qty: 4 });
  expect(find(other)).toMatchObject({ found: null, qty: 5, added_to_cart: true });

  await failNext(`/v1/shopping-lists/${LIST}/items/${item.sku}`, { status: 500, times: 2 });
  await dispatch(updateItemFromShoppingList(LIST, item, { found: true }));
  await dispatch(removeItemFromShoppingList(LIST, item, STORE));
  expect(find(item)).toMatchObject({ found: false });
  expect(notFound()).toEqual([`${item.sku} 4`]);
  await dispatch(removeItemFromShoppingList(LIST, item, STORE));
  expect(notFound()).toEqual([]);
});

test('two items that are removed at once are both gone', async () => {
  await open();
  const [first, second] = items();
  if (!first || !second) throw new Error('The list has two items');
  // The second request is slow to arrive: the list is read again before it is answered.
  const send = globalThis.fetch;
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    const isSlow = options?.method === 'DELETE' && String(url).endsWith(`/${second.sku}`);
    if (isSlow) await new Promise((resolve) => setTimeout(resolve, 200));
    return send(url, options);
  });
  await Promise.all(
    [first, second].map((item) => dispatch(removeItemFromShoppingList(LIST, item))),
  );
  network.mockRestore();
  await until(() => slice().listDetail !== 'loading');
  expect(items().map(({ sku }) => sku)).not.toContain(second.sku);
});

test('what she does while an earlier change is on its way counts', async () => {
  const otherStore = 2;
  await dispatch(fetchShoppingLists());
  await open(STORE);
  const [missing, removed] = items();
  if (!missing || !removed) throw new Error('The list has two items');
  const changes = [
    updateItemFromShoppingList(LIST, missing, { qty: 4 }),
    updateItemFromShoppingList(LIST, missing, { found: false }),
  ];
  await Promise.all(changes.map((change) => dispatch(change)));
  expect(notFound()).toEqual([`${missing.sku} 4`]);

  const removals = [removed, removed].map((item) =>
    dispatch(removeItemFromShoppingList(LIST, item, STORE)),
  );
  expect((await open(otherStore)).how).toBe('done');
  await Promise.all(removals);
  await until(() => slice().listDetail !== 'loading');
  expect(slice().storeSelected).toBe(otherStore);
  expect(names()).toEqual(['Pedido de Lupita 8']);
});

test('marks that are on their way hold up no other list, but whoever merges theirs', async () => {
  await dispatch(addShoppingList('Otra'));
  await dispatch(fetchShoppingLists());
  const other = slice().shoppingLists.find(({ id }) => id !== LIST)?.id ?? '';
  await open(STORE);
  const [item] = items();
  if (!item) throw new Error('The list is empty');
  const send = globalThis.fetch;
  const answered: string[] = [];
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (options?.method === 'PATCH') await new Promise((resolve) => setTimeout(resolve, 200));
    const answer = await send(url, options);
    if (/shopping-lists.+/.test(String(url))) answered.push(`${options?.method} ${url}`);
    return answer;
  });
  const marked = dispatch(updateItemFromShoppingList(LIST, item, { found: true }));
  await dispatch(fetchShoppingList({ shoppingListId: other, storeId: STORE }));
  expect(answered).toEqual([expect.stringContaining(`GET`)]);
  await dispatch(combineShoppingList([LIST, other], 'Todo'));
  await marked;
  network.mockRestore();
  expect(answered.slice(1, 3)).toEqual([
    expect.stringContaining('PATCH'),
    expect.stringContaining('merge'),
  ]);
});

test('a list that doesn’t load can be deleted at once', async () => {
  await failNext(`/v1/api-composer/shopping-lists/${LIST}`, { delay: 1000 });
  void open(STORE);
  await new Promise((resolve) => setTimeout(resolve, 50));
  dispatch(closeShoppingList());
  const begun = Date.now();
  expect((await dispatch(deleteShoppingList(LIST))).how).toBe('done');
  expect(Date.now() - begun).toBeLessThan(700);
});

test('what she has found stays found when she goes on to another store, also on her next visit there', async () => {
  await open(STORE);
  const [taken, wanted] = items();
  if (!taken || !wanted) throw new Error('The list has two items');
  await dispatch(updateItemFromShoppingList(LIST, taken, { found: true }));
  await dispatch(updateItemFromShoppingList(LIST, wanted, { found: false }));
  const found = () =>
    items().flatMap((item) => (item.found === null ? [] : `${item.sku} ${item.found}`));
  await open(12);
  expect(found()).toEqual([`${taken.sku} true`]);
  dispatch(closeShoppingList());
  await open(12);
  expect(found()).toEqual([`${taken.sku} true`]);
});

test('only what the bag took is noted in the list, and read anew; the rest is named', async () => {
  await open(STORE);
  for (const item of items().slice(0, 2)) {
    await dispatch(updateItemFromShoppingList(LIST, item, { found: false }));
  }
  const [taken, refused] = items().slice(0, 2);
  if (!taken || !refused) throw new Error('The list has two items');
  await failNext('/v1/carts/*', { method: 'POST', status: 400 });
  const wanted = [refused, { ...taken, qty: 3 }];
  expect(await dispatch(addListItemsToBag(LIST, wanted))).toEqual([{ ...taken, qty: 3 }]);
  expect(toasts().at(-1)).toContain(`No pudimos agregar: ${refused.name}, talla`);
  expect(selectItemsToOrder(getState())).toEqual([refused]);
  await until(() => items().some(({ added_to_cart }) => added_to_cart));
  expect(items().filter(({ added_to_cart }) => added_to_cart)).toEqual([
    { ...taken, qty: 3, added_to_cart: true },
  ]);

  // Out of her bag again, it can be ordered after all.
  await dispatch(removeItemFromCart(getState().cart.cart.items[0]?.itemId));
  expect(selectItemsToOrder(getState()).map(({ sku }) => sku)).toEqual([taken.sku, refused.sku]);

  // Her bag has it, though the list wasn't told: she would order it twice.
  await failNext(`/v1/shopping-lists/${LIST}/items/${refused.sku}`);
  await dispatch(addListItemsToBag(LIST, [refused]));
  await open(STORE);
  expect(items()).toContainEqual(refused);
  expect(selectItemsToOrder(getState())).toContainEqual({ ...refused, added_to_cart: true });
});

describe.each([
  [
    'create',
    () => addShoppingList('Nueva'),
    'POST',
    '/v1/shopping-lists',
    ['Pedido de Lupita 9', 'Nueva 0'],
  ],
  ['delete', () => deleteShoppingList(LIST), 'DELETE', `/v1/shopping-lists/${LIST}`, []],
])('%s', (_name, operation, method, path, left) => {
  const expectDone = async (outcome: Promise<{ how: string }>) => {
    expect((await outcome).how).toBe('done');
    await until(() => slice().status === 'success');
    expect(names()).toEqual(left);
    await dispatch(fetchShoppingLists());
    expect(names()).toEqual(left);
  };
  beforeEach(() => dispatch(fetchShoppingLists()));

  test('a lost answer is looked up', async () => {
    await failNext(path, { method, lost: true });
    await expectDone(dispatch(operation()));
  });

  test('what the network sends twice is done once', async () => {
    const stop = sendTwice(path);
    const outcome = dispatch(operation());
    await outcome;
    stop();
    await expectDone(outcome);
  });
});

test('however often the network sends it, a product is added to a list once', async () => {
  const [known, path] = ['41230645', `/v1/shopping-lists/${LIST}/items`];
  const pieces = async () => {
    await open();
    return items().find(({ sku }) => sku === known)?.qty;
  };
  const add = () => dispatch(addItemToShoppingList(LIST, '', { sku: known, qty: 2 }));
  const stop = sendTwice(path);
  await add();
  expect(await pieces()).toBe(2);
  await add();
  expect(await pieces()).toBe(4);
  await failNext(path, { lost: true, times: 2 });
  expect((await add()).how).toBe('done');
  expect(await pieces()).toBe(6);
  stop();

  await failNext(path, { drop: true });
  expect((await add()).how).toBe('failed');
  expect(await pieces()).toBe(6);
});

test('a list that is gone is empty, one that fails is told, and a closed one stays closed', async () => {
  await dispatch(fetchShoppingList({ shoppingListId: 1, storeId: STORE }));
  expect(slice()).toMatchObject({ listDetail: 'success', shoppingListData: {} });
  expect(toast).not.toHaveBeenCalled();

  await failNext(`/v1/api-composer/shopping-lists/${LIST}`);
  await open(STORE);
  expect(slice().listDetail).toBe('failed');
  expect(toasts()).toEqual([
    'error: Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde',
  ]);

  const late = open(STORE);
  dispatch(closeShoppingList());
  await late;
  expect(slice()).toMatchObject({ listDetail: 'idle', shoppingListData: {}, storeSelected: null });
});

test('nobody sees or changes the lists of somebody else', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  await dispatch(fetchShoppingLists());
  expect(names()).toEqual([]);
  const outcome = await dispatch(addItemToShoppingList(LIST, '', { sku: '41230645', qty: 1 }));
  expect(outcome.how).toBe('failed');
});
