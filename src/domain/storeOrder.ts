import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import { getKilometres, type Position } from '@/utils/distance';
import type { NearbyStore } from './product';
import type { Store } from './store';

/** The online shop first, then the customer's own store, then the others by distance or name. */
export const sortStores = (
  byDistance: boolean,
  stores: NearbyStore[],
  favoriteStoreId?: number,
): NearbyStore[] => {
  const rank = ({ store_id }: NearbyStore) => {
    if (store_id === ECOMMMERCE_STORE_ID) return 0;
    return store_id === favoriteStoreId ? 1 : 2;
  };
  return [...stores].sort(
    (a, b) => rank(a) - rank(b) || (byDistance ? a.distance - b.distance : compareNames(a, b)),
  );
};

const compareNames = (a: NearbyStore, b: NearbyStore): number => {
  if (a.store_name === b.store_name) return 0;
  return a.store_name < b.store_name ? -1 : 1;
};

/** The nearest first, each with how far it is. */
export const sortByDistance = (stores: Store[], from: Position): Store[] =>
  stores
    .map((store) => ({
      ...store,
      distance: getKilometres(from, { latitude: store.lat, longitude: store.lng }),
    }))
    .sort((a, b) => a.distance - b.distance);

/** Brings the customer's own store to the front; the others keep their order. */
export const putFirst = <Item>(items: Item[], isFirst: (item: Item) => boolean): Item[] => [
  ...items.filter(isFirst),
  ...items.filter((item) => !isFirst(item)),
];
