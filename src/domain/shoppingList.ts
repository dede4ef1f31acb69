import { multiply, sum } from './prices';

export type ShoppingListId = number | string;

export interface ShoppingList {
  id: ShoppingListId;
  name: string;
  items_qty: number;
  /** The store last chosen for the list. */
  store_id?: number | null;
}

/** One size of a product in an open list, as the chosen store has it. */
export interface ShoppingListItem {
  sku: string | number;
  product_id: string;
  name: string;
  image: string;
  color: string;
  size_label: string;
  qty: number;
  price: number;
  /** Null while nobody has looked for it there. */
  found: boolean | null;
  /** The store has the product. */
  available: boolean;
  /** The store has all that was asked for: false warns of missing sizes. */
  available_other_size: boolean;
  location?: string;
  tramo?: string;
  level?: string;
  added_to_cart: boolean;
}

/** The section of what has no place in the store. */
export const NO_SECTION = '|N/A|';

/** The items by their section in the store. */
export type ShoppingListSections = Record<string, ShoppingListItem[]>;

export interface ShoppingListItemInput {
  sku: string;
  qty: number;
}

export interface ShoppingListItemChanges {
  qty?: number;
  found?: boolean | null;
  store_id?: number | null;
  added_to_cart?: true;
}

/** What they cost together. */
export const getItemsTotal = (items: ShoppingListItem[]): number =>
  sum(items.map(({ price, qty }) => multiply(price, qty)));

/** The texts about what a store lacks stand above it, and seem to go for all that follows. */
export const putMissingLast = (items: ShoppingListItem[]): ShoppingListItem[] =>
  [...items].sort((one, other) => countLacks(one) - countLacks(other));

const countLacks = ({ available, available_other_size }: ShoppingListItem): number =>
  available ? Number(!available_other_size) : 2;
