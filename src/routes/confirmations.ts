import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { askRootStack, navigationRef } from './navigationRef';
import { openInShop } from './places';
import { Routes } from './routes';

// Where she buys, and where she sees what became of it.

const membership = {
  flow: Routes.Login,
  // Each of them shows the confirmation by itself.
  purchase: [Routes.Onboarding, Routes.Reaffiliate, Routes.ConvertIntoSocia],
  confirmation: Routes.Onboarding,
};
const places: Record<PurchaseKind, { flow: string; purchase: string[]; confirmation: string }> = {
  bag: {
    flow: Routes.CheckoutFlow,
    purchase: [Routes.CheckoutFlow],
    confirmation: Routes.OrderConfirmation,
  },
  subscription: {
    flow: Routes.SubscriptionFlow,
    purchase: [Routes.SubscriptionFlow],
    confirmation: Routes.SubscriptionConfirmation,
  },
  membership,
  renewal: membership,
};

/**
 * She is in the middle of nothing here. Not the bag: it lies in the checkout's flow, whose place an
 * order's confirmation takes.
 */
const calm: string[] = [
  // The shop is about to show one of its tabs.
  Routes.BottomTabNavigator,
  Routes.Home,
  Routes.Products,
  Routes.Product,
  Routes.Landing,
  Routes.Menu,
  Routes.Sales,
  Routes.Catalogs,
  Routes.CatalogDetail,
  Routes.Store,
  Routes.Profile,
  Routes.MyOrders,
  Routes.MyOrderDetails,
];

const openRoute = () => navigationRef.current?.getCurrentRoute();

/** Whether the screen is open on which this is bought. */
const isBoughtHere = (kind: PurchaseKind): boolean =>
  places[kind].purchase.includes(openRoute()?.name ?? '');

interface Page {
  name: string;
  params?: object;
}

const isRenewal = ({ name, params }: Page): boolean =>
  name === Routes.Reaffiliate || Boolean(params && 'isRenew' in params && params.isRenew);

/** Whether she is already where a page would lead her: each way to a membership has several names. */
export const isJoiningAt = (page: Page): boolean => {
  const open = openRoute();
  if (!open || isRenewal(open) !== isRenewal(page)) return false;
  return [open, page].every(({ name }) => places.membership.purchase.includes(name));
};

/** Of which order a provider's page is open; an empty text where that isn't known. */
export const findPaidHere = (): number | string | undefined => {
  const { name, params } = openRoute() ?? {};
  if (name !== Routes.MercadoPagoFlow) return undefined;
  const { orderId }: { orderId?: number | string } = { ...params };
  return orderId ?? '';
};

/** The screens above the shop, also those that lie below another one. */
const screensAbove = (): string[] =>
  (navigationRef.current?.getRootState()?.routes ?? [])
    .slice(1)
    .flatMap(({ name, state }) => state?.routes.map((screen) => screen.name) ?? [name]);

/** Whether something is being bought above the shop, or has just been. */
export const isBuying = (): boolean => {
  const all = Object.values(places).flatMap(({ purchase, confirmation }) => [
    ...purchase,
    confirmation,
  ]);
  return screensAbove().some((name) => name === Routes.MercadoPagoFlow || all.includes(name));
};

/** Whether she is choosing how to pay, or paying. */
export const isPaying = (): boolean => {
  const screens: string[] = [Routes.CheckoutFlow, Routes.SubscriptionFlow, Routes.MercadoPagoFlow];
  return screensAbove().some((name) => screens.includes(name));
};

/** Whether nothing that she has begun is lost when the screen goes. */
export const isCalm = (): boolean => {
  const name = openRoute()?.name;
  return !name || calm.includes(name);
};

/** Whether a confirmation can take the place of what is open, and nothing that she has begun is lost. */
export const hasPlaceFor = (kind: PurchaseKind, orderId: number | string): boolean =>
  isCalm() || isBoughtHere(kind) || findPaidHere() === orderId;

/**
 * It takes the place of the flow in which she bought, with what lies above it, and of the provider's
 * page.
 */
export const openConfirmation = (kind: PurchaseKind): void => {
  const { flow, confirmation } = places[kind];
  if (isBoughtHere(kind)) return;
  if (kind === 'bag' && isOpen(flow)) leadHome();
  // The app was started anew while she paid: her catalogs don't lie right below.
  if (kind === 'subscription' && !isOpen(flow)) openInShop('Catalogs', 'Catalogs');
  askRootStack((root) => {
    const at = root.routes.findIndex(
      ({ name }) => name === flow || name === Routes.MercadoPagoFlow,
    );
    const below = at < 0 ? root.routes : root.routes.slice(0, at);
    const opened = { name: flow, state: { routes: [{ name: confirmation }] } };
    return CommonActions.reset({ ...root, index: below.length, routes: [...below, opened] });
  });
};

const isOpen = (flow: string): boolean =>
  Boolean(navigationRef.current?.getRootState()?.routes.some(({ name }) => name === flow));

/** The way back from what she has ordered leads home, wherever she came to her bag from. */
export const leadHome = (): void => {
  const tabs = navigationRef.current?.getRootState()?.routes[0]?.state;
  const home = tabs?.routes.find(({ name }) => name === Routes.Home)?.state;
  if (home?.key) navigationRef.current?.dispatch({ ...StackActions.popToTop(), target: home.key });
  if (tabs?.key) {
    navigationRef.current?.dispatch({ ...TabActions.jumpTo(Routes.Home), target: tabs.key });
  }
};
