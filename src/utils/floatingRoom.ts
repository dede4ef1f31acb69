import { NavigationContext } from '@react-navigation/native';
import { type ContextType, use, useEffect, useSyncExternalStore } from 'react';
import { useWindowDimensions } from 'react-native';
import { SHORT_SCREEN } from '@/theme/controlSizes';

// What floats over every screen must not lie on a screen's own buttons.

/** What a page leaves free at its end, so that its last lines can be read beside what floats. */
export const FLOATING_HEIGHT = 88;
/** What pages without the tab bar below them leave free at their end. */
export const FLOATING_HEIGHT_WITHOUT_TABS = 152;

/** The room at the end of the screen that asks. A footer lifts what floats; on low windows it floats lower. */
export const useFloatingEnd = ({ hasFooter }: { hasFooter: boolean }): number => {
  const navigation = use(NavigationContext);
  const { height } = useWindowDimensions();
  return hasFooter || height < SHORT_SCREEN || isAboveTabs(navigation)
    ? FLOATING_HEIGHT
    : FLOATING_HEIGHT_WITHOUT_TABS;
};

const isAboveTabs = (navigation: ContextType<typeof NavigationContext>): boolean =>
  navigation !== undefined &&
  (navigation.getState().type === 'tab' || isAboveTabs(navigation.getParent()));

let rooms: { height: number }[] = [];
const listeners = new Set<() => void>();

const change = (next: typeof rooms) => {
  rooms = next;
  for (const listener of listeners) listener();
};

/** Keeps the bottom of the screen free, as high as its buttons there, while it is on show. */
export const useFloatingRoom = (height: number): void => {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!navigation || height === 0) return;
    const room = { height };
    const leave = () => change(rooms.filter((other) => other !== room));
    const enter = () => change([...rooms.filter((other) => other !== room), room]);
    if (navigation.isFocused()) enter();
    const stops = [navigation.addListener('focus', enter), navigation.addListener('blur', leave)];
    return () => {
      for (const stop of stops) stop();
      leave();
    };
  }, [navigation, height]);
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** How high the buttons at the bottom of the screen on show reach. */
export const useTakenRoom = (): number =>
  useSyncExternalStore(subscribe, () => Math.max(0, ...rooms.map(({ height }) => height)));
