import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { SubscriptionRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const SubscriptionRouter: FlowRouter<SubscriptionRoutes> = [
  { name: Routes.SubscriptionFlow, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.SubscriptionConfirmation, component: UpcomingScreen, options: withoutHeader },
];

export const SubscriptionNavigator = stackNavigator(SubscriptionRouter, Routes.SubscriptionFlow);
