import type { MissingLine } from './availability';
import type { CartLine } from './cart';
import type { NearbyStoresInventory } from './product';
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
  /** The lines that it lacks, or has too few pieces of. */
  unavailableProds: MissingLine[];
  allAvailable: boolean;
  allUnavailable: boolean;
}

type FoundStore = CartPickupStore & { distance: number };

/** A line of the bag with its stock around the customer; null where nobody ever had it. */
export interface LineStock {
  line: CartLine;
  inventory: NearbyStoresInventory | null;
}

/** As far as she would go for an order, in kilometres. */
const WITHIN_REACH = 50;
export const isWithinReach = ({ distance }: Pick<CartPickupStore, 'distance'>): boolean =>
  distance !== undefined && distance <= WITHIN_REACH;

/**
 * First the stores that have the whole bag, then those that have some of it, then those that have
 * nothing; in each group the nearest first. Where she is known to be, one that is out of her reach isn't
 * put before a near one for having all.
 */
export const findPickupStores = (
  stock: LineStock[],
  stores: Store[],
  isPositionKnown = false,
): FoundStore[] => {
  const rankOf = (store: FoundStore) => {
    if (store.allUnavailable) return 2;
    return store.allAvailable && (!isPositionKnown || isWithinReach(store)) ? 0 : 1;
  };
  return stores
    .flatMap((store) => judgeStore(store, stock) ?? [])
    .sort((a, b) => rankOf(a) - rankOf(b) || a.distance - b.distance);
};

/**
 * Where none that has any of the bag is near, or nobody knows where she is, her own one comes first if it
 * has any: she may buy for her family at home.
 */
export const putOwnStoreFirst = (
  stores: CartPickupStore[],
  isPositionKnown: boolean,
  ownStoreId?: number,
): CartPickupStore[] => {
  if (isPositionKnown && stores[0] && isWithinReach(stores[0])) return stores;
  return putFirst(
    // How far they are from elsewhere means nothing to her.
    isPositionKnown ? stores : stores.map(({ distance: _, ...store }) => store),
    ({ store_id, allUnavailable }) => !allUnavailable && Number(store_id) === ownStoreId,
  );
};

/** Nothing for a store that has no line and of which some lines say nothing. */
const judgeStore = (store: Store, stock: LineStock[]): FoundStore | undefined => {
  const judged = stock.map(({ line, inventory }) => {
    const row = inventory?.store_inventories.find(
      ({ store_id }) => Number(store_id) === Number(store.id),
    );
    return { line, row, left: row?.is_available ? row.quantity : 0 };
  });
  const unavailableProds = judged
    .filter(({ line: { qty = 1 }, left }) => left < qty)
    .map(({ line, left }) => ({ ...line, left }));
  const allUnavailable = judged.every(({ left }) => left === 0);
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
