import { useEffect, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Listing } from '@/routes/routeParams';
import { showListing } from '@/state/search/beginListing';
import { searchLandingLink } from '@/state/search/listingOperations';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { setLandingProductTitle } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import { upperCapitalLetters } from '@/utils/formatting';

/** Shows what the listing's page was opened for, and a landing page's products below it. */
export const useListing = (params: Listing | undefined) => {
  const dispatch = useDispatch<AppDispatch>();
  const { landingProduct, searchTerm } = useSelector(selectSearchState);
  const { landingPath } = useSelector(selectSearchExtras);

  // Before the pages above it open, which know what it lists.
  useLayoutEffect(() => dispatch(showListing(params)), [dispatch, params]);

  useEffect(() => {
    if (landingPath && searchTerm) {
      dispatch(setLandingProductTitle(upperCapitalLetters(searchTerm.toLowerCase())));
    }
  }, [dispatch, landingPath, searchTerm]);

  useEffect(() => {
    if (landingProduct?.search_link) dispatch(searchLandingLink(landingProduct.search_link));
  }, [dispatch, landingProduct]);
};
