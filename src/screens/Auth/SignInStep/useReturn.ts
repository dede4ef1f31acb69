import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { openFlow } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { type RouteName, Routes } from '@/routes/routes';
import {
  applyNewCartLoadingSelector,
  newCartDataLoadingSelector,
} from '@/state/cart/cartSelectors';
import { Status } from '@/utils/status';

export type SignInNavigation = Pick<
  FlowScreenProps<AuthRoutes, keyof AuthRoutes>['navigation'],
  'getParent' | 'getState' | 'reset'
>;

/** The screen that asked her to sign in: the first step was opened with it, and lies below. */
export const findAsker = ({ getState }: SignInNavigation): RouteName | undefined => {
  const { params } = getState().routes.find(({ name }) => name === Routes.Login) ?? {};
  return params && 'previousScreen' in params ? params.previousScreen : undefined;
};

/** Back to the first step, and to it alone: a link may have opened a later one with nothing below. */
export const startOver = (navigation: SignInNavigation): void => {
  const params = { previousScreen: findAsker(navigation) };
  navigation.reset({ index: 0, routes: [{ name: Routes.Login, params }] });
};

/**
 * Brings her back to where she was asked to sign in; from the bag, on to the checkout, and to the
 * membership or the renewal for which she came.
 */
export const useReturn = (
  isSignedIn: boolean,
  previousRoute: RouteName | undefined,
  navigation: SignInNavigation,
) => {
  const bagStatus = useSelector(applyNewCartLoadingSelector);
  const isBagLoading = useSelector(newCartDataLoadingSelector);

  useEffect(() => {
    if (!isSignedIn) return;
    const flow = navigation.getParent();
    // Something else may lie on top by now.
    const close = () => flow?.dispatch({ ...StackActions.pop(), target: flow.getState().key });
    if (previousRoute === Routes.Reaffiliate || previousRoute === Routes.Onboarding) {
      navigation.reset({ index: 0, routes: [{ name: previousRoute }] });
    } else if (previousRoute !== Routes.CartList) {
      close();
    } else if (bagStatus === Status.FAILED) {
      close();
      openFlow('CheckoutFlow', { screen: 'CartList' });
    } else if (bagStatus === Status.SUCCESS && !isBagLoading) {
      // A link may have opened the bag over the sign-in, which would lead to the checkout for ever.
      close();
      // The bag lies below, for the way back.
      openFlow('CheckoutFlow', { screen: 'CheckoutFlow', initial: false });
    }
  }, [isSignedIn, previousRoute, bagStatus, isBagLoading, navigation]);
};
