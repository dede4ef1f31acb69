import type { LandingPage } from '@/domain/content';
import type {
  SearchPage,
  SearchRequestFilter,
  SearchResult,
  SelectedFilter,
} from '@/domain/search';
import {
  getSelectedFiltersForRequest,
  mapFiltersAndSortOptions,
  parseLinkQuery,
} from '@/domain/searchRequest';
import {
  getLandingProductPage,
  type ProductSearch,
  type SearchSort,
  searchProducts,
} from '@/services/searchService';
import { Status } from '@/state/status';
import type { AppThunk } from '@/state/store';
import { selectUserIsSocia, selectUserSelStore } from '@/state/user/userSelectors';
import { upperCapitalLetters } from '@/utils/formatting';
import { latest } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { selectSearchExtras, selectSearchState } from './searchSelectors';
import {
  fetchProductsFulfilled,
  fetchProductsPending,
  fetchProductsRejected,
  landingProductFailed,
  landingProductInProgress,
  landingProductResetState,
  landingProductSuccess,
  listingReplaced,
  moreProductsFailed,
  moreProductsInProgress,
  moreProductsSuccess,
  productsExtrasUpdateLandingPath,
  productsExtrasUpdateSortOption,
  productsResetProductList,
  productsSearchFailed,
  productsSearchInProgress,
  productsSearchSuccess,
  productsUpdateSelectedFilters,
  setLandingProductTitle,
} from './searchSlice';

interface ListingSearch {
  query?: string;
  sortOption?: SearchSort;
  from: number;
  type?: ProductSearch['type'];
  filters?: SearchRequestFilter;
  newProducts?: boolean;
}

interface FirstPageSearch extends ListingSearch {
  /** Called with a product's URL key when the text names that product. */
  onProductPageFound?: (urlKey: string) => void;
  /** For this search only. */
  storeId?: number;
}

const NOT_SEARCHED = 'Ha ocurrido un error al obtener los resultados';

/** A newer first page makes the older ones worthless, and the next pages of their listings. */
export const listings = latest();
const quickSearches = latest();
const landingPages = latest();

const readPage = (result: SearchResult): SearchPage => {
  if (!('hits' in result)) throw new Error('No page of hits');
  return result;
};

/** Begins a listing. Its filters and order are the caller's to keep in the state. */
export const fetchProducts =
  ({
    query = '',
    type = 'full',
    onProductPageFound,
    ...search
  }: FirstPageSearch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = listings.begin();
    if (query) dispatch(forgetAwaitedLandingPage());
    dispatch(fetchProductsPending());
    try {
      const selectedStore = selectUserSelStore(getState());
      const result = await searchProducts({ ...search, query, type, selectedStore });
      if (!isLatest()) return;
      const listed = { searchTerm: query, from: search.from };
      if ('landingPage' in result) {
        dispatch(productsExtrasUpdateLandingPath(result.landingPath));
        void dispatch(fetchLandingProduct(result.landingPath));
        dispatch(fetchProductsFulfilled(listed));
      } else if ('productPage' in result) {
        dispatch(fetchProductsFulfilled(listed));
        onProductPageFound?.(result.productSlug);
      } else {
        const { hits, aggregations } = readPage(result);
        const found = { hits: hits.hits, total: hits.total.value, aggregations };
        dispatch(fetchProductsFulfilled({ ...listed, found }));
      }
    } catch {
      if (isLatest()) dispatch(fetchProductsRejected());
    }
  };

export const fetchMoreProducts =
  ({ query = '', type = 'full', ...search }: ListingSearch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameListing = listings.watch();
    dispatch(moreProductsInProgress());
    try {
      const selectedStore = selectUserSelStore(getState());
      const result = await searchProducts({ ...search, query, type, selectedStore });
      if (!isSameListing()) return;
      dispatch(moreProductsSuccess(readPage(result).hits.hits));
    } catch {
      if (!isSameListing()) return;
      showToastError(NOT_SEARCHED);
      dispatch(moreProductsFailed());
    }
  };

