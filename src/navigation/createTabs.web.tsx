import type {
  BottomTabNavigationEventMap,
  BottomTabNavigationOptions,
  BottomTabNavigatorProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrowserLayer } from './BrowserLayer';
import { everyVisit } from './everyVisit';
import { restoredStacks } from './restoredStacks';

// A page that is opened by its address is the first one, whatever the phone's back key would lead to.
const BrowserTabRouter = (options: TabRouterOptions) =>
  restoredStacks(everyVisit(TabRouter({ ...options, backBehavior: 'history' })));

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

// A tab is drawn on its first visit and kept from then on, with its stack's history.
const TabNavigator = ({ tabBar, ...props }: BottomTabNavigatorProps) => {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    BottomTabNavigationOptions,
    BottomTabNavigationEventMap
  >(BrowserTabRouter, props);

  const shownKey = state.routes[state.index]?.key ?? '';
  const [visited, setVisited] = useState([shownKey]);
  if (!visited.includes(shownKey)) setVisited([...visited, shownKey]);

  return (
    <NavigationContent>
      <View style={styles.screens}>
        {state.routes
          .filter(({ key }) => visited.includes(key))
          .map(({ key }) => (
            <BrowserLayer key={key} isShown={key === shownKey}>
              {descriptors[key]?.render()}
            </BrowserLayer>
          ))}
      </View>
      {tabBar?.({ state, descriptors, navigation, insets: noInsets })}
    </NavigationContent>
  );
};

export const createTabs: typeof createBottomTabNavigator = createNavigatorFactory(TabNavigator);

const styles = StyleSheet.create({ screens: { flex: 1 } });
