import type { UnknownAction } from '@reduxjs/toolkit';
import { remoteConfigs } from '@/config/remoteConfig';
import type { SizeAvailability } from '@/domain/product';
import { sanitizeSku } from '@/domain/webShopLinks';
import { getProduct } from '@/services/productService';
import type { AppThunk } from '@/state/store';
import { logAnalyticsEvent } from '@/utils/analytics';
import { Status } from '@/utils/status';
import { fetchProduct, findOthersLikeIt, findSizes } from './productOperations';
import { selectChosenSize, selectProductSizeAvailabilities } from './productSelectors';
import {
  nearbyStoresResetState,
  productAvailabilitySuccess,
  productRestored,
  productUpdateSelectedProd,
  quantityChanged,
  resetArrivalDates,
  sizeChosen,
  updateProductLocation,
} from './productSlice';
import { fetchStockAlerts } from './stockAlertOperations';
import { fetchNearbyStores, getStoreLocation } from './storeStockOperations';

/** Puts a product on the page, whichever was there before, and finds out where its sizes can be had. */
export const showProduct =
  (urlKey: string, failed?: UnknownAction): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(fetchProduct(urlKey, () => dispatch(takeUpSizes()), failed));

/** Puts a product on the page of another one, which stays open when this one can't be had. */
export const switchProduct =
  (urlKey: string, isSameDesign: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState().product;
    const isShown = dispatch(showProduct(urlKey, productRestored(before)));
    // She wants as many of it in another colour, not of another product.
    if (isSameDesign) dispatch(quantityChanged(before.purchase.quantity));
    await isShown;
    if (getState().product.request === before.request) dispatch(resumeProduct());
  };

/**
 * What the product and others like it cost by now, and where its sizes can still be had. Answers whether
 * it could be read.
 */
export const refreshProduct = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { urlKey, request, generalStatus } = getState().product;
  if (!urlKey || generalStatus !== Status.SUCCESS) return false;
  const product = await getProduct(urlKey).catch(() => null);
  const isAwaited = () => getState().product.request === request;
  if (!product || !isAwaited()) return false;
  dispatch(productUpdateSelectedProd(product));
  const [others, sizes] = await Promise.all([
    findOthersLikeIt(product, urlKey, getState()).catch(() => []),
    findSizes(product, getState()).catch(() => null),
  ]);
  if (!isAwaited()) return false;
  for (const action of others) dispatch(action);
  if (!sizes) return false;
  for (const action of [...sizes, productAvailabilitySuccess()]) dispatch(action);
  dispatch(takeUpSizes());
  return true;
};

/** The same product as another store has it. What was chosen stays. */
export const reloadProduct = (): AppThunk => (dispatch, getState) => {
  const { urlKey } = getState().product;
  if (!urlKey) return;
  dispatch(nearbyStoresResetState());
  dispatch(resetArrivalDates());
  dispatch(updateProductLocation([]));
  void dispatch(showProduct(urlKey));
};

export const reportVisit =
  (urlKey: string): AppThunk =>
  (_dispatch, getState) => {
    const { customerId, isSocia } = getState().user;
    void logAnalyticsEvent('productView', { path: urlKey, customerId, isSocia });
  };

/** Asks again for what was still on its way when another product was asked for. */
const resumeProduct = (): AppThunk => (dispatch, getState) => {
  const { product } = getState();
  const statuses = [
    product.generalStatus,
    product.availabilityStatus,
    product.relatedProductsStatus,
    product.applicableProductsStatus,
  ];
  if (product.urlKey && statuses.includes(Status.LOADING)) {
    void dispatch(showProduct(product.urlKey));
  } else if (product.nearbyStoresStatus === Status.LOADING) {
    void dispatch(findStock());
  }
};

export const chooseSize =
  ({ sku, size, size_label }: SizeAvailability): AppThunk =>
  (dispatch) => {
    dispatch(sizeChosen(sku));
    void logAnalyticsEvent('productViewSize', { sku, size, sizeLabel: size_label });
  };

/** What follows once the sizes are known. A lone one is chosen: the page doesn't offer it. */
const takeUpSizes = (): AppThunk => (dispatch, getState) => {
  const [size, ...others] = selectProductSizeAvailabilities(getState()) ?? [];
  if (size && others.length === 0 && !selectChosenSize(getState())) dispatch(chooseSize(size));
  // Until the stores have answered, her own one's stock is told by the sizes, not by what it had.
  dispatch(nearbyStoresResetState());
  void dispatch(findStock());
};

/** In the stores, around the customer if the app knows where she is, and when more will come. */
export const findStock = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { product, user } = getState();
  const { sku } = product.selectedProduct ?? {};
  const sizes = product.selectedProductSizes?.availabilities;
  if (!sku || !sizes) return;
  if (remoteConfigs.negadosNotificationsFlag()) void dispatch(fetchStockAlerts());
  void dispatch(getStoreLocation(user.selectedStore, [{ product_id: sanitizeSku(sku) }]));
  const { lat, long } = user.userGeolocationCoords ?? { lat: 0, long: 0 };
  await dispatch(fetchNearbyStores(sku, lat, long, sizes[0]?.size ?? ''));
};
