import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { services } from '@/config/buildSettings';
import { searchProducts } from '@/services/searchService';
import { validateOTPByPhone, WRONG_CODE } from '@/services/verificationService';

const product = 'https://www.corvessa.example/productos/412306';

const shop = createServer(({ url }, answer) => {
  if (url === '/page') answer.end('<html></html>');
  else answer.writeHead(303, { Location: '/page', searchtermurl: product }).end();
});

beforeAll(async () => {
  await new Promise<void>((resolve) => shop.listen(0, resolve));
  jest.replaceProperty(services, 'url', `http://127.0.0.1:${(shop.address() as AddressInfo).port}`);
});
afterAll(() => shop.close());

test('who searches by number finds the product that the shop leads to', async () => {
  expect(await searchProducts({ query: '412306', from: 0, type: 'full' })).toEqual({
    productPage: true,
    productSlug: '412306',
  });
});

test('a code that leads elsewhere is wrong', () =>
  expect(validateOTPByPhone('8711234567', '000000')).rejects.toThrow(WRONG_CODE));
