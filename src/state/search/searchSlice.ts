import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LandingPage } from '@/domain/content';
import {
  type Aggregations,
  isSameFilter,
  type SearchHit,
  type SelectedFilter,
} from '@/domain/search';
import { Status } from '@/utils/status';
import { searchHits } from './searchHits';
import {
  type ListingSearch,
  type QuickSearchResult,
  type SearchState,
  searchInitialState,
} from './searchInitialState';

interface Found {
  hits: SearchHit[];
  total: number;
  aggregations: Aggregations | null;
}

type State = SearchState['productsState'];
type Extras = SearchState['productsExtras'];

/** Reducers that put their payload in its place. */
const set =
  <Field extends keyof State>(field: Field) =>
  ({ productsState }: SearchState, { payload }: PayloadAction<State[Field]>) => {
    productsState[field] = payload;
  };
const setExtra =
  <Field extends keyof Extras>(field: Field) =>
  ({ productsExtras }: SearchState, { payload }: PayloadAction<Extras[Field]>) => {
    productsExtras[field] = payload;
  };

type Progress = {
  [Field in keyof State]: State[Field] extends Status ? Field : never;
}[keyof State];

/** Reducers that only tell how far something has come. */
const mark =
  (progress: Progress, status: Status) =>
  ({ productsState }: SearchState) => {
    productsState[progress] = status;
  };

const isInStock = ({ _source }: SearchHit) => Boolean(_source.inventory);

const list = ({ products, productsExtras }: SearchState, found: Found) => {
  productsExtras.productQty = found.total;
  productsExtras.aggregations = found.aggregations;
  searchHits.setAll(products, found.hits.filter(isInStock));
};

const addOnce = (filters: SelectedFilter[], added: SelectedFilter) => {
  if (!filters.some((filter) => isSameFilter(filter, added))) filters.push(added);
};

