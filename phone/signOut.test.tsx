import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import type { ProfileRoutes } from '@/routes/routeParams';
import { ProfileScreen } from '@/screens/Profile/Profile/ProfileScreen';
import { creatingCustomCatalog } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const Stack = createNativeStackNavigator<ProfileRoutes>();

test('who signs out before she has seen her new catalog is asked, for it would be lost', async () => {
  await signInForTests();
  const { dispatch, getState } = stateStore;
  const ask = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  render(
    <Provider store={stateStore}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Profile" component={ProfileScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => void dispatch(creatingCustomCatalog({ id: 'new', result: {} })));
  fireEvent.press(await screen.findByText('Cerrar sesión'));
  expect(ask.mock.calls.map(([, message]) => message)).toEqual([
    'Se perderá el catálogo que estás creando.',
  ]);
  expect(getState().catalogs.awaitedCatalogs).toHaveLength(1);
});
