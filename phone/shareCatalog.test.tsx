import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Alert, DeviceEventEmitter, Platform } from 'react-native';
import { Provider } from 'react-redux';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { ShareCatalogFinalScreen } from '@/screens/Catalogs/ShareCatalogFinal/ShareCatalogFinalScreen';
import { ShareWays } from '@/screens/Catalogs/ShareCatalogFinal/ShareWays';
import { stateStore } from '@/state/store';
import { press } from './app';
import { showPage } from './showPage';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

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
  fireEvent.press(screen.getByText('WhatsApp'));
  await waitFor(() => expect(shareAsync).toHaveBeenCalled());
  expect(setStringAsync).toHaveBeenLastCalledWith(`Hola, mamás\n${shoppingBag}`);
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;
onAndroid('the back key asks before it takes a catalog that she hasn’t passed on', async () => {
  const Stack = createNativeStackNavigator<CatalogsRoutes>();
  const ask = jest.spyOn(Alert, 'alert').mockImplementation();
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  showPage(
    <Stack.Screen
      name="ShareCatalogFinal"
      component={ShareCatalogFinalScreen}
      initialParams={{ links: { pdf: 'https://a.example', shoppingBag: 'https://b.example' } }}
    />,
  );
  pressBack();
  expect(ask).toHaveBeenCalledTimes(1);
  await press('Link Bolsa de Compras');
  pressBack();
  expect(ask).toHaveBeenCalledTimes(1);
});
