import { getLandingProductPage } from '@/services/searchService';
import type { AppThunk } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { PAGE_SIZE } from './listingOperations';
import { inOrder, readPage, searchOn, watchListing } from './searchOperations';
import { selectAllProducts, selectSearchExtras, selectSearchState } from './searchSelectors';
import { landingProductSuccess, listingReread } from './searchSlice';

/**
 * What everything costs by now that a listing shows, as far down as she has come; her place in it stays.
 * Answers whether it could be read.
 */
export const rereadListing = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { search, page, landingPath } = selectSearchExtras(getState());
  const { status, landingProduct } = selectSearchState(getState());
  const selectedStore = selectUserSelStore(getState());
  const shown = selectAllProducts(getState()).length;
  const isSameListing = watchListing(getState);
  const readFrom = async (from: number) =>
    readPage(await searchOn({ ...search, from, selectedStore }));
  const count = status === Status.SUCCESS ? page : 0;
  try {
    const [campaign, pages] = await Promise.all([
      landingProduct && getLandingProductPage(landingPath),
      Promise.all(Array.from({ length: count }, (_, at) => readFrom(at * PAGE_SIZE))),
    ]);
    if (!isSameListing()) return false;
    if (campaign) dispatch(landingProductSuccess(inOrder(campaign)));
    const [first] = pages;
    if (first) {
      const { hits, aggregations } = first;
      // She may have gone further down meanwhile.
      const since = selectAllProducts(getState()).slice(shown);
      dispatch(
        listingReread({
          hits: [...pages.flatMap((each) => each.hits.hits), ...since],
          total: hits.total.value,
          aggregations,
        }),
      );
    }
    return true;
  } catch {
    return false;
  }
};
