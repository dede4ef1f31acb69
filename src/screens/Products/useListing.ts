import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Listing } from '@/routes/routeParams';
import { showListing } from '@/state/search/beginListing';
import { fitListingToViewer, searchLandingLink } from '@/state/search/listingOperations';
import { rereadListing } from '@/state/search/rereadListing';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { setLandingProductTitle } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import {
  selectUserClientMode,
  selectUserIsSocia,
  selectUserSelStore,
} from '@/state/user/userSelectors';
import { upperCapitalLetters } from '@/utils/formatting';
import { useFreshData } from '@/utils/useFreshData';
import { useSeen } from '@/utils/useSeen';

/** Shows what the listing's page was opened for, and a landing page's products below it. */
export const useListing = (params: Listing | undefined) => {
  const dispatch = useDispatch<AppDispatch>();
  const { landingProduct, searchTerm } = useSelector(selectSearchState);
  const { landingPath } = useSelector(selectSearchExtras);

  const isSocia = useSelector(selectUserIsSocia);
  const clientMode = useSelector(selectUserClientMode);

  const isSeen = useSeen();

  // Before the first picture of the page, which then waits for products instead of missing them.
  useLayoutEffect(() => {
    if (isSeen) dispatch(showListing(params));
  }, [dispatch, params, isSeen]);

  useEffect(() => {
    if (isSeen) dispatch(fitListingToViewer(isSocia, clientMode));
  }, [dispatch, isSocia, clientMode, isSeen]);

  useEffect(() => {
    if (landingPath && searchTerm) {
      dispatch(setLandingProductTitle(upperCapitalLetters(searchTerm.toLowerCase())));
    }
  }, [dispatch, landingPath, searchTerm]);

  const searchLink = useEffectEvent((link: string) =>
    dispatch(searchLandingLink(link, params?.choice)),
  );
  const link = landingProduct?.search_link;
  useEffect(() => {
    if (link) searchLink(link);
  }, [link]);

  useFreshData(() => dispatch(rereadListing()));

  const store = useSelector(selectUserSelStore);
  const listedStore = useRef(store);
  useEffect(() => {
    if (store === listedStore.current) return;
    listedStore.current = store;
    // Chosen elsewhere: for one that she chooses here, the listing has begun anew already.
    void dispatch(rereadListing());
  }, [dispatch, store]);
};
