import type { UnknownAction } from '@reduxjs/toolkit';
import type { NewCartItem } from '@/domain/cart';
import type {
  ShoppingList,
  ShoppingListId,
  ShoppingListItem,
  ShoppingListItemInput,
  ShoppingListSections,
} from '@/domain/shoppingList';
import { RefusedRequest } from '@/services/request';
import {
  addItemShoppingList,
  createShoppingList,
  deleteShoppingLists,
  getShoppingList,
  getShoppingLists,
  mergeShoppingLists,
  removeItemShoppingList,
  updateShoppingList,
} from '@/services/shoppingListService';
import { addChosenItems } from '@/state/cart/cartOperations';
import { change, dropRead, load, type Outcome, turnOf } from '@/state/operations';
import { selectChosenSize, selectSelectedProduct } from '@/state/product/productSelectors';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { SHOPPING_LIST } from '@/utils/logSteps';
import { inTurn } from '@/utils/oneByOne';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import * as slice from './shoppingListSlice';

const NOT_LOADED = 'Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde';
const NOT_ADDED =
  'Hubo un problema al agregar un producto a la lista de compras. Vuelva a intentarlo mas tarde';

const LISTS = 'shopping lists';
/** On a slow line, what she has marked in one list keeps no other from opening. */
const recordOf = (listId: ShoppingListId) => `shopping list ${listId}`;
/** Lists that are merged or deleted whole wait for what changes them, and for each other. */
const wholeLists =
  (listIds: ShoppingListId[]) =>
  <Result>(task: () => Promise<Result>): Promise<Result> =>
    inTurn(
      turnOf(LISTS),
      listIds.reduce((next, listId) => () => inTurn(turnOf(recordOf(listId)), next), task),
    );

const findNameOf =
  (listId: ShoppingListId) =>
  ({ shoppingList }: RootState) =>
    shoppingList.shoppingLists.find(({ id }) => id === listId)?.name;

const lists = latestOfCustomer();
const details = latestOfCustomer();
/** The list that was opened last. */
let openedList: ShoppingListId | undefined;

const isOpen =
  (listId: ShoppingListId) =>
  ({ shoppingList }: RootState) =>
    openedList === listId && shoppingList.listDetail !== Status.IDLE;

export const fetchShoppingLists = () =>
  load(lists, {
    begin: slice.shoppingListsLoading,
    read: getShoppingLists,
    done: slice.shoppingListsSuccess,
    fail: slice.shoppingListsFailed,
    failure: NOT_LOADED,
  });

const readAgain =
  (next: UnknownAction): AppThunk =>
  (dispatch) => {
    void dispatch(fetchShoppingLists());
    dispatch(next);
  };

/** A change that is looked up when its answer is lost has to answer something. */
const made = async (request: Promise<void>): Promise<true> => {
  await request;
  return true;
};
const wasMade = (isSo: boolean) => isSo || undefined;

export const addShoppingList = (name: string): AppThunk<Promise<Outcome>> => {
  let known: ShoppingListId[] = [];
  const isNew = (list: ShoppingList) => list.name === name && !known.includes(list.id);
  return change({
    record: LISTS,
    begin: slice.creatingShoppingList,
    send: (state) => {
      known = state.shoppingList.shoppingLists.map(({ id }) => id);
      return made(createShoppingList({ customer_id: selectUserCustomerId(state), name }));
    },
    lookUp: async () => wasMade((await getShoppingLists()).some(isNew)),
    done: () => async (dispatch, getState) => {
      dispatch(slice.creatingShoppingListSuccess());
      await dispatch(fetchShoppingLists());
      const [created, ...twins] = getState().shoppingList.shoppingLists.filter(isNew);
      // What she adds next belongs there.
      if (created) dispatch(slice.usedList(created.id));
      for (const { id } of twins.filter(({ items_qty }) => items_qty === 0)) {
        dispatch(slice.removeShoppingList(id));
        void deleteShoppingLists(id).catch(() => {});
      }
    },
    // Among many, the new one is out of sight.
    success: '¡Lista creada con éxito!',
    fail: slice.creatingShoppingListFailure,
    failure: `Hubo un problema al crear la lista ${name}. Vuelva a intentarlo mas tarde`,
  });
};

