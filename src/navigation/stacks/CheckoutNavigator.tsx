import { ComingSoon } from '@/navigation/ComingSoon';
import { CartSpecialHeader } from '@/navigation/headers/bagHeaders';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { CheckoutRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const CheckoutRouter: FlowRouter<CheckoutRoutes> = [
  { name: Routes.CheckoutFlow, component: ComingSoon, options: withoutHeader },
  { name: Routes.OrderConfirmation, component: ComingSoon, options: withoutHeader },
  { name: Routes.CartList, component: ComingSoon, options: CartSpecialHeader },
];

export const CheckoutNavigator = stackNavigator(CheckoutRouter, Routes.CartList);
