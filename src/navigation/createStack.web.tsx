import {
  createNavigatorFactory,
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
import { StyleSheet, View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { Colors } from '@/theme/colors';
import { ScreenHeader } from './ScreenHeader';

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

  return (
    <NavigationContent>
      {state.routes.map((route, index) => {
        const descriptor = descriptors[route.key];
        if (!descriptor) return null;
        const { options, navigation } = descriptor;
        const isTop = index === state.index;
        const enters = index > 0 && options.animation !== 'none';
        return (
          <View
            key={route.key}
            style={[styles.screen, enters && styles.entering, !isTop && styles.covered]}
          >
            {options.headerShown !== false && (
              <ScreenHeader
                options={options}
                route={route}
                navigation={navigation}
                canGoBack={index > 0}
              />
            )}
            <View style={styles.content}>{descriptor.render()}</View>
          </View>
        );
      })}
    </NavigationContent>
  );
};

export const createStack: typeof createNativeStackNavigator =
  createNavigatorFactory(StackNavigator);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
  covered: { display: 'none' },
  entering: browserStyle({
    animationDuration: '180ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: {
      from: { opacity: 0, transform: 'translateX(24px)' },
      to: { opacity: 1, transform: 'none' },
    },
  }),
  content: { flex: 1 },
});
