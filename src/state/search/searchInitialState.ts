import type { EntityState } from '@reduxjs/toolkit';
import type { LandingPage } from '@/domain/content';
import {
  type Aggregations,
  relevanceSortOption,
  type SearchHit,
  type SelectedFilter,
  type SortOption,
} from '@/domain/search';
import type { ProductSearch } from '@/services/searchService';
import { Status } from '@/utils/status';

/** What the search box shows while somebody types. */
export interface QuickSearchResult {
  /** Three at most. */
  results: SearchHit[];
  /** Of the whole search; empty before the first. */
  total: number | '';
  suggestions: SelectedFilter[];
}

/** What a listing asks for, whichever of its pages. */
export interface ListingSearch extends Omit<ProductSearch, 'from' | 'selectedStore' | 'storeId'> {
  query: string;
}

export interface SearchState {
  /** New objects for every listing and every landing page that is asked for: only the latest is waited for. */
  listing: object;
  landingRequest: object;
  products: EntityState<SearchHit, string>;
  productsState: {
    status: Status;
    productsSearch: QuickSearchResult;
    productsSearchStatus: Status;
    /** What the quick search looked for. */
    quickQuery: string;
    moreProductsStatus: Status;
    /** False once a next page came back empty. */
    previousSearchRetrievedResults: boolean;
    searchTerm: string;
    landingProduct: LandingPage | null;
    landingProductStatus: Status;
    landingPageTitle: string;
    showOutletMenu: boolean;
    showNegadosInfo: boolean;
    showVelmoraDaysBanner: boolean;
  };
  productsExtras: {
    /** Of the whole search, not only of the loaded pages. */
    productQty: number;
    aggregations: Aggregations | null;
    sortOption: SortOption;
    landingPath: string;
    /** The search that filled the first page. */
    search: ListingSearch;
    /** How many pages are loaded. */
    page: number;
    /** What the listing is filtered by. */
    selectedFilters: SelectedFilter[];
    /** What is ticked in an open filter sheet. */
    inSelectionFilters: SelectedFilter[];
  };
}

export const searchInitialState: SearchState = {
  listing: {},
  landingRequest: {},
  products: { ids: [], entities: {} },
  productsState: {
    status: Status.IDLE,
    productsSearch: { results: [], total: '', suggestions: [] },
    productsSearchStatus: Status.IDLE,
    quickQuery: '',
    moreProductsStatus: Status.IDLE,
    previousSearchRetrievedResults: true,
    searchTerm: '',
    landingProduct: null,
    landingProductStatus: Status.IDLE,
    landingPageTitle: '',
    showOutletMenu: false,
    showNegadosInfo: false,
    showVelmoraDaysBanner: false,
  },
  productsExtras: {
    productQty: 0,
    aggregations: null,
    sortOption: relevanceSortOption,
    landingPath: '',
    search: { query: '', type: 'full' },
    page: 1,
    selectedFilters: [],
    inSelectionFilters: [],
  },
};
