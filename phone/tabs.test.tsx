import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { BottomTabNavigator } from '@/navigation/BottomTabNavigator';
import { stateStore } from '@/state/store';
import { userUpdateIsSocia } from '@/state/user/userSlice';
import { press, see } from './app';

test('the open tab goes back to its first screen, also where it has begun with another', async () => {
  act(() => {
    stateStore.dispatch(userUpdateIsSocia(true));
  });
  render(
    <Provider store={stateStore}>
      <NavigationContainer
        initialState={{ routes: [{ name: 'Sales', state: { routes: [{ name: 'NewFeatures' }] } }] }}
      >
        <BottomTabNavigator />
      </NavigationContainer>
    </Provider>,
  );
  await see('Nuevas funcionalidades');
  await press('Vender');
  await see('Porcentaje de ganancias');
  // Whatever else hears of the press acts a moment later.
  await act(async () => new Promise((done) => setTimeout(done, 100)));
  await see('Porcentaje de ganancias');
});
