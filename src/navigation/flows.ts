import { lazyScreen } from './lazyScreen';

// What opens above the tabs. Its code loads when it is opened for the first time.

export const AuthNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/AuthNavigator')).AuthNavigator,
);
export const ProfileNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/ProfileNavigator')).ProfileNavigator,
);
export const BarcodeNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/BarcodeNavigator')).BarcodeNavigator,
);
export const CheckoutNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/CheckoutNavigator')).CheckoutNavigator,
  true,
);
export const SubscriptionNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/SubscriptionNavigator')).SubscriptionNavigator,
);
export const MercadoPagoFlowScreen = lazyScreen(
  async () =>
    (await import('@/screens/MercadoPagoFlow/MercadoPagoFlowScreen')).MercadoPagoFlowScreen,
);
export const TutorialsNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/TutorialsNavigator')).TutorialsNavigator,
);
