import { useEffect } from 'react';
import { lazyScreen } from '@/navigation/lazyScreen';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { BarcodeRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { BarcodeScanContainer } from '@/screens/Stores/BarcodeScaner/BarcodeScanContainer';

const ProductScreen = lazyScreen(
  async () => (await import('@/screens/Product/ProductScreen')).ProductScreen,
);

/** A product follows as soon as a label is read. */
const Scanner = (props: FlowScreenProps<BarcodeRoutes, 'BarcodeScaner'>) => {
  useEffect(() => ProductScreen.bring(), []);
  return <BarcodeScanContainer {...props} />;
};

const BarcodeRouter: FlowRouter<BarcodeRoutes> = [
  { name: Routes.BarcodeScaner, component: Scanner, options: withoutHeader },
  { name: Routes.Product, component: ProductScreen, options: withoutHeader },
];

export const BarcodeNavigator = stackNavigator(BarcodeRouter, Routes.BarcodeScaner);
