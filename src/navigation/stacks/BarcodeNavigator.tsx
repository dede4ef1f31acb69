import { ComingSoon } from '@/navigation/ComingSoon';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { BarcodeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const BarcodeRouter: FlowRouter<BarcodeRoutes> = [
  { name: Routes.BarcodeScaner, component: ComingSoon, options: withoutHeader },
];

export const BarcodeNavigator = stackNavigator(BarcodeRouter, Routes.BarcodeScaner);