export const deleteShoppingList = (shoppingListId: ShoppingListId) =>
  change({
    record: wholeLists([shoppingListId]),
    findSubject: findNameOf(shoppingListId),
    send: () => made(deleteShoppingLists(shoppingListId)),
    lookUp: () => areGone([shoppingListId]).then(wasMade),
    done: () => slice.removeShoppingList(shoppingListId),
    success: '¡Lista eliminada con éxito!',
    fail: (error) =>
      logWarning({
        messsage: `Error deleting shopping list: ${error}`,
        status: error instanceof RefusedRequest ? error.status : undefined,
        shoppingListId,
        step: SHOPPING_LIST.DELETE_SHOPPING_LIST,
      }),
    failure:
      'Ocurrió un error al intentar borrar la lista seleccionada.\nPor favor, vuelva a intentarlo en unos instantes.',
  });

/** Makes one list of several. */
export const combineShoppingList = (ids: ShoppingListId[], name: string) =>
  change({
    record: wholeLists(ids),
    begin: slice.mergingShoppingLists,
    send: () => made(mergeShoppingLists({ ids, name })),
    lookUp: () => areGone(ids).then(wasMade),
    done: () => readAgain(slice.mergingShoppingListsSuccess()),
    success: '¡Listas combinadas con éxito!',
    fail: slice.mergingShoppingListsFailure,
    failure: 'Hubo un problema al mezclar las listas. Vuelva a intentarlo mas tarde',
  });

const areGone = async (ids: ShoppingListId[]): Promise<boolean> =>
  (await getShoppingLists()).every(({ id }) => !ids.includes(id));

interface ListView {
  shoppingListId: ShoppingListId;
  storeId?: number | null;
}

/** Opens a list; with a store, as it is to be walked through there. */
export const fetchShoppingList =
  ({ shoppingListId, storeId }: ListView, { isTold = true } = {}): AppThunk<Promise<Outcome>> =>
  (dispatch) => {
    openedList = shoppingListId;
    return dispatch(
      load(details, {
        record: recordOf(shoppingListId),
        begin: slice.shoppingListDetailLoading,
        read: (state) => getShoppingList(shoppingListId, selectUserCustomerId(state), storeId),
        done: (list) => (dispatch) => {
          const taken = dispatch(findTakenElsewhere(storeId));
          // Without a mark of its own, an item counts as one that isn't there.
          const sections = mapItems(list?.items ?? {}, (item) => ({
            ...item,
            found: taken.includes(item.sku) || (item.found === undefined ? false : item.found),
          }));
          for (const sku of taken) void dispatch(noteAsFound(shoppingListId, sku, storeId));
          if (list && storeId) dispatch(showInStore(storeId, Object.values(sections).flat()));
          dispatch(slice.shoppingListDetailSuccess(sections));
        },
        fail: slice.shoppingListDetailFailed,
        failure: isTold ? NOT_LOADED : undefined,
      }),
    );
  };

/** What she has found in the store before this one is in her hands already. */
const findTakenElsewhere =
  (storeId: number | null | undefined): AppThunk<ShoppingListItem['sku'][]> =>
  (_dispatch, getState) => {
    const { shoppingListData, storeSelected } = getState().shoppingList;
    if (!storeId || !storeSelected || storeId === storeSelected) return [];
    const found = Object.values(shoppingListData)
      .flat()
      .filter((item) => item.found);
    return found.map(({ sku }) => sku);
  };

/** Marks belong to a store: the next visit to this one begins with it, too. */
const noteAsFound = (
  shoppingListId: ShoppingListId,
  sku: ShoppingListItem['sku'],
  store_id?: number | null,
) =>
  change({
    record: recordOf(shoppingListId),
    send: () => updateShoppingList(shoppingListId, sku, { found: true, store_id }),
  });

/** After a change. A list that is being read already has it, perhaps in another store by now. */
const showListAgain =
  ({ shoppingListId, storeId }: ListView): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const isReading = getState().shoppingList.listDetail === Status.LOADING;
    if (isReading || !isOpen(shoppingListId)(getState())) return;
    await dispatch(fetchShoppingList({ shoppingListId, storeId }));
  };

