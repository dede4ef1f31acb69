import { VELMORA_DAYS } from '@/config/constants';
import { toLandingPath } from '@/domain/landingPaths';
import type { Listing } from '@/routes/routeParams';
import type { AppThunk } from '@/state/store';
import { Status } from '@/utils/status';
import { leaveListing, refreshListing, restoreChoice } from './listingOperations';
import { openListingLink, searchByLink, searchLandingProducts } from './searchOperations';
import { selectAggregationsSelectedFilters, selectSearchState } from './searchSelectors';
import {
  productsUpdateSelectedFilters,
  setShowNegadosInfo,
  setShowVelmoraDaysBanner,
} from './searchSlice';

/** Asks for what a listing's page is opened for, whatever the page listed before. */
export const beginListing =
  (
    { link, menuEntry, query = '', filters = [], choice, ...segments }: Listing = {},
    onProductPageFound?: (urlKey: string) => void,
  ): AppThunk =>
  (dispatch) => {
    const place = toLandingPath(segments) ?? link;
    dispatch(leaveListing());
    const isFromMenu = menuEntry !== undefined;
    if (isFromMenu && place?.includes('negados=true')) dispatch(setShowNegadosInfo(true));
    if (!place) {
      dispatch(productsUpdateSelectedFilters(filters));
      if (choice) dispatch(restoreChoice(choice));
      dispatch(refreshListing({ query, onProductPageFound }));
    } else if (!isFromMenu || place.includes('/buscar?')) {
      dispatch(openListingLink(place, choice));
    } else {
      if (menuEntry === VELMORA_DAYS) dispatch(setShowVelmoraDaysBanner(true));
      const openSearchLink = (found: string) => dispatch(searchByLink(found, '', choice));
      void dispatch(searchLandingProducts(place, openSearchLink, menuEntry));
    }
  };

/** Begins a listing from its page, unless that was done before it opened. After a reload it wasn't. */
export const showListing =
  (listing?: Listing): AppThunk =>
  (dispatch, getState) => {
    const { status, landingProductStatus } = selectSearchState(getState());
    const isEmpty = status === Status.IDLE && landingProductStatus === Status.IDLE;
    // What she chooses is kept in the route as the very list that the state holds.
    const isChosenHere = listing?.choice?.filters === selectAggregationsSelectedFilters(getState());
    if (isEmpty || !(listing?.pageId || isChosenHere)) dispatch(beginListing(listing));
  };
