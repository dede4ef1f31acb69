import type { NearbyStore, NearbyStoresInventory, SizeAvailability } from '@/domain/product';
import type { Store } from '@/domain/store';
import { putFirst } from '@/domain/storeOrder';
import { getArrivalDate, getNearbyStores } from '@/services/productService';
import { findProducts } from '@/services/storesService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { UNEXPLAINED_FAILURE } from '@/utils/toast';
import { forProduct } from './forProduct';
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

const stockRequests = forProduct();
const arrivalRequests = forProduct();
const locationRequests = forProduct();

/**
 * The stock of every size in the stores around a position; at 0, 0 while it isn't known. A product
 * without sizes asks nobody: all stores are listed without stock.
 */
export const fetchNearbyStores =
  (
    artID: string,
    latitude: number,
    longitude: number,
    size: string | number,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    dispatch(
      load(stockRequests(getState), {
        begin: nearbyStoresInProgress,
        read: ({ product }) => {
          const sizes = product.selectedProductSizes?.availabilities ?? [];
          const codes = [String(size), ...sizes.map((each) => each.size)];
          const wanted = new Set(codes.filter((code) => code && code !== '0'));
          return Promise.all(
            [...wanted].map(
              async (each): Promise<[string, NearbyStoresInventory | null]> => [
                each,
                await getNearbyStores({ artID, latitude, longitude, size: each }),
              ],
            ),
          );
        },
        done: (answers) => showStock(artID, String(size), new Map(answers)),
        fail: nearbyStoresFailed,
        failure: UNEXPLAINED_FAILURE,
      }),
    );

const showStock =
  (artID: string, size: string, answers: Map<string, NearbyStoresInventory | null>): AppThunk =>
  (dispatch, getState) => {
    const { product, productLocations, user } = getState();
    const sizes = product.selectedProductSizes?.availabilities ?? [];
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
    const label = sizes.find((each) => each.size === size)?.size_label ?? size;
    dispatch(
      updateNearbyStores({
        ...(answers.get(size) ?? { sku: artID, size_label: label }),
        store_inventories: storesWith(size),
      }),
    );
    dispatch(nearbyStoresSuccess());
    void dispatch(fetchArrivalDate(artID, sizes));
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

/** When the stores that are listed get each size. The page does without, if nobody can say. */
const fetchArrivalDate =
  (productId: string, sizes: SizeAvailability[]): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const stores = getState().product.nearbyStores.store_inventories;
    return dispatch(
      load(arrivalRequests(getState), {
        read: () => getArrivalDate(productId),
        done: (arrivals) => () => {
          const datesOf = ({ size }: SizeAvailability) =>
            stores.flatMap(
              ({ store_id }) =>
                arrivals.find((arrival) => arrival.store_id === store_id && arrival.size === size)
                  ?.arrival_date ?? [],
            );
          const dates = sizes.map((size) => [size.size_label, datesOf(size)]);
          dispatch(updateArrivalDates(Object.fromEntries(dates)));
          dispatch(updateArrivalDatesResponse(arrivals));
        },
      }),
    );
  };

/** Where the product stands in the customer's own store; nothing is asked before both are known. */
export const getStoreLocation =
  (storeId: number | undefined, products: { product_id: number }[]): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (!storeId || !products.some(({ product_id }) => product_id)) return;
    await dispatch(
      load(locationRequests(getState), {
        read: () => findProducts(storeId, products),
        done: (found) => (found.length > 0 ? updateProductLocation(found) : undefined),
        failure: UNEXPLAINED_FAILURE,
      }),
    );
  };
