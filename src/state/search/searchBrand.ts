import { getSelectedFiltersForRequest } from '@/domain/searchRequest';
import type { AppThunk } from '@/state/store';
import { fetchProducts } from './searchOperations';
import { selectAggregationsSearchExtras } from './searchSelectors';
import { listingReplaced, productsUpdateSelectedFilters } from './searchSlice';

/** Begins a listing of a brand's products: by its filter where the last search had it, else by its name. */
export const searchBrand =
  (brand: string): AppThunk =>
  (dispatch, getState) => {
    const bucket = selectAggregationsSearchExtras(getState())?.brand?.buckets.find(
      ({ key }) => key === brand,
    );
    dispatch(listingReplaced());
    if (!bucket) {
      void dispatch(fetchProducts({ query: brand, type: 'autocomplete' }));
      return;
    }
    const filters = [{ ...bucket, filterName: 'brand' }];
    dispatch(productsUpdateSelectedFilters(filters));
    void dispatch(fetchProducts({ filters: getSelectedFiltersForRequest(filters) }));
  };
