import type {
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
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latest, latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { SHOPPING_LIST } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  addItemToShoppingListFailed,
  addItemToShoppingListLoading,
  addItemToShoppingListSuccess,
  addingMultipleItemsToList,
  addingMultipleItemsToListFailed,
  addingMultipleItemsToListSuccess,
  creatingShoppingList,
  creatingShoppingListFailure,
  creatingShoppingListSuccess,
  mergingShoppingLists,
  mergingShoppingListsFailure,
  mergingShoppingListsSuccess,
  removeItemFromShoppingListFailed,
  removeItemFromShoppingListLoading,
  removeItemFromShoppingListSuccess,
  removeShoppingList,
  setMultipleItems,
  setStoreSelected,
  shoppingListDetailFailed,
  shoppingListDetailLoading,
  shoppingListDetailSuccess,
  shoppingListsFailed,
  shoppingListsLoading,
  shoppingListsSuccess,
  updateNotFoundInStoreItemQty,
  updateNotFoundInStoreItems,
  updateShoppingListFailed,
  updateShoppingListLoading,
  updateShoppingListSuccess,
} from './shoppingListSlice';

const NOT_LOADED = 'Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde';

const lists = latestOfCustomer();
const details = latest();
/** The list that was opened last. */
let shownList: ShoppingListId | undefined;

/**
 * Asks for a change and tells whether it was made. Once the customer has left, its outcome concerns
 * nobody.
 */
const attempt = async (
  request: Promise<void>,
  onSaved: () => void,
  onFailed: (error: unknown) => void,
): Promise<boolean> => {
  const isSameSession = watchSession();
  try {
    await request;
  } catch (error) {
    if (isSameSession()) onFailed(error);
    return false;
  }
  if (isSameSession()) onSaved();
  return true;
};

export const fetchShoppingLists = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isAwaited = lists.begin();
  dispatch(shoppingListsLoading());
  try {
    const { shopping_lists } = await getShoppingLists();
    if (isAwaited()) dispatch(shoppingListsSuccess(shopping_lists));
  } catch {
    if (!isAwaited()) return;
    showToastError(NOT_LOADED);
    dispatch(shoppingListsFailed());
  }
};

export const addShoppingList =
  (name: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    dispatch(creatingShoppingList());
    return attempt(
      createShoppingList({ customer_id: selectUserCustomerId(getState()), name }),
      () => {
        void dispatch(fetchShoppingLists());
        dispatch(creatingShoppingListSuccess());
      },
      () => {
        dispatch(creatingShoppingListFailure());
        showToastError(`Hubo un problema al crear la lista ${name}. Vuelva a intentarlo mas tarde`);
      },
    );
  };

export const deleteShoppingList =
  (shoppingListId: ShoppingListId): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    attempt(
      deleteShoppingLists(shoppingListId),
      () => {
        showToastSuccess('¡Lista eliminada con éxito!');
        dispatch(removeShoppingList(shoppingListId));
      },
      (error) => {
        showToastError(
          'Ocurrió un error al intentar borrar la lista seleccionada.\nPor favor, vuelva a intentarlo en unos instantes.',
        );
        logWarning({
          message: `Error deleting shopping list: ${error}`,
          status: error instanceof RefusedRequest ? error.status : undefined,
          shoppingListId,
          step: SHOPPING_LIST.DELETE_SHOPPING_LIST,
        });
      },
    );

/** Makes one list of several. */
export const combineShoppingList =
  (ids: ShoppingListId[], name: string): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    dispatch(mergingShoppingLists());
    return attempt(
      mergeShoppingLists({ ids, name }),
      () => {
        void dispatch(fetchShoppingLists());
        dispatch(mergingShoppingListsSuccess());
      },
      () => {
        dispatch(mergingShoppingListsFailure());
        showToastError('Hubo un problema al mezclar las listas. Vuelva a intentarlo mas tarde');
      },
    );
  };

/** Opens a list; with a store, as it is to be walked through there. */
export const fetchShoppingList =
  ({
    shoppingListId,
    storeId,
  }: {
    shoppingListId: ShoppingListId;
    storeId?: number | null;
  }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = details.begin();
    shownList = shoppingListId;
    // Whoever closes the list takes it out of the state, also one that is still on its way.
    const isAwaited = () => isLatest() && getState().shoppingList.listDetail === Status.LOADING;
    dispatch(shoppingListDetailLoading());
    try {
      const customerId = selectUserCustomerId(getState());
      const list = await getShoppingList(shoppingListId, customerId, storeId);
      if (!isAwaited()) return;
      const sections = list?.items ?? {};
      dispatch(shoppingListDetailSuccess(sections));
      if (!list || !storeId) return;
      dispatch(setStoreSelected(storeId));
      for (const item of Object.values(sections).flat()) {
        dispatch(updateNotFoundInStoreItems({ item, found: item.found }));
      }
    } catch {
      if (!isAwaited()) return;
      dispatch(shoppingListDetailFailed());
      showToastError(NOT_LOADED);
    }
  };

