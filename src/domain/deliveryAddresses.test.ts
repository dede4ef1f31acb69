import type { AddressRequest } from './addresses';
import type { CustomerAddress } from './customer';
import {
  getAddressFieldsValidation,
  getFormAddressFromCustomerAddress,
  isSamePlace,
} from './deliveryAddresses';

const addressOf = (attributes: Record<string, string>, changes: Partial<CustomerAddress> = {}) => ({
  ...{ id: 1, firstname: 'Ana', lastname: 'Luz', street: ['Av 5'], city: 'Santiago de Querétaro' },
  ...{ postcode: '76000', telephone: '524421234567', country_id: 'MX' },
  region: { region: 'Querétaro', region_code: 'QUE', region_id: 782 },
  custom_attributes: Object.entries({
    ...{ municipality: 'Querétaro', external_number: '12 B', colony: 'Centro' },
    ...attributes,
  }).map(([attribute_code, value]) => ({ attribute_code, value })),
  ...changes,
});

const estimate = { minimumDays: 3, maximumDays: 5 };
const failuresOf = (address: CustomerAddress, isContact = false, own = [undefined, estimate]) =>
  Object.entries(getAddressFieldsValidation(1, address, isContact, [], own))
    .filter(([, { valid }]) => !valid)
    .map(([field, { name }]) => `${field} ${name}`);

test.each<[string, CustomerAddress, string[]]>([
  ['in Querétaro', addressOf({}), []],
  ['with symbols in its names', addressOf({ municipality: 'Güémez, Tamps.' }), []],
  ['without a street number', addressOf({ external_number: 'S/N' }), []],
  [
    'with a street number of symbols',
    addressOf({ external_number: '#12' }),
    ['external_number Número exterior'],
  ],
  [
    'that lacks everything',
    addressOf(
      { municipality: '', external_number: '' },
      { street: [], city: '.', postcode: '7600', telephone: '442123' },
    ),
    [
      'postcode Código postal',
      'street Calle',
      'city Ciudad',
      'external_number Número exterior',
      'municipality Municipalidad',
      'phone Teléfono celular',
    ],
  ],
  [
    'of which the backend tells nothing',
    addressOf({}, JSON.parse('{"street": [null], "city": null}')),
    ['street Calle', 'city Ciudad'],
  ],
])('an address %s', (_, address, expected) => {
  expect(failuresOf(address)).toEqual(expected);
});

test('nobody delivers where no estimate is known; a client is called on her own phone', () => {
  expect(failuresOf(addressOf({}), false, [estimate])).toEqual([
    'INVALID_ESTIMATION INVALID_ESTIMATION',
  ]);
  expect(failuresOf(addressOf({}), true)).toEqual([
    'phone Teléfono celular',
    'INVALID_ESTIMATION INVALID_ESTIMATION',
  ]);
});

test.each([
  ['-', ''],
  ['4B', '4B'],
])('the form shows the inner number %s as "%s"', (internal_number, shown) => {
  expect(getFormAddressFromCustomerAddress(addressOf({ internal_number })).internal_number).toBe(
    shown,
  );
});

test('an address is the one that was sent if all that she typed is as it was sent', () => {
  const sent: AddressRequest = {
    ...{ zip_code: '76000', street: 'Av 5', external_number: '12 B', internal_number: '-' },
    ...{ colony: { name: 'Centro' }, city: 'Santiago de Querétaro', reference: 'Portón azul' },
    ...{ municipality: { name: 'Querétaro' }, state: { name: 'Querétaro' } },
    ...{ mobile_telephone: '524421234567', default_shipping: true, default_billing: false },
  };
  const saved = addressOf({ reference: 'Portón azul' });
  const isKept = (changes: Partial<AddressRequest>) => isSamePlace({ ...sent, ...changes }, saved);
  const other = { name: 'Otra' };
  expect(isKept({ default_shipping: false })).toBe(true);
  // The postal code's own record may name the place otherwise.
  const known = { id: 14, ...other };
  expect(isKept({ municipality: known, state: known })).toBe(true);
  const changes: Partial<AddressRequest>[] = [
    ...[{ zip_code: '76010' }, { street: 'Av 6' }, { external_number: '12' }],
    ...[{ internal_number: '3' }, { colony: other }, { city: 'Otra' }, { municipality: other }],
    ...[{ state: other }, { reference: 'Portón rojo' }, { mobile_telephone: '524420000000' }],
  ];
  expect(changes.filter(isKept)).toEqual([]);
});
