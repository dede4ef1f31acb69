import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Store } from '@/domain/store';
import { Status } from '@/utils/status';
import {
  type ProductLocation,
  productLocationsInitialState,
  type StoreSize,
} from './productLocationsInitialState';

type OneRow = PayloadAction<{ index: number }>;

const productLocationsSlice = createSlice({
  name: 'productLocations',
  initialState: productLocationsInitialState,
  reducers: {
    getStoresInProgress: (state) => {
      state.getStores.status = Status.LOADING;
    },
    getStoresSuccess: (state, { payload }: PayloadAction<Store[]>) => {
      state.getStores = { status: Status.SUCCESS, stores: payload };
    },
    /** The stores that are known stay. */
    getStoresFailed: (state) => {
      state.getStores.status = Status.FAILED;
    },
    getStoresReset: (state) => {
      state.getStores = productLocationsInitialState.getStores;
    },

    getProductSizesLoading: (state, { payload }: OneRow) => {
      state.getProductSizes[payload.index] = { status: Status.LOADING, sizes: [] };
    },
    getProductSizesSuccess: (
      state,
      { payload }: PayloadAction<{ index: number; sizes: StoreSize[] }>,
    ) => {
      if (!state.getProductSizes[payload.index]) return;
      state.getProductSizes[payload.index] = { status: Status.SUCCESS, sizes: payload.sizes };
    },
    getProductSizesFailed: (state, { payload }: OneRow) => {
      if (!state.getProductSizes[payload.index]) return;
      state.getProductSizes[payload.index] = { status: Status.FAILED, sizes: [] };
    },
    getProductSizesReset: (state) => {
      state.getProductSizes = {};
    },

    getProductInfoLoading: (state) => {
      state.getProductInfo.status = Status.LOADING;
    },
    getProductInfoSuccess: (state, { payload }: PayloadAction<ProductLocation[]>) => {
      state.getProductInfo = { status: Status.SUCCESS, products: payload };
    },
    getProductInfoFailed: (state) => {
      state.getProductInfo.status = Status.FAILED;
    },
    getProductInfoReset: (state) => {
      state.getProductInfo = productLocationsInitialState.getProductInfo;
    },
  },
});

export const productLocationsReducer = productLocationsSlice.reducer;
export const {
  getStoresInProgress,
  getStoresSuccess,
  getStoresFailed,
  getStoresReset,
  getProductSizesLoading,
  getProductSizesSuccess,
  getProductSizesFailed,
  getProductSizesReset,
  getProductInfoLoading,
  getProductInfoSuccess,
  getProductInfoFailed,
  getProductInfoReset,
} = productLocationsSlice.actions;
