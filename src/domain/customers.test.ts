import { Delivery } from '@/config/delivery';
import { type AddressValues, createAddressRequest, mapOrderShippingAddress } from './addresses';
import { formatDeliveryEstimates } from './delivery';
import { buildSizebayWebviewUrl } from './fitAdvice';
import { getCustomerRole, getUserName, getUserTypeByIdentifier } from './users';
import { getProductLandingURL, getProductSlug, sanitizeSku } from './webShopLinks';

test.each([
  ['ana.lopez@corvessa.mx', 'email'],
  ['00012345', 'sociaId'],
  ['María Peña', 'name'],
  ['ana_99', 'sociaId'],
])('%s is an identifier of the kind %s', (identifier, kind) => {
  expect(getUserTypeByIdentifier(identifier)).toBe(kind);
});

test('names and roles', () => {
  expect([getUserName('Ana'), getUserName('', 'Ruiz'), getUserName('Ana', 'Ruiz')]).toEqual([
    'Ana',
    'Ruiz',
    'Ana Ruiz',
  ]);
  expect(getCustomerRole(['eu-pool', 'MEMBER', 'customer'])).toBe('member');
  expect(getCustomerRole(['guest'])).toBeUndefined();
});

test('delivery estimates fall back to the one for everybody', () => {
  expect(formatDeliveryEstimates({})).toBe(
    'Entrega estimada: 3 a 5 días hábiles en CDMX y Zona Metropolitana',
  );
  Delivery.updateDeliveryDefault('3 a 5 días');
  const days = (minimumDays: number, maximumDays: number) =>
    formatDeliveryEstimates({ estimate: { minimumDays, maximumDays } });
  expect(days(3, 3)).toBe('Entrega estimada: 3 días hábiles');
  expect(days(3, 5)).toBe('Entrega estimada: 3 a 5 días hábiles');
  expect(days(0, 5)).toBe('Entrega estimada: 3 a 5 días');
  expect(formatDeliveryEstimates({})).toBe('Entrega estimada: 3 a 5 días');
});

test('an address form becomes the address that is saved', () => {
  const form: AddressValues = {
    ...{ city: 'León', external_number: '12', internal_number: '', zip_code: '37000' },
    ...{ street: 'Hidalgo', colony: 'Centro', telephone: '4771234567' },
    ...{ municipality: 'León', state: 'Guanajuato' },
  };
  const address = {
    municipality: { id: 20, name: 'León' },
    state: { id: 11, name: 'Guanajuato', internal_id: 500 },
    colonies: [{ name: 'Obregón' }, { name: 'Centro' }],
  };
  expect(createAddressRequest(form, { address })).toMatchObject({
    internal_number: '-',
    mobile_telephone: '4771234567',
    colony: { name: 'Centro' },
    municipality: address.municipality,
    state: address.state,
  });
  expect(createAddressRequest({ ...form, colony: 'Otra' }, { address }).colony).toBeUndefined();
  expect(createAddressRequest(form, { address: { colonies: [] } })).toMatchObject({
    ...{ municipality: { name: 'León' }, state: { name: 'Guanajuato' } },
  });
});

test('an order takes the first line of a street, its shipping all of them', () => {
  const { orderAddress, shippingAddress } = mapOrderShippingAddress({
    ...{ id: 1, firstname: 'Ana', lastname: 'Ruiz', street: ['Hidalgo 12', 'Torre B'] },
    ...{ city: 'León', postcode: '37000', country_id: 'MX', reference: 'Portón azul' },
    region: { region: 'Guanajuato', region_code: 'GTO', region_id: 500 },
    custom_attributes: [{ attribute_code: 'colony', value: 'Centro' }],
  });
  expect(orderAddress).toMatchObject({ street: 'Hidalgo 12', colony: 'Centro', reference: '' });
  expect(shippingAddress).toMatchObject({ street: ['Hidalgo 12', 'Torre B'], region_id: 500 });
});

test('links of the web shop', () => {
  const shop = 'https://www.corvessa.example';
  expect(getProductSlug(`${shop}/productos/bota-851`)).toBe('bota-851');
  expect(getProductSlug(`${shop}/lp/marcas/norte`)).toBe('');
  expect(getProductLandingURL(`${shop}/lp/marcas/norte`)).toBe('/lp/marcas/norte');
  expect([sanitizeSku('851-3'), sanitizeSku('851')]).toEqual([851, 851]);
});

test('the fitting room is told the sizes that can be bought', () => {
  const size = (size_label: string, is_available_online: boolean) => ({
    ...{ sku: '', size: '', size_label, is_available_online, is_available_pickup: false },
  });
  const url = (mode: 'vfr' | 'chart', ...sizes: ReturnType<typeof size>[]) =>
    buildSizebayWebviewUrl(mode, 7, 'sesión', sizes);
  expect(url('vfr', size('23', true), size('24', false), size('25', true))).toMatch(
    /&sizes=23,25$/,
  );
  expect(url('vfr', size('24', false))).toMatch(/&sizes=$/);
  expect(url('chart', size('23', true))).not.toContain('sizes');
});
