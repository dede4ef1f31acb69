import { createSelector } from '@reduxjs/toolkit';
import { ECOMMMERCE_STORE_ID, IS_PRODUCT_NEXT_ARRIVAL } from '@/config/constants';
import { findCustomAttribute, mapCustomAttributes } from '@/domain/attributes';
import {
  checkAvailability,
  checkProductPickupAvailability,
  isSentHome,
} from '@/domain/availability';
import { isFootwear } from '@/domain/productTypes';
import { findCurrentPromotion, findSuperPaquetePromo } from '@/domain/promotions';
import { findStock } from '@/domain/storeStock';
import type { RootState } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { Status } from '@/utils/status';

export const selectProductState = ({ product }: RootState) => product;
/** Null until it is loaded. */
export const selectSelectedProduct = ({ product }: RootState) => product.selectedProduct;
export const selectProductLoadingStatus = ({ product }: RootState) => product.generalStatus;
/** There is no such product; one that only couldn't be loaded keeps its page. */
export const selectIsProductMissing = ({ product }: RootState) =>
  product.generalStatus === Status.FAILED && product.urlKey === null;
export const selectProductAvailabilityStatus = ({ product }: RootState) =>
  product.availabilityStatus;

export const selectProductSizes = ({ product }: RootState) => product.selectedProductSizes;
export const selectProductSizeAvailabilities = ({ product }: RootState) =>
  product.selectedProductSizes?.availabilities ?? null;
export const selectProductSizesAvailable = ({ product }: RootState) =>
  checkAvailability(product.selectedProductSizes?.availabilities);
export const selectProductColorVariants = ({ product }: RootState) =>
  product.selectedProduct?.color_variations;

/** The table of details. */
export const selectProductDetails = createSelector([selectSelectedProduct], (product) =>
  mapCustomAttributes(product?.custom_attributes),
);

/** What the size guide is chosen by. */
export const selectSizesAttributes = createSelector([selectSelectedProduct], (product) => ({
  bodyType: findCustomAttribute('seccion', product)?.toLowerCase(),
  productType: findCustomAttribute('division', product)?.toLowerCase(),
}));

export const selectRelatedProducts = ({ product }: RootState) => product.relatedProducts;
export const selectSuggestedProducts = ({ product }: RootState) => product.suggestedProducts;
export const selectRelatedProductsStatus = ({ product }: RootState) =>
  product.relatedProductsStatus;
export const selectApplicableProducts = ({ product }: RootState) => product.applicableProducts;
export const selectApplicableProductsStatus = ({ product }: RootState) =>
  product.applicableProductsStatus;

const selectNearbyStores = ({ product }: RootState) => product.nearbyStores;
const selectOtherStores = ({ product }: RootState) => product.otherStores;

export const selectNearbyStoresState = createSelector(
  [selectNearbyStores, selectOtherStores, ({ product }: RootState) => product.nearbyStoresStatus],
  (nearbyStores, otherStores, nearbyStoresStatus) => ({
    nearbyStores,
    otherStores,
    nearbyStoresStatus,
  }),
);

/** Where she could collect something. At the online store, which can be her own one, nobody can. */
const selectPickupStore = ({ user }: RootState) =>
  user.selectedStore === ECOMMMERCE_STORE_ID ? undefined : user.selectedStore;

/** The customer's own store, and the sizes that it has; without one, all of them count as there. */
export const selectStoreData = createSelector(
  [selectNearbyStores, selectOtherStores, selectUserSelStore, selectUserFavoriteStore],
  ({ store_inventories }, otherStores, selectedStore, favoriteStore) => ({
    // The list of stores knows it, too, when nobody could say what they have.
    storeName:
      favoriteStore ||
      (store_inventories.find(({ store_id }) => store_id === selectedStore)?.store_name ?? ''),
    storeAvailable: Object.fromEntries(
      Object.entries(otherStores).map(([label, stores]): [string, boolean] => [
        label,
        !selectedStore ||
          (stores.find(({ store_id }) => store_id === selectedStore)?.is_available ?? false),
      ]),
    ),
  }),
);

/** Empty while there is no store where she could collect it. */
export const selectPickupStoreName = (state: RootState): string =>
  selectPickupStore(state) === undefined ? '' : selectStoreData(state).storeName;

