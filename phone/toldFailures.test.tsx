import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { navigationRef } from '@/routes/navigationRef';
import { load } from '@/state/operations';
import { stateStore } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { toastBoard } from '@/utils/toastBoard';

const Root = createNativeStackNavigator();

let fail: () => void;
const read = () =>
  new Promise<never>((_, reject) => {
    fail = () => reject(new Error('Network request failed'));
  });

const Orders = () => {
  useEffect(
    () => void stateStore.dispatch(load(latest(), { read, done: () => {}, failure: 'No' })),
    [],
  );
  return null;
};
const Profile = stackNavigator(
  [
    { name: 'MyOrders', component: Orders, options: withoutHeader },
    { name: 'MyOrderDetails', component: () => null, options: withoutHeader },
  ],
  'MyOrders',
);

test.each([
  ['stays on the page', () => {}, 1],
  ['has gone back', () => navigationRef.current?.goBack(), 0],
  ['has gone on', () => navigationRef.current?.navigate('CheckoutFlow'), 0],
])('what a page couldn’t load, whoever %s hears of it there alone', async (_, go, times) => {
  const told = jest.spyOn(toastBoard, 'show').mockClear();
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="BottomTabNavigator">{() => null}</Root.Screen>
        <Root.Screen name="Profile" component={Profile} />
        <Root.Screen name="CheckoutFlow">{() => null}</Root.Screen>
      </Root.Navigator>
    </NavigationContainer>,
  );
  act(() => navigationRef.current?.navigate('Profile'));
  act(go);
  await act(async () => fail());
  expect(told).toHaveBeenCalledTimes(times);
});
