import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { hideSplashScreen } from '@/platform/splashScreen';
import { isReadyRef, navigationRef } from '@/routes/navigationRef';
import { Routes } from '@/routes/routes';
import { BottomTabNavigator } from './BottomTabNavigator';
import { createStack } from './createStack';

const Stack = createStack();

export const RootNavigator = () => {
  useEffect(() => {
    void hideSplashScreen();
    return () => {
      isReadyRef.current = false;
    };
  }, []);

  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={() => {
        isReadyRef.current = true;
      }}
    >
      <Stack.Navigator
        screenOptions={{ presentation: 'modal', headerShown: false, animation: 'none' }}
      >
        <Stack.Screen name={Routes.BottomTabNavigator} component={BottomTabNavigator} />
      </Stack.Navigator>
    </NavigationContainer>
  );
};
