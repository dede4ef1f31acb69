import { createSelector } from '@reduxjs/toolkit';
import { selectCart } from '@/state/cart/cartSelectors';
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
export const selectLastListId = ({ shoppingList }: RootState) => shoppingList.lastListId;
/** Whether a change of an item is on its way. */
export const selectUpdateShoppingListStatus = ({ shoppingList }: RootState) =>
  shoppingList.updateList === Status.LOADING;
export const selectNotFountInStoreItems = ({ shoppingList }: RootState) =>
  shoppingList.notFoundInStoreItems;
/** What the store didn't have and isn't in her bag. She may have taken out again what she had added. */
export const selectItemsToOrder = createSelector(
  [selectNotFountInStoreItems, (state: RootState) => selectCart(state).items],
  (items, lines) =>
    items.filter(
      (item) => !item.added_to_cart || lines.every(({ sku }) => sku !== String(item.sku)),
    ),
);
/** Whether something is on its way into a list. */
export const selectIsSavingToList = ({ shoppingList }: RootState) =>
  [shoppingList.addItemStatus, shoppingList.addMultipleItemStatus].includes(Status.LOADING);
/** Whether items are waiting for a list. */
export const selectItemsToSaveInList = ({ shoppingList }: RootState) =>
  shoppingList.itemsToSaveInList.length > 0;
