import { CartSpecialHeader } from '@/navigation/headers/bagHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { CheckoutRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const CartScreen = lazyScreen<FlowScreenProps<CheckoutRoutes, 'CartList'>>(
  async () => (await import('@/screens/Cart/CartScreen')).CartScreen,
  true,
);
const CheckoutFlowScreen = lazyScreen<FlowScreenProps<CheckoutRoutes, 'CheckoutFlow'>>(
  async () => (await import('@/screens/Checkout/CheckoutFlowScreen')).CheckoutFlowScreen,
);
const OrderConfirmationScreen = lazyScreen(
  async () =>
    (await import('@/screens/Checkout/Confirmation/OrderConfirmationScreen'))
      .OrderConfirmationScreen,
);

const CheckoutRouter: FlowRouter<CheckoutRoutes> = [
  { name: Routes.CheckoutFlow, component: CheckoutFlowScreen, options: withoutHeader },
  { name: Routes.OrderConfirmation, component: OrderConfirmationScreen, options: withoutHeader },
  { name: Routes.CartList, component: CartScreen, options: CartSpecialHeader },
];

export const CheckoutNavigator = stackNavigator(CheckoutRouter, Routes.CartList);
