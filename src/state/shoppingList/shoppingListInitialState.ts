import type {
  ShoppingList,
  ShoppingListId,
  ShoppingListItem,
  ShoppingListItemInput,
  ShoppingListSections,
} from '@/domain/shoppingList';
import { Status } from '@/utils/status';

export interface ShoppingListState {
  shoppingLists: ShoppingList[];
  status: Status;
  creationStatus: Status;
  mergeStatus: Status;
  /** How far the open list is loaded. */
  listDetail: Status;
  shoppingListData: ShoppingListSections;
  updateList: Status;
  /** The store in which the open list is looked at. */
  storeSelected: number | null;
  addItemStatus: Status;
  removeItemStatus: Status;
  addMultipleItemStatus: Status;
  /** Marked so in the open list; they can be ordered for delivery. */
  notFoundInStoreItems: ShoppingListItem[];
  /** Prepared, and waiting for the list that they are to be saved in. */
  itemsToSaveInList: ShoppingListItemInput[];
  /** The one that she has made or saved something in last. */
  lastListId: ShoppingListId | null;
}

export const shoppingListInitialState: ShoppingListState = {
  shoppingLists: [],
  status: Status.IDLE,
  creationStatus: Status.IDLE,
  mergeStatus: Status.IDLE,
  listDetail: Status.IDLE,
  shoppingListData: {},
  updateList: Status.IDLE,
  storeSelected: null,
  addItemStatus: Status.IDLE,
  removeItemStatus: Status.IDLE,
  addMultipleItemStatus: Status.IDLE,
  notFoundInStoreItems: [],
  itemsToSaveInList: [],
  lastListId: null,
};
