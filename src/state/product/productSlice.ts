import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ProductFull } from '@/domain/product';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type ProductState, productInitialState } from './productInitialState';

const set = fieldSetter<ProductState>();
const mark = statusMarker<ProductState>();

const productSlice = createSlice({
  name: 'product',
  initialState: productInitialState,
  reducers: {
    /** Another product starts afresh: nothing of the former one stands beside it, or is bought as it. */
    productRequested: (
      state,
      { payload }: PayloadAction<{ urlKey: string; preview: ProductFull | null }>,
    ) => {
      const known = state.urlKey === payload.urlKey ? state : productInitialState;
      return { ...known, ...payload, request: {} };
    },
    /** The product that was asked for can't be had: the one before it is back. */
    productRestored: (_state, { payload }: PayloadAction<ProductState>) => payload,
    sizeChosen: ({ purchase }, { payload }: PayloadAction<string>) => {
      purchase.sizeSku = payload;
    },
    quantityChanged: ({ purchase }, { payload }: PayloadAction<number>) => {
      purchase.quantity = Math.max(1, payload);
    },
    productGeneralInProgress: mark('generalStatus', Status.LOADING),
    productGeneralSuccess: mark('generalStatus', Status.SUCCESS),
    productGeneralFailed: mark('generalStatus', Status.FAILED),
    /** There is none: its page has nothing to show. */
    productMissing: () => ({ ...productInitialState, generalStatus: Status.FAILED }),
    productAvailabilityInProgress: mark('availabilityStatus', Status.LOADING),
    productAvailabilitySuccess: mark('availabilityStatus', Status.SUCCESS),
    productAvailabilityFailed: (state) => {
      state.availabilityStatus = Status.FAILED;
      // What was known for another store can't be bought in this one.
      state.selectedProductSizes = null;
    },
    relatedProductsInProgress: mark('relatedProductsStatus', Status.LOADING),
    relatedProductsSuccess: mark('relatedProductsStatus', Status.SUCCESS),
    relatedProductsFailed: mark('relatedProductsStatus', Status.FAILED),
    applicableProductsInProgress: mark('applicableProductsStatus', Status.LOADING),
    applicableProductsSuccess: mark('applicableProductsStatus', Status.SUCCESS),
    applicableProductsFailed: mark('applicableProductsStatus', Status.FAILED),
    nearbyStoresInProgress: mark('nearbyStoresStatus', Status.LOADING),
    nearbyStoresSuccess: mark('nearbyStoresStatus', Status.SUCCESS),
    nearbyStoresFailed: mark('nearbyStoresStatus', Status.FAILED),

    productUpdateSelectedProd: set('selectedProduct'),
    productUpdateSelectedProdSizes: set('selectedProductSizes'),
    updateRelatedProducts: set('relatedProducts'),
    updateSuggestedProducts: set('suggestedProducts'),
    updateApplicableProducts: set('applicableProducts'),
    updateNearbyStores: set('nearbyStores'),
    updateOtherStores: (
      state,
      { payload }: PayloadAction<ProductState['otherStores'] | undefined>,
    ) => {
      state.otherStores = payload ?? {};
    },
    updateArrivalDates: set('arrivalDates'),
    updateArrivalDatesResponse: set('arrivalDatesResponse'),
    updateProductLocation: set('productLocation'),

    updateStockAlertsStatus: set('stockAlertsStatus'),
    setStockAlerts: set('stockAlerts'),
    createStockAlertStatus: set('createStockAlertStatus'),
    deleteStockAlertStatus: set('deleteStockAlertStatus'),
    setStockAlertsPreferences: set('stockAlertsPreferences'),
    setSizebayProductInfo: set('sizebayProductInfo'),
    setSizebayRecommendation: set('sizebayRecommendation'),

    productResetState: () => productInitialState,
    nearbyStoresResetState: (state) => {
      const { nearbyStores, nearbyStoresStatus, otherStores } = productInitialState;
      Object.assign(state, { nearbyStores, nearbyStoresStatus, otherStores });
    },
    resetArrivalDates: (state) => {
      state.arrivalDates = {};
    },
  },
});

export const productReducer = productSlice.reducer;
export const {
  productRequested,
  productRestored,
  sizeChosen,
  quantityChanged,
  productGeneralInProgress,
  productGeneralSuccess,
  productGeneralFailed,
  productMissing,
  productAvailabilityInProgress,
  productAvailabilitySuccess,
  productAvailabilityFailed,
  relatedProductsInProgress,
  relatedProductsSuccess,
  relatedProductsFailed,
  applicableProductsInProgress,
  applicableProductsSuccess,
  applicableProductsFailed,
  nearbyStoresInProgress,
  nearbyStoresSuccess,
  nearbyStoresFailed,
  productUpdateSelectedProd,
  productUpdateSelectedProdSizes,
  updateRelatedProducts,
  updateSuggestedProducts,
  updateApplicableProducts,
  updateNearbyStores,
  updateOtherStores,
  updateArrivalDates,
  updateArrivalDatesResponse,
  updateProductLocation,
  updateStockAlertsStatus,
  setStockAlerts,
  createStockAlertStatus,
  deleteStockAlertStatus,
  setStockAlertsPreferences,
  setSizebayProductInfo,
  setSizebayRecommendation,
  productResetState,
  nearbyStoresResetState,
  resetArrivalDates,
} = productSlice.actions;
