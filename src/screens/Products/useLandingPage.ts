import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { HomeRoutes } from '@/routes/routeParams';
import { continueListing, searchLandingLink } from '@/state/search/listingOperations';
import { openListingLink } from '@/state/search/searchOperations';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { setLandingProductTitle } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import { upperCapitalLetters } from '@/utils/formatting';

/** Opens the landing page that the screen's address names, and lists its products below it. */
export const useLandingPage = (params: HomeRoutes['Products']) => {
  const dispatch = useDispatch<AppDispatch>();
  const { landingProduct, searchTerm } = useSelector(selectSearchState);
  const { landingPath } = useSelector(selectSearchExtras);
  const path = getPath(params);

  useEffect(() => {
    dispatch(path ? openListingLink(`/lp/${path}`) : continueListing());
  }, [dispatch, path]);

  useEffect(() => {
    if (landingPath && searchTerm) {
      dispatch(setLandingProductTitle(upperCapitalLetters(searchTerm.toLowerCase())));
    }
  }, [dispatch, landingPath, searchTerm]);

  useEffect(() => {
    if (landingProduct?.search_link) dispatch(searchLandingLink(landingProduct.search_link));
  }, [dispatch, landingProduct]);
};

const getPath = (params: HomeRoutes['Products']) =>
  params?.firstParam &&
  [
    params.firstParam,
    params.secondParam,
    params.thirdParam,
    params.forthParam,
    params.fifthParam,
    params.sixthParam,
    params.seventhParam,
  ]
    .filter(Boolean)
    .join('/');
