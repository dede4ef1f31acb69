import { Linking } from 'react-native';
import { callPhoneNumber, isShopUrl, openLink } from './links';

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
