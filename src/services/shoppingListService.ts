import type { CustomerNumber } from '@/domain/customer';
import type {
  ShoppingList,
  ShoppingListId,
  ShoppingListItem,
  ShoppingListItemChanges,
  ShoppingListItemInput,
  ShoppingListSections,
} from '@/domain/shoppingList';
import { type Gaps, lookUp, request, send, statusOf } from './request';

const LISTS = '/v1/shopping-lists/';
const listPath = (listId: ShoppingListId) => `${LISTS}${encodeURIComponent(listId)}`;
const itemPath = (listId: ShoppingListId, sku: ShoppingListItem['sku']) =>
  `${listPath(listId)}/items/${encodeURIComponent(sku)}`;

const change = async (
  path: string,
  method: 'POST' | 'PATCH' | 'DELETE',
  body: object | undefined,
  failure: string,
): Promise<void> => {
  // A line that is changed twice is the same; one that is added twice isn't.
  await send({ method, path, body, maySendTwice: method === 'PATCH', failure });
};

/** Whoever has none may get null. */
export const getShoppingLists = async (): Promise<ShoppingList[]> => {
  const answer = await request<{ shopping_lists: ShoppingList[] | null }>({
    path: LISTS,
    failure: 'Failure getting shopping lists',
  });
  return answer.shopping_lists ?? [];
};

/** Null for a list that doesn't exist. With a store, the items come by their place in it. */
export const getShoppingList = async (
  listId: ShoppingListId,
  customerId: CustomerNumber,
  storeId?: number | null,
): Promise<{ items: ShoppingListSections } | null> => {
  const path = `/v1/api-composer/shopping-lists/${encodeURIComponent(listId)}`;
  const store = storeId ? `&store_id=${storeId}` : '';
  const list = await lookUp<{ items?: Record<string, ItemAnswer[] | null> | null }>({
    path: `${path}?customer_id=${encodeURIComponent(customerId)}${store}`,
    failure: `Failure getting shopping list ${listId}`,
  }).catch((error) => {
    // A list without lines may be answered so.
    if (statusOf(error) === 400) return { items: null };
    throw error;
  });
  const sections = Object.entries(list?.items ?? {}).map(([name, items]) => [
    name,
    (items ?? []).map(readItem),
  ]);
  return list && { items: Object.fromEntries(sections) };
};

type ItemAnswer = Gaps<ShoppingListItem, 'price' | 'qty'>;

const readItem = (item: ItemAnswer): ShoppingListItem => ({
  ...item,
  price: item.price ?? 0,
  // It may be a text, to which nothing could be added.
  qty: Number(item.qty ?? 1),
});

export const createShoppingList = (list: { customer_id: CustomerNumber; name: string }) =>
  change(LISTS, 'POST', list, `Failure creating shopping list ${list.name}`);

export const deleteShoppingLists = (listId: ShoppingListId) =>
  change(listPath(listId), 'DELETE', undefined, `Failure deleting shopping list ${listId}`);

export const mergeShoppingLists = (merge: { ids: ShoppingListId[]; name: string }) =>
  change(`${LISTS}merge`, 'POST', merge, 'Failure merging shopping lists');

export const addItemShoppingList = (listId: ShoppingListId, item: ShoppingListItemInput) =>
  change(
    `${listPath(listId)}/items`,
    'POST',
    item,
    `Failure adding item to shopping list ${listId}`,
  );

export const updateShoppingList = (
  listId: ShoppingListId,
  sku: ShoppingListItem['sku'],
  changes: ShoppingListItemChanges,
) => change(itemPath(listId, sku), 'PATCH', changes, `Failure updating shopping list ${listId}`);

export const removeItemShoppingList = (listId: ShoppingListId, sku: ShoppingListItem['sku']) =>
  change(
    itemPath(listId, sku),
    'DELETE',
    undefined,
    `Failure removing item of shopping list ${listId}`,
  );
