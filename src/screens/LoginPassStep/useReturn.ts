import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { openFlow } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { type RouteName, Routes } from '@/routes/routes';
import {
  applyNewCartLoadingSelector,
  newCartDataLoadingSelector,
} from '@/state/cart/cartSelectors';
import { Status } from '@/state/status';

/** Brings her back to where she was asked to sign in; from the bag, on to the checkout. */
export const useReturn = (
  isSignedIn: boolean,
  previousRoute: RouteName | undefined,
  navigation: FlowScreenProps<AuthRoutes, 'LoginPassStep'>['navigation'],
) => {
  const bagStatus = useSelector(applyNewCartLoadingSelector);
  const isBagLoading = useSelector(newCartDataLoadingSelector);

  useEffect(() => {
    if (!isSignedIn) return;
    if (previousRoute !== Routes.CartList) {
      navigation.getParent()?.goBack();
    } else if (bagStatus === Status.FAILED) {
      openFlow('CheckoutFlow', { screen: 'CartList' });
    } else if (bagStatus === Status.SUCCESS && !isBagLoading) {
      // The bag lies below, for the way back.
      openFlow('CheckoutFlow', { screen: 'CheckoutFlow', initial: false });
    }
  }, [isSignedIn, previousRoute, bagStatus, isBagLoading, navigation]);
};
