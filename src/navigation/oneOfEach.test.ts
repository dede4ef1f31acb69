import { CommonActions, StackRouter } from '@react-navigation/native';
import { oneOfEach } from './oneOfEach';

const routeNames = ['BottomTabNavigator', 'Login', 'CheckoutFlow'];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };
const original = StackRouter({});
const router = { ...original, ...oneOfEach(original) };

/** Goes to one place after the other, the way any screen may. */
const goThrough = (...places: string[]) => {
  let state = router.getInitialState(options);
  for (const place of places) {
    const next = router.getStateForAction(state, CommonActions.navigate(place), options);
    if (next) state = router.getRehydratedState(next, options);
  }
  return state.routes.map(({ name }) => name);
};

test.each([
  [
    ['CheckoutFlow', 'Login'],
    ['BottomTabNavigator', 'CheckoutFlow', 'Login'],
  ],
  [
    ['CheckoutFlow', 'Login', 'CheckoutFlow'],
    ['BottomTabNavigator', 'CheckoutFlow'],
  ],
  [['Login', 'CheckoutFlow', 'BottomTabNavigator'], ['BottomTabNavigator']],
])('after %j, %j are open', (places, open) => {
  expect(goThrough(...places)).toEqual(open);
});
