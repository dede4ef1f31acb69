import { useEffect, useLayoutEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { HomeRoutes } from '@/routes/routeParams';
import { reloadProduct, reportVisit, showProduct } from '@/state/product/productPageOperations';
import { selectIsProductMissing } from '@/state/product/productSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { getEstimatesThunk } from '@/state/user/userOperations';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { useSeen } from '@/utils/useSeen';

/**
 * Loads the product that the page is opened for, and again when another store is chosen. Answers the
 * key of the one on show.
 *
 * A page can be opened for the same product again, from the bag for instance, after another one has
 * taken its place: so it follows the parameters as a whole, which are new each time.
 */
export const useProductPage = (
  navigation: { goBack: () => void },
  opened: HomeRoutes['Product'],
): string | null => {
  const dispatch = useDispatch<AppDispatch>();
  const shownKey = useSelector(({ product }: RootState) => product.urlKey);
  const isMissing = useSelector(selectIsProductMissing);
  const store = useSelector(selectUserSelStore);
  const loadedStore = useRef(store);
  const isSeen = useSeen();

  // Before the first picture of the page, so that it has what the listing knows.
  useLayoutEffect(() => {
    if (isSeen) void dispatch(showProduct(opened.urlKey));
  }, [dispatch, opened, isSeen]);

  useEffect(() => {
    if (!isSeen) return;
    dispatch(reportVisit(opened.urlKey));
    void dispatch(getEstimatesThunk());
  }, [dispatch, opened, isSeen]);

  useEffect(() => {
    if (store === loadedStore.current) return;
    loadedStore.current = store;
    if (!shownKey) return;
    dispatch(reloadProduct());
    dispatch(reportVisit(opened.urlKey));
  }, [dispatch, store, opened, shownKey]);

  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [navigation, isMissing]);

  return shownKey;
};
