import type { NavigationContainerRef } from '@react-navigation/native';
import { createRef, type RefObject } from 'react';
import type { RootRoutes } from './routeParams';
import { Routes } from './routes';

/** The root navigation container, for code that is no screen; empty until it is mounted. */
export const navigationRef = createRef<NavigationContainerRef<RootRoutes>>();

/** True while the container can navigate. */
export const isReadyRef: RefObject<boolean | undefined> = { current: undefined };

/** Leaves the login open above the tabs, if there is anything to navigate yet. */
export const resetToLogin = (): void => {
  if (!isReadyRef.current) return;
  navigationRef.current?.reset({
    index: 1,
    routes: [{ name: Routes.BottomTabNavigator }, { name: Routes.Login }],
  });
};
