import { toLandingSegments } from '@/domain/landingPaths';
import type { SelectedFilter, SortOption } from '@/domain/search';
import {
  areSelectedFiltersEqualsToInSelFilters,
  getLandingFilters,
  getSelectedFiltersForRequest,
  newProductsFilter,
  sortValueOptions,
} from '@/domain/searchRequest';
import { keepInRoute } from '@/routes/places';
import type { Listing } from '@/routes/routeParams';
import type { AppThunk, RootState } from '@/state/store';
import { Status } from '@/utils/status';
import type { ListingSearch } from './searchInitialState';
import { fetchMoreProducts, fetchProducts, watchListing } from './searchOperations';
import { selectAllProducts, selectSearchExtras, selectSearchState } from './searchSelectors';
import {
  landingProductResetState,
  listingReplaced,
  productsAddSelectedFilters,
  productsExtrasUpdateSortOption,
  productsResetProductList,
  productsUpdateSelectedFilters,
  setShowNegadosInfo,
  setShowOutletMenu,
  setShowVelmoraDaysBanner,
} from './searchSlice';

export const PAGE_SIZE = 18;
/** As many as a row holds: a list that hasn't become longer doesn't ask for more. */
const ROW = 4;
const NEW_PRODUCTS_PATH = '/lp/novedades/productos';

type OnProductPageFound = (urlKey: string) => void;

interface Change extends Partial<Pick<ListingSearch, 'query' | 'type' | 'newProducts'>> {
  /** Called with a product's URL key when that product is all that the text names. */
  onProductPageFound?: OnProductPageFound;
}

/** Searches again from the first page, as it is filtered and ordered by now. */
export const refreshListing =
  ({ onProductPageFound, ...change }: Change = {}): AppThunk =>
  (dispatch, getState) => {
    const { search, selectedFilters, sortOption } = selectSearchExtras(getState());
    const { query, type, newProducts } = { ...search, ...change };
    const filters = newProducts ? [...selectedFilters, newProductsFilter] : selectedFilters;
    dispatch(productsResetProductList());
    void dispatch(
      fetchProducts({
        query,
        type,
        sortOption,
        newProducts,
        filters: filters.length > 0 ? getSelectedFiltersForRequest(filters) : undefined,
        onProductPageFound,
        isChange: type === 'autocomplete',
      }),
    );
  };

/** Shows the listing as she has narrowed and ordered it by now. */
const showChoice =
  (change?: Change): AppThunk =>
  (dispatch, getState) => {
    const { selectedFilters: filters, sortOption, landingPath } = selectSearchExtras(getState());
    dispatch(refreshListing(change));
    // A brand's name may have led to the brand's page, which she has chosen from.
    const place = landingPath ? toLandingSegments(landingPath) : {};
    keepInRoute({ ...place, choice: { filters, sortOption } });
  };

export const sortListing =
  (sortOption: SortOption): AppThunk =>
  (dispatch, getState) => {
    if (sortOption.id === selectSearchExtras(getState()).sortOption.id) return;
    dispatch(productsExtrasUpdateSortOption(sortOption));
    dispatch(showChoice());
  };

export const filterListing =
  (filters: SelectedFilter[], onProductPageFound?: OnProductPageFound): AppThunk =>
  (dispatch, getState) => {
    const { selectedFilters } = selectSearchExtras(getState());
    if (areSelectedFiltersEqualsToInSelFilters(selectedFilters, filters)) return;
    dispatch(productsUpdateSelectedFilters(filters));
    // The text alone may name a product or a brand: she stays with what she has searched for.
    dispatch(showChoice(filters.length > 0 ? { onProductPageFound } : { type: 'autocomplete' }));
  };

/** Shows the listing as she had narrowed and ordered it before, whatever it began with. */
export const restoreChoice =
  ({ filters, sortOption }: NonNullable<Listing['choice']>): AppThunk =>
  (dispatch) => {
    dispatch(productsUpdateSelectedFilters(filters));
    dispatch(productsExtrasUpdateSortOption(sortOption));
  };

/**
 * She has signed in, or lets a client look on: a range of prices means those that she reads by now, and
 * a client isn't to read what a member pays.
 */
export const fitListingToViewer =
  (isSocia: boolean, clientMode: boolean): AppThunk =>
  (dispatch, getState) => {
    const { selectedFilters, sortOption } = selectSearchExtras(getState());
    const order = sortValueOptions(isSocia).find(({ id }) => id === sortOption.id);
    // What is listed already goes on in its order.
    if (order && order.sortBy !== sortOption.sortBy) {
      dispatch(productsExtrasUpdateSortOption(order));
    }
    const filters = selectedFilters.flatMap((filter) => {
      if (!filter.filterName.startsWith('price_')) return filter;
      if (isSocia && clientMode) return [];
      return { ...filter, filterName: isSocia ? 'price_member' : 'price_customer' };
    });
    dispatch(filterListing(filters));
  };

/** Continues a landing page with the products that its search link stands for, or that she chose there. */
export const searchLandingLink =
  (searchLink: string, choice?: Listing['choice']): AppThunk =>
  (dispatch, getState) => {
    const filters = getLandingFilters(searchLink);
    const newProducts =
      filters.includes(newProductsFilter) ||
      selectSearchExtras(getState()).landingPath === NEW_PRODUCTS_PATH;
    if (choice) dispatch(restoreChoice(choice));
    else {
      for (const filter of filters) {
        if (filter !== newProductsFilter) dispatch(productsAddSelectedFilters(filter));
      }
    }
    dispatch(refreshListing({ query: '', newProducts }));
  };

/** For a store that she has just chosen. A campaign's page lists nothing that another one could change. */
export const showListingInStore = (): AppThunk => (dispatch, getState) => {
  if (selectSearchState(getState()).status !== Status.IDLE) dispatch(refreshListing());
};

export const hasNextPage = (state: RootState): boolean => {
  const { page, productQty } = selectSearchExtras(state);
  const { previousSearchRetrievedResults } = selectSearchState(state);
  return previousSearchRetrievedResults && page * PAGE_SIZE < productQty;
};

export const fetchNextPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { status, moreProductsStatus } = selectSearchState(getState());
  if (status !== Status.SUCCESS || moreProductsStatus === Status.LOADING) return;
  const count = () => selectAllProducts(getState()).length;
  const enough = count() + ROW;
  const isSameListing = watchListing(getState);
  // Some pages hold hardly anything but products that are sold out, which the listing leaves out.
  while (count() < enough && hasNextPage(getState())) {
    const from = selectSearchExtras(getState()).page * PAGE_SIZE;
    await dispatch(fetchMoreProducts(from));
    const { moreProductsStatus: outcome } = selectSearchState(getState());
    if (!isSameListing() || outcome !== Status.SUCCESS) return;
  }
};

/** Nothing of a listing stays for the next one. */
export const leaveListing = (): AppThunk => (dispatch) => {
  dispatch(landingProductResetState());
  dispatch(listingReplaced());
  dispatch(setShowOutletMenu(false));
  dispatch(setShowVelmoraDaysBanner(false));
  dispatch(setShowNegadosInfo(false));
};
