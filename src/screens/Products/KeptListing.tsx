import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Provider, useDispatch, useStore } from 'react-redux';
import { leaveListing, refreshListing } from '@/state/search/listingOperations';
import { reloadLandingPage } from '@/state/search/searchOperations';
import { selectSearchState } from '@/state/search/searchSelectors';
import { Status } from '@/state/status';
import type { AppDispatch, RootState } from '@/state/store';
import { keepListing } from './keepListing';

/**
 * While other screens cover it, a listing stays as it was left, though they may list products of
 * their own. It takes its place in the store back when she returns.
 */
export const KeptListing = ({ children }: { children: ReactNode }) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const [kept] = useState(() => keepListing(store));

  useEffect(() => {
    const stopCovering = navigation.addListener('blur', kept.cover);
    const stopUncovering = navigation.addListener('focus', () => {
      const wasReplaced = kept.isReplaced();
      kept.uncover();
      // What it was waiting for when it was left has been dropped.
      const { status, landingProductStatus } = selectSearchState(store.getState());
      if (!wasReplaced) return;
      if (landingProductStatus === Status.LOADING) dispatch(reloadLandingPage());
      else if (status === Status.LOADING) dispatch(refreshListing());
    });
    return () => {
      stopCovering();
      stopUncovering();
      if (!kept.isReplaced()) dispatch(leaveListing());
    };
  }, [dispatch, kept, navigation, store]);

  return <Provider store={kept.store}>{children}</Provider>;
};