const SearchSlice = createSlice({
  name: 'search',
  initialState: searchInitialState,
  reducers: {
    'fetchProducts/pending': (state, { payload }: PayloadAction<ListingSearch>) => {
      const { productsState, productsExtras } = state;
      state.listing = {};
      productsState.status = Status.LOADING;
      productsState.searchTerm = payload.query;
      productsExtras.search = payload;
      // A next page of the former listing won't be shown any more.
      productsState.moreProductsStatus = Status.IDLE;
    },
    'fetchProducts/fulfilled': (state, { payload }: PayloadAction<Found>) => {
      state.productsState.status = Status.SUCCESS;
      state.productsState.previousSearchRetrievedResults = true;
      state.productsExtras.page = 1;
      list(state, payload);
    },
    'fetchProducts/rejected': mark('status', Status.FAILED),
    /** With all pages that were loaded. */
    listingReread: (state, { payload }: PayloadAction<Found>) => list(state, payload),

    productsResetProductList: ({ products }) => {
      searchHits.removeAll(products);
    },

    productsExtrasUpdateSortOption: setExtra('sortOption'),
    productsExtrasUpdateLandingPath: setExtra('landingPath'),
    productsExtrasReset: (state) => {
      state.productsExtras = searchInitialState.productsExtras;
    },
    productsResetPage: ({ productsExtras }) => {
      productsExtras.page = 1;
    },

    productsUpdateSelectedFilters: setExtra('selectedFilters'),
    productsAddSelectedFilters: (
      { productsExtras },
      { payload }: PayloadAction<SelectedFilter>,
    ) => {
      addOnce(productsExtras.selectedFilters, payload);
    },
    productsCleanSelectedFilters: ({ productsExtras }) => {
      productsExtras.selectedFilters = [];
    },
    /** Begins a choice in a filter sheet with what the listing is filtered by. */
    productsCopySelectedFilters: ({ productsExtras }) => {
      productsExtras.inSelectionFilters = productsExtras.selectedFilters;
    },
    productsAddInSelectionFilters: (
      { productsExtras },
      { payload }: PayloadAction<SelectedFilter>,
    ) => {
      addOnce(productsExtras.inSelectionFilters, payload);
    },
    productsRemoveInSelectionFilters: (
      { productsExtras },
      { payload }: PayloadAction<SelectedFilter>,
    ) => {
      productsExtras.inSelectionFilters = productsExtras.inSelectionFilters.filter(
        (filter) => !isSameFilter(filter, payload),
      );
    },
    productsCleanInSelectionFilters: ({ productsExtras }) => {
      productsExtras.inSelectionFilters = [];
    },

    productsSearchInProgress: ({ productsState }, { payload }: PayloadAction<string>) => {
      productsState.productsSearchStatus = Status.LOADING;
      productsState.quickQuery = payload;
    },
    productsSearchSuccess: ({ productsState }, { payload }: PayloadAction<QuickSearchResult>) => {
      productsState.productsSearchStatus = Status.SUCCESS;
      productsState.productsSearch = payload;
    },
    productsSearchFailed: mark('productsSearchStatus', Status.FAILED),
    productsSearchClear: ({ productsState }) => {
      productsState.productsSearchStatus = Status.IDLE;
      productsState.productsSearch = searchInitialState.productsState.productsSearch;
      productsState.quickQuery = '';
    },
    updateSearchTerm: set('searchTerm'),

    moreProductsInProgress: mark('moreProductsStatus', Status.LOADING),
    /** In one step: everything on screen looks at the state after each. */
    moreProductsSuccess: (state, { payload }: PayloadAction<SearchHit[]>) => {
      const { products, productsState, productsExtras } = state;
      productsState.moreProductsStatus = Status.SUCCESS;
      if (payload.length === 0) {
        productsState.previousSearchRetrievedResults = false;
        return;
      }
      productsExtras.page += 1;
      searchHits.addMany(products, payload.filter(isInStock));
    },
    moreProductsFailed: mark('moreProductsStatus', Status.FAILED),

    landingProductInProgress: (state) => {
      const { productsState } = state;
      state.landingRequest = {};
      productsState.landingProductStatus = Status.LOADING;
      productsState.landingProduct = null;
    },
    /** Without a page when the shop has none at that address. */
    landingProductSuccess: ({ productsState }, { payload }: PayloadAction<LandingPage | null>) => {
      productsState.landingProductStatus = Status.SUCCESS;
      productsState.landingProduct = payload;
    },
    landingProductFailed: mark('landingProductStatus', Status.FAILED),
    landingProductResetState: ({ productsState, productsExtras }) => {
      productsState.landingProduct = null;
      productsState.landingProductStatus = Status.IDLE;
      productsState.landingPageTitle = '';
      productsExtras.landingPath = '';
    },
    setLandingProductTitle: set('landingPageTitle'),
    /** Begins the listing of another page of the shop: nothing of the former listing stays. */
    listingReplaced: (state) => {
      const { status, moreProductsStatus, previousSearchRetrievedResults, searchTerm } =
        searchInitialState.productsState;
      state.listing = {};
      searchHits.removeAll(state.products);
      state.productsExtras = searchInitialState.productsExtras;
      Object.assign(state.productsState, {
        status,
        moreProductsStatus,
        previousSearchRetrievedResults,
        searchTerm,
      });
    },

    setShowOutletMenu: set('showOutletMenu'),
    setShowVelmoraDaysBanner: set('showVelmoraDaysBanner'),
    setShowNegadosInfo: set('showNegadosInfo'),
  },
});

export const {
  'fetchProducts/pending': fetchProductsPending,
  'fetchProducts/fulfilled': fetchProductsFulfilled,
  'fetchProducts/rejected': fetchProductsRejected,
  listingReread,
  productsResetProductList,
  productsExtrasUpdateSortOption,
  productsExtrasUpdateLandingPath,
  productsExtrasReset,
  productsResetPage,
  productsUpdateSelectedFilters,
  productsAddSelectedFilters,
  productsCleanSelectedFilters,
  productsCopySelectedFilters,
  productsAddInSelectionFilters,
  productsRemoveInSelectionFilters,
  productsCleanInSelectionFilters,
  productsSearchInProgress,
  productsSearchSuccess,
  productsSearchFailed,
  productsSearchClear,
  updateSearchTerm,
  moreProductsInProgress,
  moreProductsSuccess,
  moreProductsFailed,
  landingProductInProgress,
  landingProductSuccess,
  landingProductFailed,
  landingProductResetState,
  setLandingProductTitle,
  listingReplaced,
  setShowOutletMenu,
  setShowVelmoraDaysBanner,
  setShowNegadosInfo,
} = SearchSlice.actions;
export const searchReducer = SearchSlice.reducer;
