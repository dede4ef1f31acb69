import { useEffect } from 'react';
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
const ProductScreen = lazyScreen(
  async () => (await import('@/screens/Product/ProductScreen')).ProductScreen,
);
const OrderConfirmationScreen = lazyScreen(
  async () =>
    (await import('@/screens/Checkout/Confirmation/OrderConfirmationScreen'))
      .OrderConfirmationScreen,
);

/** From the bag she goes on to the checkout, or looks at a product once more. */
const Bag = (props: FlowScreenProps<CheckoutRoutes, 'CartList'>) => {
  useEffect(() => CheckoutFlowScreen.bring(), []);
  return <CartScreen {...props} />;
};

const CheckoutRouter: FlowRouter<CheckoutRoutes> = [
  { name: Routes.CheckoutFlow, component: CheckoutFlowScreen, options: withoutHeader },
  { name: Routes.Product, component: ProductScreen, options: withoutHeader },
  { name: Routes.OrderConfirmation, component: OrderConfirmationScreen, options: withoutHeader },
  { name: Routes.CartList, component: Bag, options: CartSpecialHeader },
];

export const CheckoutNavigator = stackNavigator(CheckoutRouter, Routes.CartList);
