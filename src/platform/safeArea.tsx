import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

export { SafeAreaView as SafeArea } from 'react-native-safe-area-context';

/** Around what has a window of its own: there, safe areas follow the window's edges. */
export const SafeWindow = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
);

/** What the system keeps for itself below the app. */
export const bottomInset = initialWindowMetrics?.insets.bottom ?? 0;
