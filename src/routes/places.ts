import { CommonActions } from '@react-navigation/native';
import { askRootStack, navigationRef } from './navigationRef';
import type {
  CatalogsRoutes,
  HomeRoutes,
  RootRoutes,
  SalesRoutes,
  StoreRoutes,
} from './routeParams';
import { Routes } from './routes';

interface Tabs {
  Home: HomeRoutes;
  Sales: SalesRoutes;
  Catalogs: CatalogsRoutes;
  Store: StoreRoutes;
}

type Flow = Exclude<keyof RootRoutes, 'BottomTabNavigator'>;

/** Parameters that a screen can do without may be left out. */
type Rest<Params> = undefined extends Params ? [params?: Params] : [params: Params];

const go = (name: keyof RootRoutes, params?: object) =>
  askRootStack(CommonActions.navigate(name, params));

/**
 * Goes to a place in the shop from anywhere: to the one shop that lies below, with every flow above
 * it closed. The first screen of the tab lies under the one that opens.
 *
 *   openInShop('Home', 'Product', { urlKey });
 */
export const openInShop = <Tab extends keyof Tabs, Screen extends keyof Tabs[Tab] & string>(
  tab: Tab,
  screen: Screen,
  ...[params]: Rest<Tabs[Tab][Screen]>
): void => {
  const isFirst = (screen as string) === tab;
  go(Routes.BottomTabNavigator, {
    screen: tab,
    params: { screen, params, initial: isFirst, pop: isFirst },
  });
};

/** Adds to what the open screen is opened with, so that a reload finds it. */
export const keepInRoute = (params: object): void =>
  navigationRef.current?.dispatch(CommonActions.setParams(params));

/** Shows the shop as it was left, without the flows above it. */
export const returnToShop = (): void => go(Routes.BottomTabNavigator);

/**
 * Opens a flow above the shop, or a screen in it; one that is open already is gone back to.
 *
 *   openFlow('CheckoutFlow', { screen: 'CartList' });
 */
export const openFlow = <Name extends Flow>(name: Name, ...[at]: Rest<RootRoutes[Name]>): void =>
  go(name, at);

/** One that lies below is gone back to; so is the scanner. */
export const openBag = (): void =>
  openFlow('CheckoutFlow', { screen: 'CartList', params: undefined, pop: true });

export const openScanner = (): void =>
  openFlow('BarcodeScaner', { screen: 'BarcodeScaner', params: undefined, pop: true });
