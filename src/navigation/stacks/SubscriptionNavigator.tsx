import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { SubscriptionRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { SubscriptionConfirmationScreen } from '@/screens/Catalogs/Subscription/SubscriptionConfirmationScreen';
import { SubscriptionFlowScreen } from '@/screens/Catalogs/Subscription/SubscriptionFlowScreen';

const SubscriptionRouter: FlowRouter<SubscriptionRoutes> = [
  { name: Routes.SubscriptionFlow, component: SubscriptionFlowScreen, options: withoutHeader },
  {
    name: Routes.SubscriptionConfirmation,
    component: SubscriptionConfirmationScreen,
    options: withoutHeader,
  },
];

export const SubscriptionNavigator = stackNavigator(SubscriptionRouter, Routes.SubscriptionFlow);
