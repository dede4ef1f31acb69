import { CommonActions } from '@react-navigation/native';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { askRootStack, navigationRef } from './navigationRef';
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

const openRoute = () => navigationRef.current?.getCurrentRoute();

/** Whether the screen is open on which this is bought. */
export const isBoughtHere = (kind: PurchaseKind): boolean =>
  places[kind].purchase.includes(openRoute()?.name ?? '');

/** Nothing opens here by itself: another purchase's confirmation, and the steps of a sign-in. */
export const isOccupied = (): boolean => {
  const { name = '' } = openRoute() ?? {};
  const root = navigationRef.current?.getRootState();
  const isSigningIn = root?.routes[root.index]?.name === Routes.Login;
  return (
    isSigningIn || name === Routes.OrderConfirmation || name === Routes.SubscriptionConfirmation
  );
};

/** Of which order a provider's page is open; an empty text where that isn't known. */
export const findPaidHere = (): number | string | undefined => {
  const { name, params } = openRoute() ?? {};
  if (name !== Routes.MercadoPagoFlow) return undefined;
  const { orderId }: { orderId?: number | string } = { ...params };
  return orderId ?? '';
};

/** It takes the place of the flow in which she bought, and of the provider's page. */
export const openConfirmation = (kind: PurchaseKind): void => {
  const root = navigationRef.current?.getRootState();
  if (!root || isBoughtHere(kind)) return;
  const { flow, confirmation } = places[kind];
  const others = root.routes.filter(({ name }) => name !== flow && name !== Routes.MercadoPagoFlow);
  const opened = { name: flow, state: { routes: [{ name: confirmation }] } };
  askRootStack(CommonActions.reset({ ...root, index: others.length, routes: [...others, opened] }));
};
