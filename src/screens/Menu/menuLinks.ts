import { NEGADOS, VELMORA_DAYS } from '@/config/constants';
import { leaveListing } from '@/state/search/listingOperations';
import { searchByLink, searchLandingProducts } from '@/state/search/searchOperations';
import { setShowNegadosInfo, setShowVelmoraDaysBanner } from '@/state/search/searchSlice';
import type { AppThunk } from '@/state/store';

/** Begins the listing that a menu entry stands for: a search or a landing page. */
export const listMenuEntry =
  (url: string, name: string): AppThunk =>
  (dispatch) => {
    dispatch(leaveListing());
    if (name === NEGADOS) dispatch(setShowNegadosInfo(true));
    if (url.includes('/buscar?')) {
      dispatch(searchByLink(url));
      return;
    }
    if (name === VELMORA_DAYS) dispatch(setShowVelmoraDaysBanner(true));
    void dispatch(searchLandingProducts(url, (link) => dispatch(searchByLink(link)), name));
  };
