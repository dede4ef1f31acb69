import type { CartLine } from './cart';
import type { NearbyStore, NearbyStoresInventory } from './product';
import type { Store } from './store';
import { putFirst } from './storeOrder';

/** A store in which the bag, or a part of it, can be collected. */
export interface CartPickupStore extends Omit<Store, 'id' | 'name' | 'number'> {
  store_id: string;
  store_name: string;
  external_number?: string;
  /** Where the customer's position is known. */
  distance?: number;
  /** How many lines it lacks, where it has some of them. */
  products?: number;
  /** The lines that it lacks. */
  unavailableProds: CartLine[];
  allAvailable: boolean;
  allUnavailable: boolean;
}

type FoundStore = CartPickupStore & { distance: number };

/** A line of the bag with its stock around the customer; null where nobody ever had it. */
export interface LineStock {
  line: CartLine;
  inventory: NearbyStoresInventory | null;
}

/**
 * First the stores that have the whole bag, then those that have some lines, then those that have
 * none; in each group the nearest first.
 */
export const findPickupStores = (stock: LineStock[], stores: Store[]): FoundStore[] =>
  stores
    .flatMap((store) => judgeStore(store, stock) ?? [])
    .sort((a, b) => rankOf(a) - rankOf(b) || a.distance - b.distance);

/**
 * The same while nobody knows where she is: how far they are from elsewhere means nothing to her. Her own
 * store comes first if it has the whole bag.
 */
export const withoutDistances = (stores: CartPickupStore[], ownStoreId?: number) =>
  putFirst(
    stores.map(({ distance: _, ...store }): CartPickupStore => store),
    ({ store_id, allAvailable }) => allAvailable && Number(store_id) === ownStoreId,
  );

const rankOf = ({ allAvailable, allUnavailable }: CartPickupStore) =>
  allAvailable ? 0 : allUnavailable ? 2 : 1;

/** Nothing for a store that has no line and of which some lines say nothing. */
const judgeStore = (store: Store, stock: LineStock[]): FoundStore | undefined => {
  const judged = stock.map(({ line, inventory }) => {
    const row = inventory?.store_inventories.find(
      ({ store_id }) => Number(store_id) === Number(store.id),
    );
    return { line, row, isHeld: row !== undefined && suffices(row, line) };
  });
  const unavailableProds = judged.filter(({ isHeld }) => !isHeld).map(({ line }) => line);
  const allUnavailable = unavailableProds.length === stock.length;
  const { row } = judged.find(({ row }) => row) ?? {};
  if (!row || (allUnavailable && judged.some(({ row }) => !row))) return undefined;

  const { id, name, number, ...place } = store;
  const allAvailable = unavailableProds.length === 0;
  return {
    ...place,
    store_id: String(id),
    store_name: row.store_name,
    external_number: number,
    distance: row.distance,
    ...(!allAvailable && !allUnavailable && { products: unavailableProds.length }),
    unavailableProds,
    allAvailable,
    allUnavailable,
  };
};

const suffices = ({ is_available, quantity }: NearbyStore, { qty = 1 }: CartLine) =>
  is_available && quantity >= qty;