/** The quick search of the search box. */
export const fetchSearchProducts =
  (search: Pick<ProductSearch, 'query' | 'from' | 'type'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = quickSearches.begin();
    // Clearing the box takes the result back, also one that is still on its way.
    const isAwaited = () =>
      isLatest() && selectSearchState(getState()).productsSearchStatus === Status.LOADING;
    dispatch(productsSearchInProgress());
    try {
      const selectedStore = selectUserSelStore(getState());
      const { hits, aggregations } = readPage(await searchProducts({ ...search, selectedStore }));
      const suggest = (filterName: 'brand' | 'department', count: number): SelectedFilter[] => {
        const facet = aggregations[filterName];
        if (!facet) throw new Error(`No facet ${filterName}`);
        return facet.buckets.slice(0, count).map((bucket) => ({ ...bucket, filterName }));
      };
      const result = {
        results: hits.hits.slice(0, 3),
        total: hits.total.value,
        suggestions: [...suggest('brand', 1), ...suggest('department', 2)],
      };
      if (isAwaited()) dispatch(productsSearchSuccess(result));
    } catch {
      if (!isAwaited()) return;
      showToastError(NOT_SEARCHED);
      dispatch(productsSearchFailed());
    }
  };

/** Nothing when it failed, or when the listing that wanted it has been left. */
const loadLandingPage =
  (path: string): AppThunk<Promise<LandingPage | undefined>> =>
  async (dispatch, getState) => {
    const isLatest = landingPages.begin();
    const isAwaited = () => isLatest() && isAwaitingLandingPage(getState());
    dispatch(landingProductInProgress());
    try {
      const page = await getLandingProductPage(path);
      return isAwaited() ? page : undefined;
    } catch {
      if (isAwaited()) {
        showToastError(NOT_SEARCHED);
        dispatch(landingProductFailed());
      }
      return undefined;
    }
  };

const isAwaitingLandingPage = (state: Parameters<typeof selectSearchState>[0]) =>
  selectSearchState(state).landingProductStatus === Status.LOADING;

/** Whoever searches for something else meanwhile doesn't want it any more. */
const forgetAwaitedLandingPage = (): AppThunk => (dispatch, getState) => {
  if (isAwaitingLandingPage(getState())) dispatch(landingProductResetState());
};

const inOrder = (page: LandingPage): LandingPage => {
  const { block_slider } = page;
  if (!block_slider) return page;
  const items = [...block_slider.items].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
  return { ...page, block_slider: { ...block_slider, items } };
};

export const fetchLandingProduct =
  (path: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const page = await dispatch(loadLandingPage(path));
    if (page) dispatch(landingProductSuccess(inOrder(page)));
  };

/** Opens a landing page in the listing, or the search that the page stands for. */
export const searchLandingProducts =
  (path: string, openSearchLink: (link: string) => void, title?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    listings.cancel();
    dispatch(listingReplaced());
    dispatch(productsExtrasUpdateLandingPath(path));
    dispatch(setLandingProductTitle(upperCapitalLetters(title?.toLowerCase() ?? '')));
    const page = await dispatch(loadLandingPage(path));
    if (!page) return;
    const { block_products, block_slider, block_banner, search_link } = page;
    if (search_link && !block_products && !block_slider && !block_banner) {
      dispatch(landingProductResetState());
      openSearchLink(search_link);
      return;
    }
    dispatch(landingProductSuccess(inOrder(page)));
  };

/** Asks once more for the landing page that the listing is waiting for, or that could not be had. */
export const reloadLandingPage = (): AppThunk => (dispatch, getState) => {
  const { landingPath } = selectSearchExtras(getState());
  const { landingPageTitle } = selectSearchState(getState());
  const openSearchLink = (link: string) => dispatch(searchByLink(link));
  void dispatch(searchLandingProducts(landingPath, openSearchLink, landingPageTitle));
};

/** Begins the listing that a link to the web shop's search describes; `query` replaces its text. */
export const searchByLink =
  (link: string, query?: string): AppThunk =>
  (dispatch, getState) => {
    const parameters = parseLinkQuery(link);
    const { filters, sortOptions } = mapFiltersAndSortOptions(
      parameters,
      selectUserIsSocia(getState()),
    );
    dispatch(forgetAwaitedLandingPage());
    dispatch(productsResetProductList());
    if (sortOptions) dispatch(productsExtrasUpdateSortOption(sortOptions));
    dispatch(productsUpdateSelectedFilters(filters));
    void dispatch(
      fetchProducts({
        query: query || [parameters.q].flat()[0] || '',
        from: 0,
        type: link.includes('q=') && !link.includes('q=&') ? 'autocomplete' : 'full',
        sortOption: selectSearchExtras(getState()).sortOption,
        filters: getSelectedFiltersForRequest(filters),
      }),
    );
  };
