import type { KeptSlice } from '@/state/keptSlices';
import { Status } from '@/utils/status';
import { leaveListing, refreshListing } from './listingOperations';
import { listings, reloadLandingPage } from './searchOperations';
import { selectSearchState } from './searchSelectors';

/** A listing is found as it was left, though other screens may have listed products meanwhile. */
export const keptListing: KeptSlice = {
  slice: 'search',
  identify: ({ search }) => search.listing,
  resume: () => (dispatch, getState) => {
    listings.cancel();
    const { status, landingProductStatus } = selectSearchState(getState());
    if (landingProductStatus === Status.LOADING) dispatch(reloadLandingPage());
    else if (status === Status.LOADING) dispatch(refreshListing());
  },
  leave: leaveListing,
};
