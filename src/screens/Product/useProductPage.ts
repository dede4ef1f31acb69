import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { HomeRoutes } from '@/routes/routeParams';
import { reloadProduct, reportVisit, showProduct } from '@/state/product/productPageOperations';
import { selectIsProductMissing } from '@/state/product/productSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { getEstimatesThunk } from '@/state/user/userOperations';
import { selectUserSelStore, selectUsualPostcode } from '@/state/user/userSelectors';
import { useSeen } from '@/utils/useSeen';

export interface ProductNavigation {
  goBack: () => void;
  setParams(params: HomeRoutes['Product']): void;
}

/** What the page was opened for last, whatever has taken its place since. */
const useOpened = (params: HomeRoutes['Product']): HomeRoutes['Product'] => {
  const [opened, setOpened] = useState(params);
  if (params === opened || params.isSwitched) return opened;
  setOpened(params);
  return params;
};

/**
 * Loads the product that the page is opened for, and again when another store is chosen. Answers
 * what that was, and the key of the one on show, which the route keeps for a reload and for messages.
 *
 * A page can be opened for the same product again, from the bag for instance, after another one has
 * taken its place: so it follows the parameters as a whole, which are new each time.
 */
export const useProductPage = (navigation: ProductNavigation, params: HomeRoutes['Product']) => {
  const dispatch = useDispatch<AppDispatch>();
  const shownKey = useSelector(({ product }: RootState) => product.urlKey);
  const isMissing = useSelector(selectIsProductMissing);
  const store = useSelector(selectUserSelStore);
  const loadedStore = useRef(store);
  const postcode = useSelector(selectUsualPostcode);
  const opened = useOpened(params);
  const isSeen = useSeen();

  // Before the first picture of the page, so that it has what the listing knows.
  useLayoutEffect(() => {
    if (isSeen) void dispatch(showProduct(opened.urlKey));
  }, [dispatch, opened, isSeen]);

  useEffect(() => {
    if (isSeen) dispatch(reportVisit(opened.urlKey));
  }, [dispatch, opened, isSeen]);

  // She may sign in from here, or change her address meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is asked for with each product, and address
  useEffect(() => {
    if (isSeen) void dispatch(getEstimatesThunk());
  }, [dispatch, opened, isSeen, postcode]);

  useEffect(() => {
    if (store === loadedStore.current) return;
    loadedStore.current = store;
    if (!shownKey) return;
    dispatch(reloadProduct());
    dispatch(reportVisit(opened.urlKey));
  }, [dispatch, store, opened, shownKey]);

  const keepInRoute = useEffectEvent((urlKey: string) => {
    if (urlKey !== params.urlKey) navigation.setParams({ urlKey, isSwitched: true });
  });
  useEffect(() => {
    if (shownKey) keepInRoute(shownKey);
  }, [shownKey]);

  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [navigation, isMissing]);

  return { opened, urlKey: shownKey };
};
