import { createSelector } from '@reduxjs/toolkit';
import { getStoresState } from '@/state/productLocations/productLocationsSelectors';
import type { RootState } from '@/state/store';
import { selectUserSelStore } from './userSelectors';

/** The chosen store and its place in the list of stores; -1 while the list doesn't have it. */
export const selectSelectedStoreData = createSelector(
  [selectUserSelStore, (state: RootState) => getStoresState(state).stores],
  (selectedStore, stores) => {
    if (selectedStore === undefined) return { storeIndex: undefined, storeData: undefined };
    const storeIndex = stores.findIndex(({ id }) => id === selectedStore);
    return { storeIndex, storeData: stores[storeIndex] };
  },
);

/** The name of her store; empty while none is chosen or known. */
export const selectUserFavoriteStore = (state: RootState): string =>
  selectSelectedStoreData(state).storeData?.name ?? '';
