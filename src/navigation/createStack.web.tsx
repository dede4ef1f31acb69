import {
  createNavigatorFactory,
  NavigationContext,
  NavigationProvider,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrowserLayer } from './BrowserLayer';

// The phone's stack brings native views with it. A page needs none of them: it keeps the screens
// in layers and shows the top one.
const StackNavigator = (props: NativeStackNavigatorProps) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);

  // The stack around all others holds their tabs and headers, too.
  const isInner = Boolean(use(NavigationContext));

  return (
    <NavigationContent>
      {state.routes.map((route, index) => {
        const descriptor = descriptors[route.key];
        if (!descriptor) return null;
        const { options, navigation } = descriptor;
        return (
          <BrowserLayer
            key={route.key}
            isShown={index === state.index}
            from={index > 0 ? entranceOf(options) : undefined}
          >
            {options.headerShown !== false && (
              <NavigationProvider route={route} navigation={navigation}>
                {options.header?.({ options, route, navigation })}
              </NavigationProvider>
            )}
            <View role={isInner ? 'main' : undefined} style={styles.content}>
              {descriptor.render()}
            </View>
          </BrowserLayer>
        );
      })}
    </NavigationContent>
  );
};

const entranceOf = ({ animation }: NativeStackNavigationOptions) => {
  if (animation === 'none') return undefined;
  if (animation === 'slide_from_left') return 'left';
  return animation === 'slide_from_bottom' ? 'bottom' : 'right';
};

export const createStack: typeof createNativeStackNavigator =
  createNavigatorFactory(StackNavigator);

const styles = StyleSheet.create({ content: { flex: 1 } });
