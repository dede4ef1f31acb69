import { Linking } from 'react-native';
import { remoteConfigs } from '@/config/remoteConfig';
import { showAlert } from '@/platform/dialog';
import { onAppLink } from '@/routes/appLinks';
import {
  callPhoneNumber,
  isSamePage,
  isShopUrl,
  isTrustedPage,
  openContentLink,
  openLink,
  openOutside,
  openPageLink,
  writeMessage,
} from './links';
import { showToastError } from './toast';

jest.mock('@/platform/dialog');
jest.mock('./toast');

test('only harmless addresses are handed to the system', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const refused = [
    'javascript:alert(1)',
    ' JavaScript:alert("https://www.corvessa.example")',
    'http://www.corvessa.example/',
    'file:///etc/hosts',
    'intent://scan/#Intent;end',
    'corvessa.example/tienda/5',
    '',
  ];
  expect(await Promise.all(refused.map(openLink))).not.toContain(true);
  expect(openURL).not.toHaveBeenCalled();

  expect(await openLink('https://ayuda.example/a?b=c')).toBe(true);
  expect(openURL.mock.calls).toEqual([['https://ayuda.example/a?b=c']]);

  openURL.mockRejectedValue(new Error('No app for it'));
  expect(await openLink('market://details?id=a')).toBe(false);
});

test.each([
  // Also on a phone from another country.
  ['443 192 8424', 'tel:+524431928424', callPhoneNumber],
  ['443 192 8424', 'sms:+524431928424', writeMessage],
  ['524431928424', 'tel:+524431928424', callPhoneNumber],
  ['5214431928424', 'sms:+524431928424', writeMessage],
  ['800-555-0142', 'tel:800-555-0142', callPhoneNumber],
])('%s is reached at %s', async (number, address, reach) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  expect(await reach(number)).toBe(true);
  expect(openURL.mock.calls).toEqual([[address]]);
});

test('the shop’s content opens addresses without https, its own with it', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  openURL.mockClear();
  for (const address of [
    'http://www.corvessa.example/lp/tenis',
    'http://fiesta.example/premios',
    'javascript:alert(1)',
  ]) {
    await openContentLink(address);
  }
  openOutside('http://fiesta.example/reglas');
  expect(openURL.mock.calls.flat()).toEqual([
    'https://www.corvessa.example/lp/tenis',
    'http://fiesta.example/premios',
    'http://fiesta.example/reglas',
  ]);
});

test('the app’s own links stay inside it, for another app may claim them', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const follow = jest.fn();
  onAppLink(follow);
  openURL.mockClear();
  expect(await openLink('quillaria://app/login/password/reset/ana/123')).toBe(true);
  await openPageLink('intent://app/cart#Intent;scheme=quillaria;end');
  expect(await openLink('quillaria://app.example/cart')).toBe(false);
  expect(follow.mock.calls).toEqual([['/login/password/reset/ana/123'], ['/cart']]);
  expect(openURL).not.toHaveBeenCalled();
});

describe('a link in a web page', () => {
  const openURL = jest.spyOn(Linking, 'openURL');
  const answerWith = (answer: 'Abrir' | 'Cancelar') =>
    jest
      .mocked(showAlert)
      .mockImplementation(({ buttons }) =>
        buttons?.find(({ text }) => text === answer)?.onPress?.(),
      );
  const otherwise = 'S.browser_fallback_url=https%3A%2F%2Fbank.example%2Fapp';

  beforeEach(() => {
    jest.mocked(showAlert).mockReset();
    jest.mocked(showToastError).mockReset();
    openURL.mockReset().mockResolvedValue(undefined);
  });

  test.each([
    ['tel:5512345678', 'tel:5512345678', false],
    ['bank://pay?id=1', 'bank://pay?id=1', true],
    [`intent://pay?id=1#Intent;scheme=bank;${otherwise};end`, 'bank://pay?id=1', true],
    ['intent://send#Intent;scheme=whatsapp;end', 'whatsapp://send', false],
    // What names a part of an app is left out.
    [
      'intent://a#Intent;component=x/.Secret;scheme=bank;S.to=b;SEL;component=y/.z;end',
      'bank://a',
      true,
    ],
    [`intent:#Intent;component=x/.Secret;${otherwise};end`, 'https://bank.example/app', false],
    [`intent:///a#Intent;scheme=file;${otherwise};end`, 'https://bank.example/app', false],
  ])('%s opens %s, and asks first: %s', async (address, opened, asks) => {
    answerWith('Abrir');
    await openPageLink(address);
    expect(openURL.mock.calls).toEqual([[opened]]);
    expect(showAlert).toHaveBeenCalledTimes(asks ? 1 : 0);
  });

  test('opens nothing that she declines, nor what no app needs', async () => {
    answerWith('Cancelar');
    await openPageLink(`intent://pay#Intent;scheme=bank;${otherwise};end`);
    expect(showAlert).toHaveBeenCalledTimes(1);

    answerWith('Abrir');
    for (const address of [
      'file:///etc/hosts',
      'content://contacts/1',
      'http://www.corvessa.example/',
      'intent:#Intent;component=x/.Secret;end',
      'intent://a#Intent;scheme=javascript;S.browser_fallback_url=tel%3A1;end',
      'intent://a#Intent;scheme=intent;S.browser_fallback_url=%;end',
    ])
      await openPageLink(address);
    expect(showAlert).toHaveBeenCalledTimes(1);
    expect(openURL).not.toHaveBeenCalled();
  });

  test('leads to the page for those who lack the app, or says that it is missing', async () => {
    answerWith('Abrir');
    openURL.mockRejectedValueOnce(new Error('No app for it'));
    await openPageLink(`intent://pay#Intent;scheme=bank;${otherwise};end`);
    expect(openURL).toHaveBeenLastCalledWith('https://bank.example/app');
    expect(showToastError).not.toHaveBeenCalled();

    openURL.mockRejectedValueOnce(new Error('No app for it'));
    await openPageLink('bank://pay');
    expect(showToastError).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ['https://www.corvessa.example/productos/bota-1', true],
  ['https://corvessa.example/tienda/5', true],
  ['http://www.corvessa.example/', false],
  ['https://www.corvessa.example.evil.example/', false],
  ['https://www.corvessa.example@evil.example/', false],
  ['https://evil.example/?u=https://www.corvessa.example', false],
  ['productos/bota-1', false],
])('%s is the shop: %s', (address, isShop) => {
  expect(isShopUrl(address)).toBe(isShop);
});

test('the app shows pages of the shop and of configured hosts only, and only over https', () => {
  jest.spyOn(remoteConfigs, 'eventSectionConfig').mockReturnValue({
    tabs: [{ key: 'home' }, { key: 'awards', url: 'https://fiesta.example/premios' }],
  });
  const shown = [
    'https://www.corvessa.example/novedades',
    'https://fiesta.example/reglas',
    'http://fiesta.example/premios',
    'https://fiesta.example.evil.example/premios',
    '',
  ].filter(isTrustedPage);
  expect(shown).toEqual([
    'https://www.corvessa.example/novedades',
    'https://fiesta.example/reglas',
  ]);
});

test.each([
  ['https://fiesta.example', 'https://fiesta.example/', true],
  ['https://fiesta.example/premios/#hoy', 'https://fiesta.example/premios', true],
  ['https://fiesta.example/premios?page=2', 'https://fiesta.example/premios', false],
  ['https://fiesta.example/reglas', 'https://fiesta.example/premios', false],
])('%s and %s are the same page: %s', (one, other, isSame) => {
  expect(isSamePage(one, other)).toBe(isSame);
});
