import type { AggregationBucket } from '@/domain/search';
import type { AppDispatch } from '@/state/store';
import { productsAddInSelectionFilters, productsRemoveInSelectionFilters } from './searchSlice';

/** Ticks a value of a facet in the open filter sheet. */
export const addFilterToInSelection = (
  dispatch: AppDispatch,
  value: AggregationBucket,
  filterName: string,
): void => {
  dispatch(productsAddInSelectionFilters({ ...value, filterName }));
};

export const removeFilterFromInSelection = (
  dispatch: AppDispatch,
  value: AggregationBucket,
  filterName: string,
): void => {
  dispatch(productsRemoveInSelectionFilters({ ...value, filterName }));
};
