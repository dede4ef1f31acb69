import type { SelectedFilter } from '@/domain/search';
import { shouldOpenSuggestions } from '@/domain/suggestions';
import { type ProductSearch, searchProducts } from '@/services/searchService';
import type { AppThunk } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { NOT_SEARCHED, readPage } from './searchOperations';
import { selectSearchState } from './searchSelectors';
import {
  productsSearchClear,
  productsSearchFailed,
  productsSearchInProgress,
  productsSearchSuccess,
} from './searchSlice';

/** The search box's own search: three products, and the ways to more. */
export const fetchSearchProducts =
  (search: Pick<ProductSearch, 'query' | 'from' | 'type'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { query = '' } = search;
    dispatch(productsSearchInProgress(query));
    // Clearing the box takes the result back, also one that is still on its way.
    const isAwaited = () => {
      const { quickQuery, productsSearchStatus } = selectSearchState(getState());
      return quickQuery === query && productsSearchStatus === Status.LOADING;
    };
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
