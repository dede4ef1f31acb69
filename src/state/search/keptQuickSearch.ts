import type { KeptSlice } from '@/state/keptSlices';
import { productsSearchClear } from './searchSlice';

/** The search box is found as it was left, though another one may have been opened above it. */
export const keptQuickSearch: KeptSlice = {
  slice: 'search',
  identify: ({ search }) => search.productsState.productsSearch,
  // The screen itself goes on searching for what stands in its box.
  resume: () => () => {},
  leave: () => (dispatch) => void dispatch(productsSearchClear()),
};
