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
/**
 * What the store didn't have. What she has put into her bag from here is offered again once it is out of
 * it; what is there by another way may be somebody else's, so that she is only told.
 */
export const selectItemsToOrder = createSelector(
  [selectNotFountInStoreItems, (state: RootState) => selectCart(state).items],
  (items, lines) =>
    items.flatMap((item) => {
      if (lines.every(({ sku }) => sku !== String(item.sku))) return item;
      return item.added_to_cart ? [] : { ...item, added_to_cart: true };
    }),
);
/** Whether something is on its way into a list. */
export const selectIsSavingToList = ({ shoppingList }: RootState) =>
  [shoppingList.addItemStatus, shoppingList.addMultipleItemStatus].includes(Status.LOADING);
/** Whether items are waiting for a list. */
export const selectItemsToSaveInList = ({ shoppingList }: RootState) =>
  shoppingList.itemsToSaveInList.length > 0;
