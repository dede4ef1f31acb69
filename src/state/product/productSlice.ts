import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ProductFull } from '@/domain/product';
import { fieldSetter } from '@/state/fieldSetter';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { statusMarker } from '@/state/statusMarker';
import { type ProductState, productInitialState } from './productInitialState';

const set = fieldSetter<ProductState>();
const mark = statusMarker<ProductState>();

export const productSlice = createSlice({
  name: 'product',
  initialState: productInitialState,
  reducers: {
    productRequested: (state, { payload }: PayloadAction<string>) => {
      state.urlKey = payload;
    },
    productGeneralInProgress: mark('generalStatus', Status.LOADING),
    productGeneralSuccess: mark('generalStatus', Status.SUCCESS),
    productGeneralFailed: mark('generalStatus', Status.FAILED),
    productAvailabilityInProgress: mark('availabilityStatus', Status.LOADING),
    productAvailabilitySuccess: mark('availabilityStatus', Status.SUCCESS),
    productAvailabilityFailed: mark('availabilityStatus', Status.FAILED),
    relatedProductsInProgress: mark('relatedProductsStatus', Status.LOADING),
    relatedProductsSuccess: mark('relatedProductsStatus', Status.SUCCESS),
    relatedProductsFailed: mark('relatedProductsStatus', Status.FAILED),
    applicableProductsInProgress: mark('applicableProductsStatus', Status.LOADING),
    applicableProductsSuccess: mark('applicableProductsStatus', Status.SUCCESS),
    applicableProductsFailed: mark('applicableProductsStatus', Status.FAILED),
    nearbyStoresInProgress: mark('nearbyStoresStatus', Status.LOADING),
    nearbyStoresSuccess: mark('nearbyStoresStatus', Status.SUCCESS),
    nearbyStoresFailed: mark('nearbyStoresStatus', Status.FAILED),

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
