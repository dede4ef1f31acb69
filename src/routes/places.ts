import { CommonActions, StackActions } from '@react-navigation/native';
import type { ListedOrder, OrderHistoryEntry, OrderKind } from '@/domain/orderHistory';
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
 * it closed. The first screen of the tab lies under the one that opens, and the way back leads to the tab
 * that was open.
 *
 *   openInShop('Home', 'Product', { urlKey });
 */
export const openInShop = <Tab extends keyof Tabs, Screen extends keyof Tabs[Tab] & string>(
  tab: Tab,
  screen: Screen,
  ...[params]: Rest<Tabs[Tab][Screen]>
): void => {
  const isFirst = (screen as string) === tab;
  leaveOldPages();
  const from = openTab();
  go(Routes.BottomTabNavigator, {
    screen: tab,
    params: {
      screen,
      params: isFirst || !from || from === tab ? params : { ...params, from },
      initial: isFirst,
      pop: isFirst,
    },
  });
};

/**
 * She goes on from a product above the shop, over her bag for instance. A product that has stayed open in the
 * shop would pass for that one on the way back.
 */
const leaveOldPages = (): void => {
  const root = navigationRef.current?.getRootState();
  const isOverShop = root?.routes.slice(1).some(({ state }) => state?.routes.some(isPage));
  const home = findHome();
  if (isOverShop && home?.key) {
    navigationRef.current?.dispatch({ ...StackActions.popToTop(), target: home.key });
  }
};

const findTabs = () => navigationRef.current?.getRootState()?.routes[0]?.state;
const findHome = () => findTabs()?.routes.find((tab) => tab.name === Routes.Home)?.state;

const openTab = (): string | undefined => {
  const tabs = findTabs();
  return tabs?.routes[tabs.index ?? 0]?.name;
};

/**
 * A product or a listing that she hasn't asked for here, but a message: over those that are open, which
 * keep her size and her filters. Answers false when there is none, and nothing to keep.
 */
export const openOverPage = (name: string, params?: object): boolean => {
  const home = findHome();
  if (!home?.key || !home.routes.some(isPage)) return false;
  const open = home.routes.at(-1);
  const isOpen = open?.name === name && contentOf(open.params) === contentOf(params);
  if (!isOpen) {
    navigationRef.current?.dispatch({ ...StackActions.push(name, params), target: home.key });
  } else if (name === Routes.Product) {
    // New parameters load it again: a size that she waits for may be there by now.
    const anew = CommonActions.setParams({ isSwitched: undefined });
    navigationRef.current?.dispatch({ ...anew, source: open.key, target: home.key });
  }
  go(Routes.BottomTabNavigator, { screen: Routes.Home });
  return true;
};

export const isPage = ({ name }: { name: string }): boolean =>
  name === Routes.Product || name === Routes.Products;

/** What a page shows, whatever she has chosen on it, and however she came there. */
const contentOf = (params: object = {}): string => {
  const besides = ['choice', 'from', 'isSwitched', 'menuEntry', 'pageId', 'singleResult'];
  const content = Object.entries(params).filter(
    ([name, value]) => value !== undefined && !besides.includes(name),
  );
  return JSON.stringify(content.sort());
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

/** Her orders, with nothing but the shop below them: first the `list` that has the one she looks for. */
export const openOrders = (list?: OrderKind): void => {
  returnToShop();
  openFlow('Profile', { screen: 'MyOrders', params: { list }, initial: false });
};

/** The lists of "Mis pedidos", as `tabIndex` counts them. */
export const ORDER_LISTS: OrderKind[] = ['delivery', 'pickup', 'apartado', 'pickit'];

/** One of them, above the `list` that has it, at the way to pay it. */
export const openOrder = (
  order: ListedOrder & Pick<OrderHistoryEntry, 'magento_order_id'>,
  list: OrderKind,
): void => {
  returnToShop();
  const params = {
    orderNumber: order.magento_order_id,
    orderItem: order,
    tabIndex: ORDER_LISTS.indexOf(list),
    isToPay: true,
  };
  const routes = [
    { name: 'Profile' },
    { name: 'MyOrders', params: { list } },
    { name: 'MyOrderDetails', params },
  ];
  openFlow('Profile', { state: { routes } });
};

/** Goes back to the bag where it lies below. */
export const openBag = (): void =>
  openFlow('CheckoutFlow', { screen: 'CartList', params: undefined, pop: true });

/** Goes back to the scanner where it lies below. */
export const openScanner = (): void =>
  openFlow('BarcodeScaner', { screen: 'BarcodeScaner', params: undefined, pop: true });