/** The sections with one item changed; nothing when none of them has it. */
const changeItem = (
  sections: ShoppingListSections,
  sku: ShoppingListItem['sku'],
  changes: Partial<ShoppingListItem>,
): ShoppingListSections | undefined => {
  const isListed = Object.values(sections).some((items) => items.some((item) => item.sku === sku));
  if (!isListed) return undefined;
  const changed = Object.entries(sections).map(([section, items]) => [
    section,
    items.map((item) => (item.sku === sku ? { ...item, ...changes } : item)),
  ]);
  return Object.fromEntries(changed);
};

export const updateItemFromShoppingList =
  (
    shoppingListId: ShoppingListId,
    item: ShoppingListItem,
    changes: { qty?: number; found?: boolean | null },
  ): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { sku } = item;
    const { found, qty } = changes;
    dispatch(updateShoppingListLoading());
    return attempt(
      updateShoppingList(shoppingListId, sku, {
        ...changes,
        store_id: getState().shoppingList.storeSelected,
      }),
      () => {
        const { shoppingListData } = getState().shoppingList;
        const changed = changeItem(shoppingListData, sku, changes);
        if (changed && found !== undefined) dispatch(updateNotFoundInStoreItems({ item, found }));
        if (qty) dispatch(updateNotFoundInStoreItemQty({ sku, qty }));
        dispatch(updateShoppingListSuccess(changed ?? shoppingListData));
      },
      () => {
        dispatch(updateShoppingListFailed());
        showToastError(
          'Hubo un problema al actualizar la información. Vuelva a intentarlo mas tarde',
        );
      },
    );
  };

export const addItemToShoppingList =
  (
    shoppingListId: ShoppingListId,
    name: string,
    item: ShoppingListItemInput,
  ): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    dispatch(addItemToShoppingListLoading());
    return attempt(
      addItemShoppingList(shoppingListId, item),
      () => {
        showToastSuccess(`Este producto ha sido agregado a tu lista “${name}”`);
        void dispatch(fetchShoppingLists());
        dispatch(addItemToShoppingListSuccess());
      },
      () => {
        dispatch(addItemToShoppingListFailed());
        showToastError(
          'Hubo un problema al agregar un producto a la lista de compras. Vuelva a intentarlo mas tarde',
        );
      },
    );
  };

/** Saves the prepared items, one after another. */
export const addMultipleItemsToShoppingList =
  (shoppingListId: ShoppingListId, name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const { itemsToSaveInList } = getState().shoppingList;
    dispatch(addingMultipleItemsToList());
    // Taken at once, so that another batch can be prepared meanwhile.
    dispatch(setMultipleItems([]));
    let areAllSaved = true;
    for (const item of itemsToSaveInList) {
      const isSaved = await dispatch(addItemToShoppingList(shoppingListId, name, item));
      if (!isSameSession()) return;
      areAllSaved &&= isSaved;
    }
    dispatch(areAllSaved ? addingMultipleItemsToListSuccess() : addingMultipleItemsToListFailed());
  };

export const removeItemFromShoppingList =
  (
    shoppingListId: ShoppingListId,
    item: ShoppingListItem,
    storeId?: number | null,
  ): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const isOpen = () =>
      shownList === shoppingListId && getState().shoppingList.listDetail !== Status.IDLE;
    dispatch(removeItemFromShoppingListLoading());
    return attempt(
      removeItemShoppingList(shoppingListId, item.sku),
      () => {
        dispatch(updateNotFoundInStoreItems({ item, found: null }));
        showToastSuccess('Este producto ha sido eliminado de tu lista');
        if (isOpen()) void dispatch(fetchShoppingList({ shoppingListId, storeId }));
        dispatch(removeItemFromShoppingListSuccess());
      },
      () => {
        dispatch(removeItemFromShoppingListFailed());
        showToastError(
          'Hubo un problema al eliminar un producto de tu lista de compras. Vuelva a intentarlo mas tarde',
        );
      },
    );
  };
