import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { reloadProduct, reportVisit, showProduct } from '@/state/product/productPageOperations';
import { selectProductLoadingStatus } from '@/state/product/productSelectors';
import { Status } from '@/state/status';
import type { AppDispatch, RootState } from '@/state/store';
import { getEstimatesThunk } from '@/state/user/userOperations';
import { selectUserSelStore } from '@/state/user/userSelectors';

/**
 * Loads the product that the page is opened for, and again when another store is chosen. Answers the
 * key of the one on show; null for a moment, in which the state still has another page's product.
 */
export const useProductPage = (
  navigation: { goBack: () => void },
  routeKey: string,
): string | null => {
  const dispatch = useDispatch<AppDispatch>();
  const shownKey = useSelector(({ product }: RootState) => product.urlKey);
  const status = useSelector(selectProductLoadingStatus);
  const store = useSelector(selectUserSelStore);
  const loadedStore = useRef(store);
  const [isOpen, setOpen] = useState(false);

  // Before the first picture of the page, so that it has what the listing knows.
  useLayoutEffect(() => {
    void dispatch(showProduct(routeKey));
    setOpen(true);
  }, [dispatch, routeKey]);

  useEffect(() => {
    dispatch(reportVisit(routeKey));
    void dispatch(getEstimatesThunk());
  }, [dispatch, routeKey]);

  useEffect(() => {
    if (store === loadedStore.current) return;
    loadedStore.current = store;
    dispatch(reloadProduct());
    dispatch(reportVisit(routeKey));
  }, [dispatch, store, routeKey]);

  const isGone = isOpen && status === Status.FAILED;
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [navigation, isGone]);

  return isOpen ? shownKey : null;
};
