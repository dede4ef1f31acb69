import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Alert, DeviceEventEmitter, Platform } from 'react-native';
import { Provider } from 'react-redux';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { ShareCatalogScreen } from '@/screens/Catalogs/ShareCatalog/ShareCatalogScreen';
import { CatalogWelcomeStep } from '@/screens/Catalogs/ShareCatalog/steps/CatalogWelcomeStep';
import { ShareCatalogFinalScreen } from '@/screens/Catalogs/ShareCatalogFinal/ShareCatalogFinalScreen';
import { ShareWays } from '@/screens/Catalogs/ShareCatalogFinal/ShareWays';
import { creatingCustomCatalog } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToastError } from '@/utils/toast';
import { isAnythingHeld } from '@/utils/useHeldPage';
import { press, see, type } from './app';
import { showPage } from './showPage';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));
jest.mock('@/utils/toast');

const Stack = createNativeStackNavigator<CatalogsRoutes>();

test('the link to her bag that she has copied goes into the message with her text', async () => {
  const pdf = `${process.env.EXPO_PUBLIC_SANDBOX_URL}/price-lists/5/ropa.pdf`;
  const shoppingBag = 'https://a.example/bolsa';
  render(
    <Provider store={stateStore}>
      <ShareWays
        id="a"
        links={{ pdf, shoppingBag }}
        catalogId={1}
        text="Hola, mamás"
        onPassedOn={() => {}}
      />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Link Bolsa de Compras'));
  await waitFor(() => expect(setStringAsync).toHaveBeenLastCalledWith(shoppingBag));
  await act(async () => {});
  fireEvent.press(screen.getByText('WhatsApp'));
  await waitFor(() => expect(shareAsync).toHaveBeenCalled());
  expect(setStringAsync).toHaveBeenLastCalledWith(`Hola, mamás\n${shoppingBag}`);
});

test('a catalog that she hasn’t passed on is not left unasked', async () => {
  const ask = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, answers) => answers?.[0]?.onPress?.());
  stateStore.dispatch(creatingCustomCatalog({ id: 'a', result: {} }));
  showPage(
    <Stack.Screen
      name="ShareCatalogFinal"
      component={ShareCatalogFinalScreen}
      initialParams={{
        id: 'a',
        links: { pdf: 'https://a.example', shoppingBag: 'https://b.example' },
      }}
    />,
  );
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await press('Cerrar');
  await press('Ir a mis catálogos');
  expect(ask).toHaveBeenCalledTimes(2);
  if (Platform.OS !== 'android') return;
  pressBack();
  expect(ask).toHaveBeenCalledTimes(3);
  await press('Link Bolsa de Compras');
  pressBack();
  expect(ask).toHaveBeenCalledTimes(3);
});

test('without a connection, no catalog is begun that would lack her web store', async () => {
  await signInForTests();
  const create = jest.fn();
  const offline = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Offline'));
  showPage(
    <Stack.Screen name="ShareCatalog">
      {() => (
        <CatalogWelcomeStep
          changes={{}}
          onChange={() => {}}
          onContinue={() => {}}
          onGoBack={() => {}}
          onCreateCatalog={create}
        />
      )}
    </Stack.Screen>,
  );
  await press('Crear catálogo');
  await waitFor(() => expect(showToastError).toHaveBeenCalledTimes(2));
  expect(create).not.toHaveBeenCalled();
  offline.mockRestore();
  await press('Crear catálogo');
  await waitFor(() => expect(create).toHaveBeenCalled());
  expect(stateStore.getState().catalogs.customStoreLink).toBe(true);
});

const openCatalog = async () => {
  showPage(
    <Stack.Screen
      name="ShareCatalog"
      component={ShareCatalogScreen}
      initialParams={{
        catalog: { product_id: 880101, name: 'Moda', number_of_pages: 1, download_url: '' },
      }}
    />,
  );
  await press('Continuar');
};

test('how she greets the readers of a catalog outlasts a look at her prices', async () => {
  await signInForTests();
  await openCatalog();
  await see('Tipo de ganancia');
  await press('Continuar');
  await press('Teléfono celular');
  expect(isAnythingHeld()).toBe(true);
  await press('Teléfono celular');
  expect(isAnythingHeld()).toBe(false);
  await type(/Mensaje de bienvenida/, 'Hola, vecinas');
  await press('Teléfono celular');
  await press('Volver');
  await see('Tipo de ganancia');
  await press('Continuar');
  await screen.findByDisplayValue('Hola, vecinas');
  expect(screen.getByRole('checkbox', { name: 'Teléfono celular' })).not.toBeChecked();

  const ask = jest.spyOn(Alert, 'alert').mockImplementation();
  await press('Cerrar');
  expect(ask.mock.calls[0]?.[0]).toBe('¿Quieres salir de aquí?');
});

test('the prices that she has chosen for a catalog aren’t lost unasked', async () => {
  await signInForTests();
  await openCatalog();
  await see('+60%');
  expect(isAnythingHeld()).toBe(false);
  await press('+60%');
  await press('Continuar');
  expect(isAnythingHeld()).toBe(true);
});
