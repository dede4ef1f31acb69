import { ComingSoon } from '@/navigation/ComingSoon';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { SubscriptionRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const SubscriptionRouter: FlowRouter<SubscriptionRoutes> = [
  { name: Routes.SubscriptionFlow, component: ComingSoon, options: withoutHeader },
  { name: Routes.SubscriptionConfirmation, component: ComingSoon, options: withoutHeader },
];

export const SubscriptionNavigator = stackNavigator(SubscriptionRouter, Routes.SubscriptionFlow);
