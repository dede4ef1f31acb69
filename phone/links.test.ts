import { act } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WEB_URL } from '@/config/buildSettings';
import { goBack, openApp, press, see } from './app';

/** She has tapped it in a chat, say, while the app was open. */
const arrive = (url: string) =>
  act(async () => {
    for (const [, tell] of jest.mocked(Linking.addEventListener).mock.calls) tell({ url });
  });

test('a link from outside opens over her bag, and over nothing that isn’t the shop’s', async () => {
  openApp();
  await press('Entrar como invitado');
  await press('Carrito');
  await see(/^Bolsa de compras/);
  await arrive(`https://${WEB_URL}.example/lp/tenis`);
  await arrive(`https://${WEB_URL}/lp/tenis?utm_source=chat`);
  await see('Tenis para cada paso');
  await goBack();
  await see(/^Bolsa de compras/);
});