const showInStore =
  (storeId: number, items: ShoppingListItem[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(slice.setStoreSelected(storeId));
    const skus = items.map(({ sku }) => sku);
    const gone = getState().shoppingList.notFoundInStoreItems.filter(
      ({ sku }) => !skus.includes(sku),
    );
    for (const item of gone) dispatch(slice.updateNotFoundInStoreItems({ item, found: null }));
    for (const item of items) {
      dispatch(slice.updateNotFoundInStoreItems({ item, found: item.found }));
    }
  };

export const closeShoppingList = (): AppThunk => (dispatch) => {
  dropRead(details);
  dispatch(slice.setStoreSelected(null));
  dispatch(slice.shoppingListDetailReset());
  dispatch(slice.clearNotFoundInStoreItems());
};

/** Each item as `toNext` answers it; sections that nothing is left of are gone. */
const mapItems = (
  sections: ShoppingListSections,
  toNext: (item: ShoppingListItem) => ShoppingListItem | undefined,
): ShoppingListSections =>
  Object.fromEntries(
    Object.entries(sections)
      .map(([section, items]) => [section, items.flatMap((item) => toNext(item) ?? [])] as const)
      .filter(([, items]) => items.length > 0),
  );

const findItem = (sections: ShoppingListSections, sku: ShoppingListItem['sku']) =>
  Object.values(sections)
    .flat()
    .find((item) => String(item.sku) === String(sku));

/** A mark is one for the store that she looks at, also when its turn comes after she has moved on. */
export const updateItemFromShoppingList =
  (
    shoppingListId: ShoppingListId,
    item: ShoppingListItem,
    { qty, found }: { qty?: number; found?: boolean | null },
  ): AppThunk<Promise<Outcome>> =>
  (dispatch, getState) => {
    const { sku } = item;
    const { storeSelected } = getState().shoppingList;
    const showChange = (): AppThunk => () => {
      const { shoppingListData, storeSelected: shownStore } = getState().shoppingList;
      let sections = shoppingListData;
      if (isOpen(shoppingListId)(getState())) {
        const isMarked = found !== undefined && shownStore === storeSelected;
        const changes = { ...(qty && { qty }), ...(isMarked && { found }) };
        sections = mapItems(sections, (each) =>
          each.sku === sku ? { ...each, ...changes } : each,
        );
        // She may have changed its number just before.
        const marked = findItem(sections, sku);
        if (isMarked && marked) {
          dispatch(slice.updateNotFoundInStoreItems({ item: marked, found }));
        }
        if (qty) dispatch(slice.updateNotFoundInStoreItemQty({ sku, qty }));
      }
      dispatch(slice.updateShoppingListSuccess(sections));
    };
    return dispatch(
      change({
        record: recordOf(shoppingListId),
        findSubject: findNameOf(shoppingListId),
        begin: slice.updateShoppingListLoading,
        send: () =>
          updateShoppingList(shoppingListId, sku, { qty, found, store_id: storeSelected }),
        done: showChange,
        fail: slice.updateShoppingListFailed,
        failure: 'Hubo un problema al actualizar la información. Vuelva a intentarlo mas tarde',
      }),
    );
  };

export const addItemToShoppingList = (
  shoppingListId: ShoppingListId,
  name: string,
  item: ShoppingListItemInput,
) => {
  /** How many pieces the list had before; nothing while nobody could tell. */
  let before: number | undefined;
  const count = async (state: RootState): Promise<number> => {
    const list = await getShoppingList(shoppingListId, selectUserCustomerId(state));
    return findItem(list?.items ?? {}, item.sku)?.qty ?? 0;
  };
  /** Answers whether it is there, and takes back what the network has added once more. */
  const settle = async (state: RootState): Promise<boolean> => {
    const qty = await count(state);
    if (before === undefined && qty > 0) throw new Error('It may have been in the list before');
    const wanted = (before ?? 0) + item.qty;
    if (qty > wanted) await updateShoppingList(shoppingListId, item.sku, { qty: wanted });
    return qty !== (before ?? 0);
  };
  return change({
    record: recordOf(shoppingListId),
    // Rows of other pages come without their names.
    findSubject: (state) =>
      selectChosenSize(state)?.sku === item.sku ? selectSelectedProduct(state)?.name : undefined,
    begin: slice.addItemToShoppingListLoading,
    send: async (state) => {
      before = await count(state).catch(() => undefined);
      await addItemShoppingList(shoppingListId, item);
      await settle(state).catch(() => {});
      return true;
    },
    lookUp: (state) => settle(state).then(wasMade),
    done: () => (dispatch, getState) => {
      const { storeSelected: storeId } = getState().shoppingList;
      void dispatch(showListAgain({ shoppingListId, storeId }));
      dispatch(readAgain(slice.addItemToShoppingListSuccess()));
    },
    success: `Este producto ha sido agregado a tu lista “${name}”`,
    fail: slice.addItemToShoppingListFailed,
    failure: NOT_ADDED,
  });
};

/** Saves the prepared items, one after another. Answers of each whether the list has it. */
export const addMultipleItemsToShoppingList =
  (shoppingListId: ShoppingListId, name: string): AppThunk<Promise<boolean[]>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const { itemsToSaveInList } = getState().shoppingList;
    dispatch(slice.addingMultipleItemsToList());
    // Taken at once, so that another batch can be prepared meanwhile.
    dispatch(slice.setMultipleItems([]));
    const areSaved: boolean[] = [];
    for (const item of itemsToSaveInList) {
      const { how } = await dispatch(addItemToShoppingList(shoppingListId, name, item));
      if (!isSameSession()) return [];
      areSaved.push(how === 'done');
    }
    // The last one's message has taken the place of what was said of those before.
    if (areSaved.includes(false) && areSaved.at(-1)) showToastError(NOT_ADDED);
    dispatch(
      areSaved.every(Boolean)
        ? slice.addingMultipleItemsToListSuccess()
        : slice.addingMultipleItemsToListFailed(),
    );
    return areSaved;
  };

