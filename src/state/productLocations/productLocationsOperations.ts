import { isAvailable } from '@/domain/availability';
import type { ProductLocationRow } from '@/domain/product';
import type { Store } from '@/domain/store';
import { putFirst, sortByDistance } from '@/domain/storeOrder';
import { explainUnknown } from '@/services/request';
import { findProducts, getStoreInventoryForProduct, getStores } from '@/services/storesService';
import { load, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import type { Position } from '@/utils/distance';
import { latest } from '@/utils/lateAnswers';
import { oweReading, settleReading } from '@/utils/owedReadings';
import { sortByName } from '@/utils/sortByName';
import { showToastError } from '@/utils/toast';
import type { ProductLocation, StoreSize } from './productLocationsInitialState';
import {
  getProductInfoFailed,
  getProductInfoLoading,
  getProductInfoReset,
  getProductInfoSuccess,
  getProductSizesFailed,
  getProductSizesLoading,
  getProductSizesReset,
  getProductSizesSuccess,
  getStoresFailed,
  getStoresInProgress,
  getStoresSuccess,
} from './productLocationsSlice';

const storeRequests = latest();
const lookUps = latest();
const sizeRequests: Record<number, ReturnType<typeof latest>> = {};

const NONE_FOUND = 'No se encontró ninguno de los productos buscado';

/** All stores: the customer's own first, then the nearest or, without a position, by name. */
export const fetchStores = (
  location: Position & { loaded: boolean },
): AppThunk<Promise<Outcome<Store[]>>> =>
  load(storeRequests, {
    begin: getStoresInProgress,
    read: () => getStores(true),
    done: (stores) => (dispatch, getState) => {
      settleReading('stores');
      const sorted = location.loaded ? sortByDistance(stores, location) : sortByName(stores);
      const { selectedStore } = getState().user;
      dispatch(getStoresSuccess(putFirst(sorted, ({ id }) => id === selectedStore)));
    },
    fail: (): AppThunk => (dispatch) => {
      oweReading('stores', () => dispatch(fetchStores(location)));
      dispatch(getStoresFailed());
    },
  });

/** Where the products stand inside a store. */
export const findStoreProducts = (storeId: number, products: { product_id: number }[]) =>
  load(lookUps, {
    begin: getProductInfoLoading,
    read: async () => (await findProducts(storeId, products)).map(toProductLocation),
    done: (found) => {
      // The same product may be asked for twice.
      const asked = new Set(products.map(({ product_id }) => product_id));
      const answered = new Set(found.map(({ productId }) => productId));
      if (found.length === 0) showToastError(NONE_FOUND);
      else if (answered.size !== asked.size) {
        showToastError('Algunos de los productos buscados no fueron encontrados');
      }
      return getProductInfoSuccess(found);
    },
    fail: getProductInfoFailed,
    failure: (error) => explainUnknown(error) ?? NONE_FOUND,
  });

/** Nothing was looked for: what is still on its way isn't shown either. */
export const clearStoreProducts = (): AppThunk => (dispatch) => {
  lookUps.cancel();
  dispatch(getProductInfoReset());
  dispatch(getProductSizesReset());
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
export const getProductInfo = (storeId: number, productId: string, index: number) => {
  sizeRequests[index] ??= latest();
  return load(sizeRequests[index], {
    begin: () => getProductSizesLoading({ index }),
    read: () => getOfferedSizes(storeId, productId),
    done: (sizes) =>
      sizes.length > 0
        ? getProductSizesSuccess({ index, sizes })
        : getProductSizesFailed({ index }),
    fail: () => getProductSizesFailed({ index }),
  });
};

const getOfferedSizes = async (storeId: number, productId: string): Promise<StoreSize[]> => {
  const { availabilities } = await getStoreInventoryForProduct(storeId, productId);
  return availabilities
    .filter(isAvailable)
    .map(({ size, size_label, sku }) => ({ size, label: size_label, sku }));
};
