import { Linking } from 'react-native';
import { remoteConfigs } from '@/config/remoteConfig';
import { callPhoneNumber, isSamePage, isShopUrl, isTrustedPage, openLink } from './links';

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
  expect(await callPhoneNumber('5512345678')).toBe(true);
  expect(openURL.mock.calls).toEqual([['https://ayuda.example/a?b=c'], ['tel:5512345678']]);

  openURL.mockRejectedValue(new Error('No app for it'));
  expect(await openLink('market://details?id=a')).toBe(false);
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
