import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import type { ProfileRoutes } from '@/routes/routeParams';
import { ProfileScreen } from '@/screens/Profile/Profile/ProfileScreen';
import { creatingCustomCatalog } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { DAY_MS } from '@/utils/dates';
import { STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { useHeldPage } from '@/utils/useHeldPage';

const Stack = createNativeStackNavigator<ProfileRoutes>();

const FilledIn = () => {
  useHeldPage(true);
  return null;
};

const openProfile = async (besides = <></>) => {
  await signInForTests();
  render(
    <Provider store={stateStore}>
      <NavigationContainer>
        <Stack.Navigator
          screenLayout={({ children }) => (
            <>
              {besides}
              {children}
            </>
          )}
        >
          <Stack.Screen name="Profile" component={ProfileScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
};

/** Answers what she is asked. She stays. */
const signOut = async () => {
  const ask = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, [stay] = []) => stay?.onPress?.());
  fireEvent.press(await screen.findByText('Cerrar sesión'));
  await waitFor(() => expect(ask).toHaveBeenCalled());
  const texts = ask.mock.calls.map(([, message]) => message);
  ask.mockRestore();
  return texts;
};

test('who signs out with a client’s order half written is asked, for it would be lost', async () => {
  await openProfile(<FilledIn />);
  expect(await signOut()).toEqual(['Se perderá lo que aún no has enviado.']);
  expect(stateStore.getState().user.customerId).not.toBe('');
});

test('who signs out after the phone has ended the app over a client’s order is asked as well', async () => {
  await openProfile();
  const keepOrder = (keptAt: number) =>
    storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, { values: {}, keptAt, isHeld: true });
  await keepOrder(Date.now());
  expect(await signOut()).toEqual(['Se perderá lo que aún no has enviado.']);
  expect(stateStore.getState().user.customerId).not.toBe('');
  // After a day the form begins anew: there is nothing to lose.
  await keepOrder(Date.now() - DAY_MS);
  fireEvent.press(screen.getByText('Cerrar sesión'));
  await waitFor(() => expect(stateStore.getState().user.customerId).toBe(''));
});

test('who signs out before she has seen her new catalog is asked, for it would be lost', async () => {
  await openProfile();
  const { dispatch, getState } = stateStore;
  act(() => void dispatch(creatingCustomCatalog({ id: 'new', result: {} })));
  expect(await signOut()).toEqual(['Se perderá el catálogo que estás creando.']);
  expect(getState().catalogs.awaitedCatalogs).toHaveLength(1);
});