export const selectArrivalDates = createSelector(
  [({ product }: RootState) => product.arrivalDates],
  (arrivalDates) => ({ arrivalDates }),
);
export const selectArrivalDatesResponse = ({ product }: RootState) => product.arrivalDatesResponse;
export const selectProductSelectedLocation = ({ product }: RootState) => product.productLocation;

export const selectStockAlerts = ({ product }: RootState) => product.stockAlerts;
export const selectSizebayProductInfo = ({ product }: RootState) => product.sizebayProductInfo;
export const selectSizebayRecommendation = ({ product }: RootState) =>
  product.sizebayRecommendation;

/** The product on the page, or what was known of it before it is loaded. */
export const selectShownProduct = ({ product }: RootState) =>
  product.selectedProduct ?? product.preview;

/** Decides what stands for a missing picture. */
export const selectIsFootwear = (state: RootState): boolean =>
  isFootwear({
    division: findCustomAttribute('division', selectShownProduct(state)) ?? undefined,
  });

export const selectQuantity = ({ product }: RootState) => product.purchase.quantity;

/** Undefined until the customer chooses one. */
export const selectChosenSize = ({ product }: RootState) =>
  product.selectedProductSizes?.availabilities.find(({ sku }) => sku === product.purchase.sizeSku);

/**
 * What the viewer's price follows: a promotion for this kind of customer. It is looked for each time,
 * since it may have ended meanwhile.
 */
export const selectCurrentPromo = (state: RootState) =>
  findCurrentPromotion(selectShownProduct(state)?.promotions, state.user.isSocia);

/** The bundle that members can buy the product in. */
export const selectSuperPaquetePromo = createSelector(
  [selectShownProduct],
  (product) =>
    product?.promotions?.find((promotion) =>
      findSuperPaquetePromo(promotion, product.offer_flag),
    ) ?? null,
);

/** How the chosen size can be bought; undefined when it can't. */
export const selectChosenAvailability = (state: RootState) => {
  const size = selectChosenSize(state);
  return (
    size &&
    checkProductPickupAvailability(size.size_label, selectProductSizeAvailabilities(state) ?? [])
      ?.availability
  );
};

/** Whether the chosen size can be sent to her home. */
export const selectIsSentHome = (state: RootState): boolean =>
  isSentHome(selectChosenAvailability(state));

/**
 * The chosen size in the customer's own store. While she has chosen none, it counts as there. The
 * stock that comes with the sizes tells it before that of all stores has arrived.
 */
export const selectChosenStoreStock = createSelector(
  [selectChosenSize, selectOtherStores, selectProductSizes, selectPickupStore],
  (size, otherStores, sizes, selectedStore): { isThere: boolean; quantity: number } => {
    if (!selectedStore) return { isThere: true, quantity: 0 };
    const stock =
      findStock(otherStores, size?.size_label, selectedStore) ??
      sizes?.inventories
        .find(({ store_id }) => store_id === selectedStore)
        ?.availability.find(({ sku }) => sku === size?.sku);
    return { isThere: stock?.is_available ?? false, quantity: stock?.quantity ?? 0 };
  },
);

/** Whether she can get the chosen size: it comes home, or her store has it. The online store only sends. */
export const selectIsInReach = (state: RootState): boolean =>
  selectIsSentHome(state) ||
  (state.user.selectedStore !== ECOMMMERCE_STORE_ID && selectChosenStoreStock(state).isThere);

export const selectIsNextArrival = (state: RootState): boolean =>
  findCustomAttribute('next_arrival', selectSelectedProduct(state)) === IS_PRODUCT_NEXT_ARRIVAL;

/** Whether a size is chosen that can be put into the bag, as far as the newest answer says. */
export const selectCanBuy = (state: RootState): boolean =>
  selectProductAvailabilityStatus(state) === Status.SUCCESS &&
  selectChosenAvailability(state) !== undefined &&
  !selectIsNextArrival(state);

/** Members see what their store and the online shop have of each size. */
export const selectHasSizesGrid = ({ user }: RootState): boolean =>
  user.isSocia && user.selectedStore !== undefined;

/** True once it is known that nobody has any size. */
export const selectIsSoldOut = (state: RootState): boolean =>
  selectProductAvailabilityStatus(state) === Status.SUCCESS && !selectProductSizesAvailable(state);
