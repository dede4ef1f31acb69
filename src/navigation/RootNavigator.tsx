import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/ActivityIndicator/ActivityIndicator';
import { trackNavigation } from '@/platform/monitoring';
import { hideSplashScreen } from '@/platform/splashScreen';
import { isReadyRef, navigationRef } from '@/routes/navigationRef';
import { Routes } from '@/routes/routes';
import { selectSplashState } from '@/state/splash/splashSelectors';
import { Status } from '@/state/status';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { BottomTabNavigator } from './BottomTabNavigator';
import { ComingSoon } from './ComingSoon';
import { createStack } from './createStack';
import { useMercadoPagoCheckout } from './mercadoPagoCheckout';
import { useMessagingConfig, useRequestUserPushPermissions } from './pushHooks';
import { recheckAffiliation, reportScreenView } from './screenReports';
import { startUp } from './startUp';

/** Everything below the providers: the splash first, and the shop once the session is restored. */
export const RootNavigator = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isOpen = useSelector(selectSplashState).status === Status.SUCCESS;
  useRequestUserPushPermissions();
  useMessagingConfig();
  useMercadoPagoCheckout();

  useEffect(() => {
    void dispatch(startUp());
  }, [dispatch]);

  useEffect(() => {
    if (isOpen) hideSplashScreen();
  }, [isOpen]);

  if (isOpen) return <Flows />;
  return (
    <View style={styles.splash}>
      <ActivityIndicator />
    </View>
  );
};

const Stack = createStack();
/** Each lies over the tabs, with a stack of its own. */
const flows = [
  Routes.Login,
  Routes.Profile,
  Routes.BarcodeScaner,
  Routes.CheckoutFlow,
  Routes.SubscriptionFlow,
  Routes.MercadoPagoFlow,
  Routes.Tutorials,
];

const Flows = () => {
  const dispatch = useDispatch<AppDispatch>();
  const reportedRoute = useRef<string>(undefined);

  useEffect(
    () => () => {
      isReadyRef.current = false;
    },
    [],
  );

  const getRouteName = () => navigationRef.current?.getCurrentRoute()?.name;

  const begin = () => {
    reportedRoute.current = getRouteName();
    isReadyRef.current = true;
    if (navigationRef.current) trackNavigation(navigationRef.current);
  };

  const follow = () => {
    const name = getRouteName();
    if (name && name !== reportedRoute.current) void dispatch(reportScreenView(name));
    reportedRoute.current = name;
    void dispatch(recheckAffiliation());
  };

  return (
    <NavigationContainer ref={navigationRef} onReady={begin} onStateChange={follow}>
      <Stack.Navigator
        screenOptions={{ presentation: 'modal', headerShown: false, animation: 'none' }}
      >
        <Stack.Screen name={Routes.BottomTabNavigator} component={BottomTabNavigator} />
        {flows.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={ComingSoon}
            options={{ animation: 'default' }}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
};

const styles = StyleSheet.create({
  splash: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.WHITE,
  },
});
