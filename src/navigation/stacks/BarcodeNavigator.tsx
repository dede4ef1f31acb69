import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { BarcodeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const BarcodeRouter: FlowRouter<BarcodeRoutes> = [
  { name: Routes.BarcodeScaner, component: UpcomingScreen, options: withoutHeader },
];

export const BarcodeNavigator = stackNavigator(BarcodeRouter, Routes.BarcodeScaner);
