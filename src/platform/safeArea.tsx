import { type ReactNode, use } from 'react';
import { Dimensions } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

export { SafeAreaView as SafeArea } from 'react-native-safe-area-context';

/** Started in the background, an iPhone doesn't know them yet; without any, nothing would be drawn. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * Around the app, and around what the system lifts into a window of its own. Safe areas in it follow its
 * edges; on an iPhone, those that stand in none never hear where the edges are.
 */
export const SafeWindow = ({ children }: { children: ReactNode }) => {
  // The phone may have been turned since the start: one inside another begins with what that one knows.
  const isOutermost = use(SafeAreaInsetsContext) === null;
  return (
    <SafeAreaProvider initialMetrics={isOutermost ? metrics : null}>{children}</SafeAreaProvider>
  );
};

/** How much notches and the system's buttons leave of the window's width. */
export const useSafeWidth = (): number => {
  const { width } = useSafeAreaFrame();
  const { left, right } = useSafeAreaInsets();
  return width - left - right;
};

/** What the system keeps for itself below the app. */
export const bottomInset = initialWindowMetrics?.insets.bottom ?? 0;

/** Where the safe area around ends, as `measureInWindow` counts. */
export const useFloor = (): number => useSafeAreaFrame().height - useSafeAreaInsets().bottom;
