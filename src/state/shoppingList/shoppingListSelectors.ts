import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

export const selectShoppingListState = createSelector(
  [
    ({ shoppingList }: RootState) => shoppingList.status,
    ({ shoppingList }: RootState) => shoppingList.creationStatus,
    ({ shoppingList }: RootState) => shoppingList.mergeStatus,
    ({ shoppingList }: RootState) => shoppingList.shoppingLists,
  ],
  (status, creationStatus, mergeStatus, shoppingLists) => ({
    status,
    creationStatus,
    mergeStatus,
    shoppingLists,
  }),
);

export const selectShoppingListDetail = createSelector(
  [
    ({ shoppingList }: RootState) => shoppingList.listDetail,
    ({ shoppingList }: RootState) => shoppingList.shoppingListData,
  ],
  (listDetail, shoppingListData) => ({ listDetail, shoppingListData }),
);

export const selectStoreSelected = ({ shoppingList }: RootState) => shoppingList.storeSelected;
export const selectVisitedStore = ({ shoppingList }: RootState) => shoppingList.visitedStore;
export const selectLastListId = ({ shoppingList }: RootState) => shoppingList.lastListId;
/** Whether a change of an item is on its way. */
export const selectUpdateShoppingListStatus = ({ shoppingList }: RootState) =>
  shoppingList.updateList === Status.LOADING;
export const selectNotFountInStoreItems = ({ shoppingList }: RootState) =>
  shoppingList.notFoundInStoreItems;
/** What the store didn't have and isn't in her bag yet. */
export const selectItemsToOrder = createSelector([selectNotFountInStoreItems], (items) =>
  items.filter(({ added_to_cart }) => !added_to_cart),
);
/** Whether items are waiting for a list. */
export const selectItemsToSaveInList = ({ shoppingList }: RootState) =>
  shoppingList.itemsToSaveInList.length > 0;
