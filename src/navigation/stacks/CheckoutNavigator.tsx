import { CartSpecialHeader } from '@/navigation/headers/bagHeaders';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { CheckoutRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const CheckoutRouter: FlowRouter<CheckoutRoutes> = [
  { name: Routes.CheckoutFlow, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.OrderConfirmation, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.CartList, component: UpcomingScreen, options: CartSpecialHeader },
];

export const CheckoutNavigator = stackNavigator(CheckoutRouter, Routes.CartList);
