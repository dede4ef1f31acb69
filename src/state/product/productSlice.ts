import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ProductFull } from '@/domain/product';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type ProductState, productInitialState } from './productInitialState';

/** Reducers that only put their payload into one field. */
const set =
  <Field extends keyof ProductState>(field: Field) =>
  (state: ProductState, { payload }: PayloadAction<ProductState[Field]>) => {
    state[field] = payload;
  };

type StatusField = {
  [Field in keyof ProductState]-?: ProductState[Field] extends Status ? Field : never;
}[keyof ProductState];

const progress = (field: StatusField, status: Status) => (state: ProductState) => {
  state[field] = status;
};

export const productSlice = createSlice({
  name: 'product',
  initialState: productInitialState,
  reducers: {
    productRequested: (state, { payload }: PayloadAction<string>) => {
      state.urlKey = payload;
    },
    productGeneralInProgress: progress('generalStatus', Status.LOADING),
    productGeneralSuccess: progress('generalStatus', Status.SUCCESS),
    productGeneralFailed: progress('generalStatus', Status.FAILED),
    productAvailabilityInProgress: progress('availabilityStatus', Status.LOADING),
    productAvailabilitySuccess: progress('availabilityStatus', Status.SUCCESS),
    productAvailabilityFailed: progress('availabilityStatus', Status.FAILED),
    relatedProductsInProgress: progress('relatedProductsStatus', Status.LOADING),
    relatedProductsSuccess: progress('relatedProductsStatus', Status.SUCCESS),
    relatedProductsFailed: progress('relatedProductsStatus', Status.FAILED),
    applicableProductsInProgress: progress('applicableProductsStatus', Status.LOADING),
    applicableProductsSuccess: progress('applicableProductsStatus', Status.SUCCESS),
    applicableProductsFailed: progress('applicableProductsStatus', Status.FAILED),
    nearbyStoresInProgress: progress('nearbyStoresStatus', Status.LOADING),
    nearbyStoresSuccess: progress('nearbyStoresStatus', Status.SUCCESS),
    nearbyStoresFailed: progress('nearbyStoresStatus', Status.FAILED),

    productUpdateSelectedProd: (state, { payload }: PayloadAction<ProductFull>) => {
      if (state.selectedProduct?.sku === payload.sku) return { ...state, selectedProduct: payload };
      // Stock, alerts and fit advice of the former product must not be seen under this one.
      const { urlKey, relatedProducts, suggestedProducts, stockAlertsPreferences } = state;
      return {
        ...productInitialState,
        ...{ urlKey, relatedProducts, suggestedProducts, stockAlertsPreferences },
        selectedProduct: payload,
      };
    },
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

export const productReducer = joinStore('product', productSlice.reducer);
export const {
  productRequested,
  productGeneralInProgress,
  productGeneralSuccess,
  productGeneralFailed,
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
