import type { SelectedFilter } from '@/domain/search';
import { shouldOpenSuggestions } from '@/domain/suggestions';
import { type ProductSearch, searchProducts } from '@/services/searchService';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import type { QuickSearchResult } from './searchInitialState';
import { NOT_SEARCHED, readPage } from './searchOperations';
import { selectSearchState } from './searchSelectors';
import {
  productsSearchClear,
  productsSearchFailed,
  productsSearchInProgress,
  productsSearchSuccess,
} from './searchSlice';

/** Three products, and the ways to more. */
const find = async (
  search: Pick<ProductSearch, 'query' | 'from' | 'type'>,
  state: RootState,
): Promise<QuickSearchResult> => {
  const selectedStore = selectUserSelStore(state);
  const { hits, aggregations } = readPage(await searchProducts({ ...search, selectedStore }));
  const suggest = (filterName: 'brand' | 'department', count: number): SelectedFilter[] => {
    const facet = aggregations[filterName];
    if (!facet) throw new Error(`No facet ${filterName}`);
    return facet.buckets.slice(0, count).map((bucket) => ({ ...bucket, filterName }));
  };
  return {
    results: hits.hits.slice(0, 3),
    total: hits.total.value,
    suggestions: [...suggest('brand', 1), ...suggest('department', 2)],
  };
};

const isAt = (state: RootState, query: string, status: Status): boolean => {
  const { quickQuery, productsSearchStatus } = selectSearchState(state);
  return quickQuery === query && productsSearchStatus === status;
};

/** The search box's own search. */
export const fetchSearchProducts =
  (search: Parameters<typeof find>[0]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { query = '' } = search;
    dispatch(productsSearchInProgress(query));
    // Clearing the box takes the result back, also one that is still on its way.
    const isAwaited = () => isAt(getState(), query, Status.LOADING);
    try {
      const result = await find(search, getState());
      if (isAwaited()) dispatch(productsSearchSuccess(result));
    } catch {
      if (!isAwaited()) return;
      showToastError(NOT_SEARCHED);
      dispatch(productsSearchFailed());
    }
  };

/** What the products in the search box cost by now. Answers whether it could be read. */
export const rereadQuickSearch = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { quickQuery: query } = selectSearchState(getState());
  const isShown = () => isAt(getState(), query, Status.SUCCESS);
  if (!isShown()) return false;
  const result = await find({ query, from: 0, type: 'autocomplete' }, getState()).catch(() => null);
  if (!result || !isShown()) return false;
  dispatch(productsSearchSuccess(result));
  return true;
};

/** Nobody looks at the search box any more: what is still on its way there is dropped. */
export const leaveQuickSearch = (): AppThunk => (dispatch, getState) => {
  if (selectSearchState(getState()).productsSearchStatus === Status.LOADING) {
    dispatch(productsSearchClear());
  }
};

/** Shows what the text finds, unless that is on show already. */
export const searchAsTyped =
  (text: string): AppThunk =>
  (dispatch, getState) => {
    const { productsSearchStatus, quickQuery } = selectSearchState(getState());
    if (!shouldOpenSuggestions(text)) dispatch(productsSearchClear());
    else if (text !== quickQuery || productsSearchStatus !== Status.SUCCESS) {
      void dispatch(fetchSearchProducts({ query: text, from: 0, type: 'autocomplete' }));
    }
  };
