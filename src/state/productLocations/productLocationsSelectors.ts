import { createSelector } from '@reduxjs/toolkit';
import { sortByDistance } from '@/domain/storeOrder';
import type { RootState } from '@/state/store';

export const getStoresState = ({ productLocations }: RootState) => productLocations.getStores;
/**
 * To choose from: the nearest first, wherever the app has learned of her position. A list that waits for it
 * each time would change under her finger.
 */
export const selectStoresToChoose = createSelector(
  [
    (state: RootState) => getStoresState(state).stores,
    ({ user }: RootState) => user.userGeolocationCoords,
  ],
  (stores, position) =>
    position
      ? sortByDistance(stores, { latitude: position.lat, longitude: position.long })
      : stores,
);
export const getProductsInfo = ({ productLocations }: RootState) => productLocations.getProductInfo;
export const getProductSizes = ({ productLocations }: RootState) =>
  productLocations.getProductSizes;