/** It leaves the list on screen once the server has let it go; then the list is read anew. */
export const removeItemFromShoppingList = (
  shoppingListId: ShoppingListId,
  item: ShoppingListItem,
  storeId?: number | null,
) =>
  change({
    record: recordOf(shoppingListId),
    // The texts say "this product".
    findSubject: () => item.name,
    begin: slice.removeItemFromShoppingListLoading,
    send: () => made(removeItemShoppingList(shoppingListId, item.sku)),
    lookUp: async (state) => {
      const list = await getShoppingList(shoppingListId, selectUserCustomerId(state));
      const items = Object.values(list?.items ?? {}).flat();
      return wasMade(items.every(({ sku }) => sku !== item.sku));
    },
    done: () => (dispatch, getState) => {
      dispatch(slice.removeItemFromShoppingListSuccess());
      const { shoppingListData, shoppingLists } = getState().shoppingList;
      const isShown = isOpen(shoppingListId)(getState());
      // Tapped twice, it is counted once.
      if (isShown && !findItem(shoppingListData, item.sku)) return;
      const list = shoppingLists.find(({ id }) => id === shoppingListId);
      if (list) {
        const items_qty = list.items_qty - 1;
        dispatch(slice.updateShoppingListItemsQty({ shoppingListId, items_qty }));
      }
      if (!isShown) return;
      dispatch(slice.updateNotFoundInStoreItems({ item, found: null }));
      dispatch(
        slice.updateShoppingListSuccess(
          mapItems(shoppingListData, (each) => (each.sku === item.sku ? undefined : each)),
        ),
      );
      void dispatch(showListAgain({ shoppingListId, storeId }));
    },
    success: 'Este producto ha sido eliminado de tu lista',
    fail: slice.removeItemFromShoppingListFailed,
    failure:
      'Hubo un problema al eliminar un producto de tu lista de compras. Vuelva a intentarlo mas tarde',
  });

/** Answers what is in her bag now. The list takes note of it, and is read anew. */
export const addListItemsToBag =
  (
    shoppingListId: ShoppingListId,
    items: ShoppingListItem[],
  ): AppThunk<Promise<ShoppingListItem[]>> =>
  async (dispatch, getState) => {
    const added = await dispatch(addChosenItems(items.map(toCartItem)));
    const skus = added.map(({ sku }) => sku);
    const taken = items.filter(({ sku }) => skus.includes(String(sku)));
    // At once, or she could order them again while the list is told.
    for (const item of getState().shoppingList.notFoundInStoreItems) {
      if (!taken.some(({ sku }) => sku === item.sku)) continue;
      const noted = { ...item, added_to_cart: true };
      dispatch(slice.updateNotFoundInStoreItems({ item: noted, found: false }));
    }
    void dispatch(noteInList(shoppingListId, taken));
    return taken;
  };

const toCartItem = (item: ShoppingListItem): NewCartItem => ({
  sku: String(item.sku),
  qty: item.qty,
  productId: item.product_id,
  name: item.name,
  thumbnail: item.image,
  price: item.price,
  attributes: { color: item.color, sizeLabel: item.size_label },
});

const noteInList =
  (shoppingListId: ShoppingListId, items: ShoppingListItem[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storeSelected: store_id } = getState().shoppingList;
    const note = ({ sku, qty }: ShoppingListItem) =>
      change({
        record: recordOf(shoppingListId),
        send: () => updateShoppingList(shoppingListId, sku, { qty, store_id, added_to_cart: true }),
      });
    await Promise.all(items.map((item) => dispatch(note(item))));
    const { storeSelected: storeId } = getState().shoppingList;
    await dispatch(showListAgain({ shoppingListId, storeId }));
  };
