import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import type {
  ShoppingList,
  ShoppingListId,
  ShoppingListItem,
  ShoppingListItemChanges,
  ShoppingListItemInput,
  ShoppingListSections,
} from '@/domain/shoppingList';
import { readAnswer, readIfFound } from './answers';
import { fetcher } from './fetcher';

const listsUrl = `${services.url}/v1/shopping-lists/`;
const listUrl = (listId: ShoppingListId) => `${listsUrl}${encodeURIComponent(listId)}`;
const itemUrl = (listId: ShoppingListId, sku: ShoppingListItem['sku']) =>
  `${listUrl(listId)}/items/${encodeURIComponent(sku)}`;

export class RefusedRequest extends Error {
  constructor(
    message: string,
    readonly status: number,
  ) {
    super(message);
  }
}

const change = async (
  url: string,
  method: 'POST' | 'PATCH' | 'DELETE',
  body: object | undefined,
  failure: string,
): Promise<void> => {
  const response = await fetcher(url, method, body && JSON.stringify(body));
  if (!response.ok) throw new RefusedRequest(failure, response.status);
};

export const getShoppingLists = async (): Promise<{ shopping_lists: ShoppingList[] }> => {
  const response = await fetcher(listsUrl);
  return readAnswer(response, 'Failure getting shopping lists');
};

/** Null for a list that doesn't exist. With a store, the items come by their place in it. */
export const getShoppingList = async (
  listId: ShoppingListId,
  customerId: CustomerNumber,
  storeId?: number | null,
): Promise<{ items?: ShoppingListSections } | null> => {
  const url = `${services.url}/v1/api-composer/shopping-lists/${encodeURIComponent(listId)}`;
  const store = storeId ? `&store_id=${storeId}` : '';
  const response = await fetcher(`${url}?customer_id=${encodeURIComponent(customerId)}${store}`);
  return readIfFound(response, `Failure getting shopping list ${listId}`);
};

export const createShoppingList = (list: { customer_id: CustomerNumber; name: string }) =>
  change(listsUrl, 'POST', list, `Failure creating shopping list ${list.name}`);

export const deleteShoppingLists = (listId: ShoppingListId) =>
  change(listUrl(listId), 'DELETE', undefined, `Failure deleting shopping list ${listId}`);

export const mergeShoppingLists = (merge: { ids: ShoppingListId[]; name: string }) =>
  change(`${listsUrl}merge`, 'POST', merge, 'Failure merging shopping lists');

export const addItemShoppingList = (listId: ShoppingListId, item: ShoppingListItemInput) =>
  change(
    `${listUrl(listId)}/items`,
    'POST',
    item,
    `Failure adding item to shopping list ${listId}`,
  );

export const updateShoppingList = (
  listId: ShoppingListId,
  sku: ShoppingListItem['sku'],
  changes: ShoppingListItemChanges,
) => change(itemUrl(listId, sku), 'PATCH', changes, `Failure updating shopping list ${listId}`);

export const removeItemShoppingList = (listId: ShoppingListId, sku: ShoppingListItem['sku']) =>
  change(
    itemUrl(listId, sku),
    'DELETE',
    undefined,
    `Failure removing item of shopping list ${listId}`,
  );
