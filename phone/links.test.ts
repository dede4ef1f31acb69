import { act } from '@testing-library/react-native';
import { Linking, Platform, Share } from 'react-native';
import { WEB_URL } from '@/config/buildSettings';
import { createIncomingLinks } from '@/platform/incomingLinks';
import { renewShop } from '@/routes/navigationRef';
import { openLink } from '@/utils/links';
import { shareLink } from '@/utils/shareLink';
import { goBack, openApp, press, see } from './app';

/** She has tapped it in a chat, say, while the app was open. */
const arrive = (url: string) =>
  act(async () => {
    for (const [, tell] of jest.mocked(Linking.addEventListener).mock.calls) tell({ url });
  });

const sandbox = async (path: string, body: object) => {
  const answer = await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  return answer.ok ? answer.json().catch(() => ({})) : Promise.reject(new Error(path));
};

test('a link opens its place once, also from her bag, and none that isn’t the shop’s', async () => {
  // However slow home is.
  await sandbox('sandbox/fail', { method: 'GET', path: '/v1/api-composer/home', delay: 5000 });
  const { shortLink } = await sandbox('links', { link: `https://${WEB_URL}/lp/tenis` });
  jest.mocked(Linking.getInitialURL).mockResolvedValue(shortLink);
  openApp();
  await see('Tenis para cada paso');
  // Signing out makes home anew. Followed once more, the link would keep her from the sign-in.
  await act(async () => renewShop());
  await press('Entrar como invitado');

  await press('Carrito');
  await see(/^Bolsa de compras/);
  await arrive(`https://${WEB_URL}.example/lp/tenis`);
  await arrive(`https://${WEB_URL}/lp/tenis?utm_source=chat`);
  await see('Tenis para cada paso');
  await goBack();
  await see('Outlet de productos');

  // A friend's link in a tunnel.
  await sandbox('sandbox/fail', { method: 'GET', path: '/links/*', drop: true, times: 2 });
  await arrive(shortLink);
  await see(/^Parece que no tienes internet/);

  // Nobody is signed in where the system would open it.
  const openURL = jest.spyOn(Linking, 'openURL');
  await act(async () => void openLink(`https://${WEB_URL}/lp/tenis`));
  await see('Tenis para cada paso');
  expect(openURL).not.toHaveBeenCalled();
});

test('a window made anew follows the link that opened it, not the one that started the iPhone’s app', async () => {
  jest.mocked(Linking.getInitialURL).mockResolvedValue('first');
  const links = createIncomingLinks();
  const follow = jest.fn();
  expect(await links.getFirst()).toBe('first');
  links.subscribe(follow)();
  await arrive('second');
  // Android's new window has an address of its own.
  expect(await links.getFirst()).toBe(Platform.OS === 'ios' ? null : 'first');
  links.subscribe(follow);
  await arrive('third');
  expect(follow.mock.calls).toEqual(Platform.OS === 'ios' ? [['second'], ['third']] : [['third']]);
});

test('a link that she shares arrives once', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  const link = 'https://corvessa.example/lupita';
  await shareLink(link);
  // iPhones share both, Android the message alone.
  const { message, url }: { message?: string; url?: string } = share.mock.calls[0]?.[0] ?? {};
  const arriving = Platform.OS === 'ios' ? [message, url] : [message];
  expect(arriving.filter(Boolean)).toEqual([link]);
});
