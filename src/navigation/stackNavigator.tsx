import { NavigationContext, type ParamListBase } from '@react-navigation/native';
import type {
  NativeStackNavigationOptions,
  NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { type ReactNode, use, useEffect } from 'react';
import { Platform } from 'react-native';
import { isIos } from '@/config/constants';
import type { HeaderOptions } from '@/navigation/headers/backHeaders';
import { ScreenHeader } from '@/navigation/headers/ScreenHeader';
import type { FlowScreenProps, TabScreenProps } from '@/routes/routeParams';
import { createStack } from './createStack';
import { latestPages } from './latestPages';
import { getPageId, OwnPage } from './OwnPage';
import { returnToTab } from './returnToTab';
import { ScreenLayout } from './ScreenLayout';

/** For screens that draw their own header, or none. */
export const withoutHeader: NativeStackNavigationOptions = { headerShown: false };

interface Entry<Name, Params, Props> {
  name: Name;
  component: (props: Props) => ReactNode;
  options: typeof withoutHeader | HeaderOptions<Params>;
}

/** The screens of a tab's stack; the compiler compares each with its route's parameters. */
export type TabRouter<Own extends ParamListBase> = readonly {
  [Name in keyof Own]: Entry<Name, Own[Name], TabScreenProps<Own, Name>>;
}[keyof Own][];

/** The screens of a flow that opens above the tabs. */
export type FlowRouter<Own extends ParamListBase> = readonly {
  [Name in keyof Own]: Entry<Name, Own[Name], FlowScreenProps<Own, Name>>;
}[keyof Own][];

// Once compared, a table's entries are all alike to the navigator.
interface AnyEntry {
  name: string;
  component(props: NativeStackScreenProps<ParamListBase>): ReactNode;
  options: NativeStackNavigationOptions | HeaderOptions;
}

export const stackNavigator = (router: readonly AnyEntry[], initialRouteName: string) => {
  const Stack = createStack();
  return () => (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      // A browser's own way back has an entry for each page, and would miss those that are closed.
      UNSTABLE_router={Platform.OS === 'web' ? undefined : latestPages}
      layout={({ state, descriptors, children }) => {
        const [first, second] = state.routes.map(({ key }) => descriptors[key]?.options);
        return <Flow canSwipe={!second && first?.gestureEnabled !== false}>{children}</Flow>;
      }}
      screenLayout={({ children, navigation, route }) => (
        <ScreenLayout navigation={navigation}>
          <OwnPage key={getPageId(route)} navigation={navigation} route={route}>
            {children}
          </OwnPage>
        </ScreenLayout>
      )}
      screenListeners={(screen) => ({
        beforeRemove: ({ data }) => returnToTab(screen, data.action),
      })}
      screenOptions={{
        header: (props) => <ScreenHeader {...props} />,
        // On iPhones only a swipe from the edge leaves a screen. One across it drags what is there, and
        // must not lose what she has filled in.
        fullScreenGestureEnabled: false,
      }}
    >
      {router.map(({ name, component, options }) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
};

/**
 * On iPhones a swipe on the first page of a flow closes the flow. Above it, the stack around would answer as
 * well, and close all pages at once.
 */
const Flow = ({ canSwipe, children }: { canSwipe: boolean; children: ReactNode }) => {
  const flow = use(NavigationContext);
  useEffect(() => {
    if (isIos && flow?.getState().type === 'stack') flow.setOptions({ gestureEnabled: canSwipe });
  }, [flow, canSwipe]);
  return children;
};
