import { mapOrderShippingAddress } from './addresses';
import type { Cart } from './cart';
import type { CustomerAddress } from './customer';
import {
  canHaveReturnGuide,
  getDeliveryTypePrice,
  type HomeDelivery,
  planHomeDelivery,
  planStorePickup,
} from './deliveryChoice';
import { DELIVERY_TYPE } from './deliveryMethods';
import type { CartPickupStore } from './pickupStores';

const { SOCIA_ADDRESS, CONTACT_ADDRESS, PICKIT_ADDRESS, STORE_ADDRESS } = DELIVERY_TYPE;
const toAttributes = (values: Record<string, string>) =>
  Object.entries(values).map(([attribute_code, value]) => ({ attribute_code, value }));

const home: CustomerAddress = {
  ...{ id: 1, firstname: 'Rosa', lastname: 'Luna', street: ['Hidalgo', 'Edificio B'] },
  ...{ city: 'Leon', postcode: '37000', telephone: '524771234567', country_id: 'MX' },
  region: { region: 'Gto', region_code: 'GUA', region_id: 11 },
  custom_attributes: toAttributes({
    ...{ colony: 'Centro', external_number: '12', internal_number: '3', municipality: 'León' },
    reference: 'Portón azul',
  }),
};
const office: CustomerAddress = { ...home, id: 2, postcode: '37500', default_billing: true };
const client: CustomerAddress = {
  ...{ id: 9, firstname: 'Eva', lastname: 'Paz', street: ['Juárez'], city: 'Celaya' },
  ...{ postcode: '38000', mobile_telephone: '4611234567', email: 'eva@x.mx', country_id: 'MX' },
  region: { region: 'Guanajuato', region_code: 'GUA', region_id: 31 },
  custom_attributes: toAttributes({ external_number: '5' }),
};
const place = (postcode: string) => ({
  postcode,
  municipality: { id: 20, name: 'León' },
  state: { id: 21, name: 'Guanajuato', internal_id: 783 },
  colonies: [],
});
const point = {
  ...{ name: 'Papelería Sol', direccion: 'Roma 8, Juárez, CDMX', street: 'Roma 8, Juárez' },
  ...{ city: 'CDMX', postalCode: 6600, province: 'Ciudad de México', streetNumber: null },
};

const plan = (changes: Partial<HomeDelivery> = {}) =>
  planHomeDelivery({
    type: SOCIA_ADDRESS,
    address: home,
    ownAddresses: [home, office],
    places: [place('37000'), undefined, place('37500')],
    estimate: { minimumDays: 3, maximumDays: 5 },
    hasReturnGuide: false,
    customer: { email: 'rosa@x.mx', firstname: 'Rosa María', lastname: 'Luna Díaz' },
    ...changes,
  });

test('an order to her own address goes there with her names, and the bill with her account’s', () => {
  const { delivery, billing, shipping, selected, carrier } = plan() ?? {};
  expect(carrier).toBe('flatrateone');
  expect(delivery).toMatchObject({
    delivery_method: 'standard_delivery',
    delivery_estimate: 'Entrega estimada: 3 a 5 días hábiles',
    store_id: 29,
    billing_address: { firstname: 'Rosa María', street: 'Hidalgo', municipality_id: '20' },
    shipping_address: { firstname: 'Rosa', state_id: 21, reference: 'Portón azul' },
  });
  expect(billing?.street).toEqual(['Hidalgo', 'Edificio B']);
  expect(shipping).toMatchObject({ region: 'Guanajuato', region_id: 21, country_id: 'MX' });
  expect(selected).toMatchObject({
    address: 'Hidalgo No.12 Int. 3, Col. Centro, León, Guanajuato ',
    minimumDays: 3,
  });
});

test.each<[string, string, Partial<HomeDelivery>]>([
  ['where she has marked it', '37500', {}],
  ['at home for a renewal', '37000', { membership: 'renewal' }],
  ['at home while nobody knows the other place', '37000', { places: [place('37000')] }],
  [
    'at home if the other place lies in another state',
    '37000',
    {
      places: [
        place('37000'),
        { ...place('37500'), state: { id: 9, name: 'CDMX', internal_id: 1 } },
      ],
    },
  ],
  [
    'at home if nobody can be called at the other place',
    '37000',
    { ownAddresses: [home, { ...office, telephone: 'sin telefono' }] },
  ],
  ['at home if the other place has no city', '37000', { ownAddresses: [{ ...office, city: '' }] }],
])('who becomes a member is billed %s', (_, postcode, changes) => {
  expect(plan({ membership: 'membership', ...changes })?.delivery).toMatchObject({
    billing_address: { postcode },
    shipping_address: { postcode: '37000' },
  });
});

