import { isAvailable } from '@/domain/availability';
import type { ProductLocationRow } from '@/domain/product';
import type { Store } from '@/domain/store';
import { putFirst } from '@/domain/storeOrder';
import { findProducts, getStoreInventoryForProduct, getStores } from '@/services/storesService';
import type { AppThunk } from '@/state/store';
import { getKilometres, type Position } from '@/utils/distance';
import { latest } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import type { ProductLocation, StoreSize } from './productLocationsInitialState';
import {
  getProductInfoFailed,
  getProductInfoLoading,
  getProductInfoSuccess,
  getProductSizesFailed,
  getProductSizesLoading,
  getProductSizesSuccess,
  getStoresFailed,
  getStoresInProgress,
  getStoresSuccess,
} from './productLocationsSlice';

const storeRequests = latest();
const lookUps = latest();

const NONE_FOUND = 'No se encontró ninguno de los productos buscado';

/** All stores: the customer's own first, then the nearest or, without a position, by name. */
export const fetchStores =
  (location: Position & { loaded: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = storeRequests.begin();
    dispatch(getStoresInProgress());
    try {
      const stores = await getStores(true);
      if (!isLatest()) return;
      const sorted = location.loaded ? sortByDistance(stores, location) : sortByName(stores);
      const { selectedStore } = getState().user;
      dispatch(getStoresSuccess(putFirst(sorted, ({ id }) => id === selectedStore)));
    } catch {
      if (isLatest()) dispatch(getStoresFailed());
    }
  };

const sortByDistance = (stores: Store[], from: Position): Store[] =>
  stores
    .map((store) => ({
      ...store,
      distance: getKilometres(from, { latitude: store.lat, longitude: store.lng }),
    }))
    .sort((a, b) => a.distance - b.distance);

const sortByName = (stores: Store[]): Store[] =>
  [...stores].sort((a, b) => a.name.localeCompare(b.name, 'es'));

/** Where the products stand inside a store. */
export const findStoreProducts =
  (storeId: number, products: { product_id: number }[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = lookUps.begin();
    // Whoever closes the screen or clears the search waits for nothing any more.
    const isAwaited = () =>
      isLatest() && getState().productLocations.getProductInfo.status === Status.LOADING;
    dispatch(getProductInfoLoading());
    try {
      const found = (await findProducts(storeId, products)).map(toProductLocation);
      if (!isAwaited()) return;
      // The same product may be asked for twice.
      const asked = new Set(products.map(({ product_id }) => product_id));
      const answered = new Set(found.map(({ productId }) => productId));
      if (found.length === 0) showToastError(NONE_FOUND);
      else if (answered.size !== asked.size) {
        showToastError('Algunos de los productos buscados no fueron encontrados');
      }
      dispatch(getProductInfoSuccess(found));
    } catch {
      if (!isAwaited()) return;
      showToastError(NONE_FOUND);
      dispatch(getProductInfoFailed());
    }
  };

const toProductLocation = ({
  image_url,
  product_id,
  size_range,
  selected_size,
  ...row
}: ProductLocationRow): ProductLocation => ({
  ...row,
  imageUrl: image_url,
  productId: product_id,
  sizeRange: size_range,
  selectedSize: selected_size,
});

/** The sizes of a product that a store offers, for one row of a form. */
export const getProductInfo =
  (storeId: number, productId: string, index: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readRow = () => getState().productLocations.getProductSizes[index];
    dispatch(getProductSizesLoading({ index }));
    const row = readRow();
    const sizes = await getOfferedSizes(storeId, productId);
    // Another product was typed meanwhile, or the form was closed.
    if (readRow() !== row) return;
    dispatch(
      sizes.length > 0
        ? getProductSizesSuccess({ index, sizes })
        : getProductSizesFailed({ index }),
    );
  };

const getOfferedSizes = async (storeId: number, productId: string): Promise<StoreSize[]> => {
  try {
    const { availabilities } = await getStoreInventoryForProduct(storeId, productId);
    return availabilities
      .filter(isAvailable)
      .map(({ size, size_label, sku }) => ({ size, label: size_label, sku }));
  } catch {
    return [];
  }
};
