import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  ShoppingList,
  ShoppingListId,
  ShoppingListItem,
  ShoppingListSections,
} from '@/domain/shoppingList';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type ShoppingListState, shoppingListInitialState } from './shoppingListInitialState';

const mark = statusMarker<ShoppingListState>();

const changeList = (
  { shoppingLists }: ShoppingListState,
  listId: ShoppingListId,
  changes: Partial<ShoppingList>,
) => {
  const list = shoppingLists.find(({ id }) => id === listId);
  if (list) Object.assign(list, changes);
};

const shoppingListSlice = createSlice({
  name: 'shoppingList',
  initialState: shoppingListInitialState,
  reducers: {
    shoppingListsLoading: mark('status', Status.LOADING),
    shoppingListsFailed: mark('status', Status.FAILED),
    shoppingListsSuccess: (state, { payload }: PayloadAction<ShoppingList[]>) => {
      state.status = Status.SUCCESS;
      state.shoppingLists = payload;
    },
    creatingShoppingList: mark('creationStatus', Status.LOADING),
    creatingShoppingListSuccess: mark('creationStatus', Status.SUCCESS),
    creatingShoppingListFailure: mark('creationStatus', Status.FAILED),
    mergingShoppingLists: mark('mergeStatus', Status.LOADING),
    mergingShoppingListsSuccess: mark('mergeStatus', Status.SUCCESS),
    mergingShoppingListsFailure: mark('mergeStatus', Status.FAILED),
    removeShoppingList: (state, { payload }: PayloadAction<ShoppingListId>) => {
      state.shoppingLists = state.shoppingLists.filter(({ id }) => id !== payload);
    },

    addItemToShoppingListLoading: mark('addItemStatus', Status.LOADING),
    addItemToShoppingListSuccess: mark('addItemStatus', Status.SUCCESS),
    addItemToShoppingListFailed: mark('addItemStatus', Status.FAILED),
    removeItemFromShoppingListLoading: mark('removeItemStatus', Status.LOADING),
    removeItemFromShoppingListSuccess: mark('removeItemStatus', Status.SUCCESS),
    removeItemFromShoppingListFailed: mark('removeItemStatus', Status.FAILED),
    addingMultipleItemsToList: mark('addMultipleItemStatus', Status.LOADING),
    addingMultipleItemsToListSuccess: mark('addMultipleItemStatus', Status.SUCCESS),
    addingMultipleItemsToListFailed: mark('addMultipleItemStatus', Status.FAILED),
    setMultipleItems: (state, { payload }: PayloadAction<{ sku: string; quantity: number }[]>) => {
      state.itemsToSaveInList = payload.map(({ sku, quantity }) => ({ sku, qty: quantity }));
    },

    shoppingListDetailLoading: mark('listDetail', Status.LOADING),
    shoppingListDetailFailed: mark('listDetail', Status.FAILED),
    shoppingListDetailSuccess: (state, { payload }: PayloadAction<ShoppingListSections>) => {
      state.listDetail = Status.SUCCESS;
      state.shoppingListData = payload;
    },
    shoppingListDetailReset: (state) => {
      state.listDetail = Status.IDLE;
      state.shoppingListData = {};
    },
    updateShoppingListLoading: mark('updateList', Status.LOADING),
    updateShoppingListFailed: mark('updateList', Status.FAILED),
    updateShoppingListSuccess: (state, { payload }: PayloadAction<ShoppingListSections>) => {
      state.updateList = Status.SUCCESS;
      state.shoppingListData = payload;
    },

    setStoreSelected: (state, { payload }: PayloadAction<number | null>) => {
      state.storeSelected = payload;
    },
    setStoreToShoppingList: (
      state,
      { payload }: PayloadAction<{ shoppingListId: ShoppingListId; storeId: number }>,
    ) => {
      changeList(state, payload.shoppingListId, { store_id: payload.storeId });
      state.storeSelected = payload.storeId;
    },
    updateShoppingListItemsQty: (
      state,
      { payload }: PayloadAction<{ shoppingListId: ShoppingListId; items_qty: number }>,
    ) => changeList(state, payload.shoppingListId, { items_qty: payload.items_qty }),

    updateNotFoundInStoreItems: (
      state,
      {
        payload: { item, found },
      }: PayloadAction<{ item: ShoppingListItem; found: boolean | null }>,
    ) => {
      const items = state.notFoundInStoreItems;
      const place = items.findIndex(({ sku }) => sku === item.sku);
      if (found === false) items[place < 0 ? items.length : place] = item;
      else if (place >= 0) items.splice(place, 1);
    },
    updateNotFoundInStoreItemQty: (
      state,
      { payload }: PayloadAction<Pick<ShoppingListItem, 'sku' | 'qty'>>,
    ) => {
      const item = state.notFoundInStoreItems.find(({ sku }) => sku === payload.sku);
      if (item) item.qty = payload.qty;
    },
    clearNotFoundInStoreItems: (state) => {
      state.notFoundInStoreItems = [];
    },
    usedList: (state, { payload }: PayloadAction<ShoppingListId>) => {
      state.lastListId = payload;
    },
    shoppingListClear: ({ lastListId }) => ({ ...shoppingListInitialState, lastListId }),
  },
});

export const {
  shoppingListsLoading,
  shoppingListsFailed,
  shoppingListsSuccess,
  creatingShoppingList,
  creatingShoppingListSuccess,
  creatingShoppingListFailure,
  mergingShoppingLists,
  mergingShoppingListsSuccess,
  mergingShoppingListsFailure,
  removeShoppingList,
  addItemToShoppingListLoading,
  addItemToShoppingListSuccess,
  addItemToShoppingListFailed,
  removeItemFromShoppingListLoading,
  removeItemFromShoppingListSuccess,
  removeItemFromShoppingListFailed,
  addingMultipleItemsToList,
  addingMultipleItemsToListSuccess,
  addingMultipleItemsToListFailed,
  setMultipleItems,
  shoppingListDetailLoading,
  shoppingListDetailFailed,
  shoppingListDetailSuccess,
  shoppingListDetailReset,
  updateShoppingListLoading,
  updateShoppingListFailed,
  updateShoppingListSuccess,
  setStoreSelected,
  setStoreToShoppingList,
  updateShoppingListItemsQty,
  updateNotFoundInStoreItems,
  updateNotFoundInStoreItemQty,
  clearNotFoundInStoreItems,
  usedList,
  shoppingListClear,
} = shoppingListSlice.actions;
export const shoppingListReducer = shoppingListSlice.reducer;