test('a client receives what the member pays for, once somebody knows where she lives', () => {
  const order: Partial<HomeDelivery> = {
    ...{ type: CONTACT_ADDRESS, address: client, hasReturnGuide: true },
  };
  expect(plan(order)).toBeUndefined();
  expect(plan({ ...order, places: [place('37500'), place('38000')] })).toMatchObject({
    carrier: 'flatrateone',
    billing: { postcode: '37500', email: 'rosa@x.mx' },
    shipping: { firstname: 'Eva', email: 'eva@x.mx', telephone: '4611234567', region_id: 21 },
    delivery: { shipping_address: { municipality_id: '20', state: 'Guanajuato' } },
    selected: { deliveryMethod: 'standard_delivery' },
  });
});

test('a pickup point takes the parcel in her name', () => {
  expect(plan({ type: PICKIT_ADDRESS, point })).toMatchObject({
    carrier: 'flatratefour',
    delivery: {
      delivery_method: 'pickit',
      shipping_address: {
        ...{ firstname: 'Rosa', colony: ' Juárez', external_number: '8', postcode: '6600' },
        ...{ city: 'Ciudad de México', reference: 'Papelería Sol', municipality_id: '' },
      },
    },
    selected: { address: 'Roma 8, Juárez No.8, Col.  Juárez, Ciudad de México ' },
  });
});

test('a return guide changes the carrier; an unknown postal code stops the order', () => {
  expect(plan({ hasReturnGuide: true })).toMatchObject({
    carrier: 'flatratetwo',
    delivery: { delivery_method: 'return_delivery' },
  });
  expect(plan({ places: [undefined, place('37500')] })).toBeUndefined();
});

test('who has told no surname can order all the same', () => {
  const customer = { firstname: 'Rosa', lastname: '' };
  const named = { lastname: '-' };
  const delivery = { billing_address: named, shipping_address: named };
  const address = { ...home, lastname: '' };
  expect(plan({ address, customer })).toMatchObject({ delivery });
  expect(plan({ type: PICKIT_ADDRESS, point, address, customer })).toMatchObject({ delivery });
  const store = { store_id: '12', store_name: 'Centro' } as CartPickupStore;
  expect(planStorePickup(store, customer, 783)).toMatchObject({ delivery });
  expect(mapOrderShippingAddress(address).orderAddress).toMatchObject(named);
});

test('an order for pickup carries the store’s address', () => {
  const store = {
    ...{ store_id: '12', store_name: 'Centro', telephone: '477', street: 'Madero', state: 'Gto' },
    ...{ city: 'León', postal_code: '37000', external_number: '1' },
  } as CartPickupStore;
  expect(planStorePickup(store, { firstname: 'Rosa' }, 783)).toMatchObject({
    carrier: 'flatratethree',
    delivery: { store_id: 12, store_name: 'Centro', billing_address: { postcode: '37000' } },
    shipping: { region_id: 783, region_code: 'Gto', street: ['Madero'], firstname: 'Rosa' },
    selected: { id: '12', city: 'León' },
  });
});

test.each<[DELIVERY_TYPE, string, number, boolean]>([
  [SOCIA_ADDRESS, '412306', 99, true],
  [SOCIA_ADDRESS, '977370', 0, false],
  [PICKIT_ADDRESS, '977370', 49, false],
  [STORE_ADDRESS, '412306', 0, false],
])('way %s for product %s costs %s, with a return guide: %s', (type, productId, price, guide) => {
  const cart = { items: [{ productId }], totals: { additionalShippingAmount: 20 } } as Cart;
  expect(getDeliveryTypePrice(type, cart)).toBe(price);
  expect(canHaveReturnGuide(type, cart)).toBe(guide);
});

test('a bag that is still loading promises nobody a free delivery', () => {
  expect(getDeliveryTypePrice(SOCIA_ADDRESS, { items: [], total: 0, itemsQty: 0 })).toBe(79);
});
