import type { NearbyStore, NearbyStoresInventory, SizeAvailability } from '@/domain/product';
import type { Store } from '@/domain/store';
import { putFirst } from '@/domain/storeOrder';
import { getArrivalDate, getNearbyStores } from '@/services/productService';
import { findProducts } from '@/services/storesService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { beginForProduct } from './beginForProduct';
import {
  nearbyStoresFailed,
  nearbyStoresInProgress,
  nearbyStoresSuccess,
  updateArrivalDates,
  updateArrivalDatesResponse,
  updateNearbyStores,
  updateOtherStores,
  updateProductLocation,
} from './productSlice';

const stockRequests = latest();
const arrivalRequests = latest();
const locationRequests = latest();

/** The stock of every size in the stores around a position; at 0, 0 while it isn't known. */
export const fetchNearbyStores =
  (
    artID: string,
    latitude: number,
    longitude: number,
    size: string | number,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = beginForProduct(stockRequests, getState);
    dispatch(nearbyStoresInProgress());
    try {
      const sizes = getState().product.selectedProductSizes?.availabilities ?? [];
      const codes = [String(size), ...sizes.map((each) => each.size)];
      const wanted = new Set(codes.filter((code) => code && code !== '0'));
      const answers = new Map(
        await Promise.all(
          [...wanted].map(
            async (each): Promise<[string, NearbyStoresInventory | null]> => [
              each,
              await getNearbyStores({ artID, latitude, longitude, size: each }),
            ],
          ),
        ),
      );
      if (!isAwaited()) return;

      const { productLocations, user } = getState();
      const storesWith = (each: string) => {
        const stores = answers.get(each)?.store_inventories;
        return stores
          ? sortRows(stores, user.selectedStore)
          : productLocations.getStores.stores.map(toEmptyRow);
      };
      dispatch(
        updateOtherStores(
          Object.fromEntries(sizes.map((each) => [each.size_label, storesWith(each.size)])),
        ),
      );
      const label = sizes.find((each) => each.size === String(size))?.size_label ?? String(size);
      dispatch(
        updateNearbyStores({
          ...(answers.get(String(size)) ?? { sku: artID, size_label: label }),
          store_inventories: storesWith(String(size)),
        }),
      );
      dispatch(nearbyStoresSuccess());
    } catch {
      if (!isAwaited()) return;
      dispatch(nearbyStoresFailed());
      showToastError();
    }
  };

/** By name from Z to A, and the customer's own store before them. */
const sortRows = (rows: NearbyStore[], ownStore?: number): NearbyStore[] =>
  putFirst(
    [...rows].sort(
      (a, b) => Number(a.store_name < b.store_name) - Number(a.store_name > b.store_name),
    ),
    ({ store_id }) => store_id === ownStore,
  );

const toEmptyRow = ({ id, name }: Store): NearbyStore => ({
  store_id: id,
  store_name: name,
  quantity: 0,
  distance: 0,
  is_available: false,
});

/** When the stores that are listed get each size. */
export const fetchArrivalDate =
  (productId: string, sizes: SizeAvailability[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = beginForProduct(arrivalRequests, getState);
    const stores = getState().product.nearbyStores.store_inventories;
    try {
      const arrivals = await getArrivalDate(productId);
      if (!isAwaited()) return;
      const datesOf = ({ size }: SizeAvailability) =>
        stores.flatMap(
          ({ store_id }) =>
            arrivals.find((arrival) => arrival.store_id === store_id && arrival.size === size)
              ?.arrival_date ?? [],
        );
      dispatch(
        updateArrivalDates(
          Object.fromEntries(sizes.map((size) => [size.size_label, datesOf(size)])),
        ),
      );
      dispatch(updateArrivalDatesResponse(arrivals));
    } catch {
      // The page does without the dates.
    }
  };

/** Where the product stands in the customer's own store; nothing is asked before both are known. */
export const getStoreLocation =
  (storeId: number | undefined, products: { product_id: number }[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!storeId || !products.some(({ product_id }) => product_id)) return;
    const isAwaited = beginForProduct(locationRequests, getState);
    try {
      const found = await findProducts(storeId, products);
      if (found.length > 0 && isAwaited()) dispatch(updateProductLocation(found));
    } catch {
      if (isAwaited()) showToastError();
    }
  };
