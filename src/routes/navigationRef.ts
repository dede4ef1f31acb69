import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { createRef, type RefObject } from 'react';
import type { RootRoutes } from './routeParams';
import { Routes } from './routes';

/** The root navigation container, for code that is no screen; empty until it is mounted. */
export const navigationRef = createRef<NavigationContainerRef<RootRoutes>>();

/**
 * For the container itself. Android may make the app's window anew before it lets go of the old one,
 * which then takes nothing from the new.
 */
export const holdContainer = (container: NavigationContainerRef<RootRoutes> | null) => {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
};

const openKeys = (state?: NavigationState | PartialState<NavigationState>): unknown[] => {
  const route = state?.routes[state.index ?? 0];
  return route ? [route.key, ...openKeys(route.state)] : [];
};

/**
 * Asked after a wait, tells whether the screen is still open that was open before it. While a flow opens,
 * it stands for its first screen.
 */
export const watchScreen = (): (() => boolean) => {
  const key = navigationRef.current?.getCurrentRoute()?.key;
  return () => !key || openKeys(navigationRef.current?.getRootState()).includes(key);
};

/** True while the container can navigate. */
export const isReadyRef: RefObject<boolean | undefined> = { current: undefined };

const SHOP = Routes.BottomTabNavigator;

/**
 * Asks the root stack itself. Some names stand for a flow and for a screen in it, and the innermost
 * stack would answer first. What depends on the open flows is asked for with a function.
 */
export const askRootStack = (
  action: NavigationAction | ((root: NavigationState) => NavigationAction),
): void => {
  const root = navigationRef.current?.getRootState();
  if (!root) return;
  const asked = typeof action === 'function' ? action(root) : action;
  navigationRef.current?.dispatch({ ...asked, target: root.key });
};

/** There is nothing in them for whoever isn't signed in. */
const personalFlows: string[] = [Routes.Profile, Routes.SubscriptionFlow, Routes.MercadoPagoFlow];

/**
 * Begins anew whatever lies below the open screen: nothing of a customer who has left is found there.
 * The bag keeps its place, for the way back.
 */
export const renewShop = (): void =>
  askRootStack((root) => {
    const below = root.routes
      .slice(1, root.index)
      .filter(({ name }) => !personalFlows.includes(name))
      .map(({ key, name }) => ({ key, name }));
    const open = root.routes.slice(root.index).filter(({ name }) => name !== SHOP);
    const routes = [{ name: SHOP }, ...below, ...open];
    return CommonActions.reset({ ...root, index: routes.length - 1, routes });
  });

let isLoginOwed = false;
/** The login that the end of her session has opened. */
let owedLogin: string | undefined;

const noteLogin = (): void => {
  const open = navigationRef.current?.getRootState()?.routes.at(-1);
  isLoginOwed = !open;
  owedLogin = open?.key;
};

/** Leaves the login open above the tabs. A session may end before there are any: then it comes with them. */
export const resetToLogin = (): void => {
  askRootStack(
    CommonActions.reset({
      index: 1,
      routes: [{ name: SHOP }, { name: Routes.Login }],
    }),
  );
  noteLogin();
};

/** Called as soon as there is something to navigate. What a link has opened stays below, for the way back. */
export const openOwedLogin = (): void => {
  if (!isLoginOwed) return;
  askRootStack(CommonActions.navigate(Routes.Login));
  noteLogin();
};

/**
 * For what a message leads to. As long as she is asked to sign in again, and hasn't begun, that stays above
 * it: without her account she would find her bag empty.
 */
export const openBelowOwedLogin = (open: () => void): void => {
  const front = navigationRef.current?.getRootState()?.routes.at(-1);
  open();
  if (!front || front.key !== owedLogin || front.state?.index) return;
  askRootStack((root) => {
    const login = root.routes.find(({ key }) => key === owedLogin) ?? front;
    const routes = [...root.routes.filter((route) => route !== login), login];
    return CommonActions.reset({ ...root, index: routes.length - 1, routes });
  });
};
