import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CatalogRecord,
  CatalogType,
  SearchResultsFilters,
  SubscriptionPeriod,
  SubscriptionType,
} from '@/domain/catalogs';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { statusMarker } from '@/state/statusMarker';
import { type CatalogsState, INITIAL_STATE } from './catalogsInitialState';

const mark = statusMarker<CatalogsState>();
const { LOADING, FAILED, IDLE, SUCCESS } = Status;

export const catalogsSlice = createSlice({
  name: 'catalogs',
  initialState: INITIAL_STATE,
  reducers: {
    subscriptionPeriodsLoading: mark('subscriptionPeriodsStatus', LOADING),
    subscriptionPeriodsSuccess: (state, { payload }: PayloadAction<SubscriptionPeriod[]>) => {
      state.subscriptionPeriods = payload;
      state.subscriptionPeriodsStatus = SUCCESS;
    },
    subscriptionPeriodsFailed: mark('subscriptionPeriodsStatus', FAILED),
    updateSubscriptionPeriod: (state, { payload }: PayloadAction<SubscriptionPeriod>) => {
      state.selectedSubscriptionPeriod = payload;
    },
    removeSubscriptionPeriod: (state) => {
      state.selectedSubscriptionPeriod = null;
    },
    setSubscriptionType: (state, { payload }: PayloadAction<SubscriptionType | null>) => {
      state.selectedSubscriptionType = payload;
    },
    saveSelectedCatalogs: (state, { payload }: PayloadAction<SubscriptionPeriod[]>) => {
      state.selectedCatalogs = payload;
    },
    removeSelectedCatalogs: (state) => {
      state.selectedCatalogs = [];
    },
    setIndividualSubscriptionPrice: (state, { payload }: PayloadAction<number>) => {
      state.individualCatalogsSubscriptionPrice = payload;
    },
    setFullSubscriptionPrice: (state, { payload }: PayloadAction<number>) => {
      state.fullCatalogsSubscriptionPrice = payload;
    },
    /** Forgets what she was buying; the catalogs themselves stay. */
    resetCatalogsSubscription: (state) => {
      state.subscriptionPeriodsStatus = IDLE;
      state.subscriptionPeriods = [];
      state.selectedSubscriptionPeriod = null;
      state.selectedSubscriptionType = null;
      state.selectedCatalogs = [];
      state.catalogsStatus = IDLE;
    },

    catalogsLoading: mark('catalogsStatus', LOADING),
    catalogsSuccess: (state, { payload }: PayloadAction<CatalogRecord[]>) => {
      state.catalogs = payload;
      state.catalogsStatus = SUCCESS;
    },
    catalogsFailed: mark('catalogsStatus', FAILED),

    creatingCustomCatalog: mark('customCatalogsStatus', LOADING),
    creatingCustomCatalogSuccess: (
      state,
      { payload }: PayloadAction<{ download_url: string; online_catalog_url: string }>,
    ) => {
      state.pdfURL = payload.download_url;
      state.shoppingBagURL = payload.online_catalog_url;
      state.customCatalogsStatus = SUCCESS;
    },
    creatingCustomCatalogFailed: mark('customCatalogsStatus', FAILED),
    setCatalogType: (state, { payload }: PayloadAction<CatalogType>) => {
      state.catalogType = payload;
    },
    setCustomStoreLink: (state, { payload }: PayloadAction<boolean>) => {
      state.customStoreLink = payload;
    },
    setUnavailableProducts: (state, { payload }: PayloadAction<boolean>) => {
      state.unavailableProducts = payload;
    },
    /** The next custom catalog begins anew. */
    resetShareCatalog: (state) => {
      state.pdfURL = null;
      state.customStoreLink = false;
      state.unavailableProducts = false;
      state.catalogType = INITIAL_STATE.catalogType;
      state.customCatalogsStatus = IDLE;
    },
    setSearchResultsFilters: (state, { payload }: PayloadAction<SearchResultsFilters | null>) => {
      state.searchFilters = payload;
    },

    catalogsResetState: () => INITIAL_STATE,
  },
});

export const {
  subscriptionPeriodsLoading,
  subscriptionPeriodsSuccess,
  subscriptionPeriodsFailed,
  updateSubscriptionPeriod,
  removeSubscriptionPeriod,
  setSubscriptionType,
  saveSelectedCatalogs,
  removeSelectedCatalogs,
  setIndividualSubscriptionPrice,
  setFullSubscriptionPrice,
  resetCatalogsSubscription,
  catalogsLoading,
  catalogsSuccess,
  catalogsFailed,
  creatingCustomCatalog,
  creatingCustomCatalogSuccess,
  creatingCustomCatalogFailed,
  setCatalogType,
  setCustomStoreLink,
  setUnavailableProducts,
  resetShareCatalog,
  setSearchResultsFilters,
  catalogsResetState,
} = catalogsSlice.actions;
export const catalogsReducer = joinStore('catalogs', catalogsSlice.reducer);
