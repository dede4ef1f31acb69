import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Provider } from 'react-redux';
import { ShareWays } from '@/screens/Catalogs/ShareCatalogFinal/ShareWays';
import { stateStore } from '@/state/store';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

test('the link to her bag that she has copied goes into the message with her text', async () => {
  const pdf = `${process.env.EXPO_PUBLIC_SANDBOX_URL}/price-lists/5/ropa.pdf`;
  const shoppingBag = 'https://a.example/bolsa';
  render(
    <Provider store={stateStore}>
      <ShareWays id="a" links={{ pdf, shoppingBag }} catalogId={1} text="Hola, mamás" />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Link Bolsa de Compras'));
  await waitFor(() => expect(setStringAsync).toHaveBeenLastCalledWith(shoppingBag));
  fireEvent.press(screen.getByText('WhatsApp'));
  await waitFor(() => expect(shareAsync).toHaveBeenCalled());
  expect(setStringAsync).toHaveBeenLastCalledWith(`Hola, mamás\n${shoppingBag}`);
});
