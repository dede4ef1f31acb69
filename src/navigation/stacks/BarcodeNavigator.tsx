import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { BarcodeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { BarcodeScanContainer } from '@/screens/Stores/BarcodeScaner/BarcodeScanContainer';

const BarcodeRouter: FlowRouter<BarcodeRoutes> = [
  { name: Routes.BarcodeScaner, component: BarcodeScanContainer, options: withoutHeader },
];

export const BarcodeNavigator = stackNavigator(BarcodeRouter, Routes.BarcodeScaner);
