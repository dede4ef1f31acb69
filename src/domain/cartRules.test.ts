import { CART_PRODUCT_MAX_QUANTITY } from '@/config/buildSettings';
import { remoteConfigs } from '@/config/remoteConfig';
import { countDeliverable, countInStore, judgeClientOrderItem } from './availability';
import { getCartItemInfoFromProduct } from './cartLines';
import { CartError, checkCartRestrictions } from './cartRestrictions';
import type { CustomCartItem } from './clientOrders';
import type { ProductFull, ProductInventory } from './product';
import { sortStores } from './storeOrder';

const product: ProductFull = {
  sku: '851',
  name: 'Bota',
  custom_attributes: [
    { attribute_code: 'id_art', value: '851' },
    { attribute_code: 'image_urls', value: '/a.jpg,/b.jpg' },
    { attribute_code: 'size_list', value: '47|23.5,48|24' },
  ],
  children: [
    {
      sku: '85147',
      name: 'Bota 23.5',
      price: 500,
      tier_prices: [
        { customer_group_id: 1, value: 400 },
        { customer_group_id: 4, value: 500 },
      ],
      custom_attributes: [{ attribute_code: 'size_label', value: '23.5' }],
    },
    { sku: '85148', name: 'Bota 24', price: 500, tier_prices: [] },
  ],
};
const line = getCartItemInfoFromProduct(product, true, '85147');

test('a bag line has the price of the customer and the code of the size', () => {
  expect(line).toMatchObject({ productId: '851', price: 400, priceCustomer: 500 });
  expect(line).toMatchObject({
    thumbnail: '/a.jpg',
    attributes: { size: '47', sizeLabel: '23.5' },
  });
  expect(getCartItemInfoFromProduct(product, false, '85147').price).toBe(500);
  const unlisted = { ...product, custom_attributes: [] };
  expect(getCartItemInfoFromProduct(unlisted, true, '85147').attributes.size).toBe('23.5');
  expect(() => getCartItemInfoFromProduct(product, true, '85148')).toThrow('no price');
  expect(() => getCartItemInfoFromProduct(product, true, '999')).toThrow('no size');
});

const most = remoteConfigs.cartMaxItems();
const mostOfOne = Number(CART_PRODUCT_MAX_QUANTITY);

test.each([
  ['up to the limit of the bag', 2, most - 2, undefined],
  ['beyond it', 3, most - 2, `El límite es ${most} piezas.`],
  ['up to the limit of one product', mostOfOne - 3, 3, undefined],
  ['beyond it', mostOfOne - 2, 3, `mas de ${mostOfOne} items`],
  ['beyond both', most + 1, 3, `El límite es ${most} piezas.`],
])('adding pieces %s (%i to %i)', (_, qty, inCart, message) => {
  const add = () => checkCartRestrictions([{ sku: 'a', qty }], inCart, [{ sku: 'a', qty: 3 }]);
  if (!message) return expect(add).not.toThrow();
  expect(add).toThrow(CartError);
  expect(add).toThrow(message);
});

const inventory = (stock: { quantity?: number; online?: boolean; store?: number }) => {
  const { quantity = 3, online = true, store = 29 } = stock;
  const row = { size_label: '', sku: '', days_of_availability: 0 };
  const answer: ProductInventory = {
    product_id: '851',
    availabilities: [
      {
        sku: '',
        size: '47',
        size_label: '23.5',
        is_available_online: online,
        is_available_pickup: true,
      },
    ],
    inventories: [
      {
        store_id: store,
        availability: [
          { ...row, size: '48', quantity: 9, is_available: true },
          { ...row, size: '47', quantity, is_available: quantity > 0 },
        ],
      },
    ],
  };
  return answer;
};

test.each([
  ['enough pieces', inventory({}), 3],
  ['one piece too few', inventory({ quantity: 2 }), 2],
  ['stock that is not sold online', inventory({ online: false }), 0],
  ['stock in another store', inventory({ store: 5 }), 0],
  ['a product that is gone', null, 0],
])('a line of three pieces and %s', (_, stock, deliverable) => {
  expect(countDeliverable(line, stock)).toBe(deliverable);
});

test.each([
  ['sold online and in stores', { online: true, pickup: true }, 'availableItems'],
  ['left in stores alone', { online: false, pickup: true }, 'availableItems'],
  ['gone, while others are left', { online: false, pickup: false }, 'itemsWithoutSizeAvailability'],
  ['unknown', undefined, 'itemsWithoutSizeAvailability'],
])('a client order line is judged by its own size: %s', (_, sold, list) => {
  const item: CustomCartItem = {
    ...{ sku: '85147', product_id: '851', name: '', color: '', size: 23.5, size_label: '23.5' },
    ...{ qty: 1, price: 500, base_price: 400, image_urls: [], status: 'pending' },
  };
  const size = (size_label: string, { online, pickup }: { online: boolean; pickup: boolean }) => ({
    ...{ sku: '', size: '', size_label },
    ...{ is_available_online: online, is_available_pickup: pickup },
  });
  const stock = inventory({});
  stock.availabilities = [size('24', { online: true, pickup: true })];
  if (sold) stock.availabilities.push(size('23.5', sold));
  expect(judgeClientOrderItem(item, stock)).toMatchObject({
    list,
    item: list === 'availableItems' ? { is_available_online: sold?.online } : item,
  });
});

test('stores: the online shop, the own store, then by name or distance', () => {
  const stores = [
    { store_id: 5, store_name: 'Centro', distance: 9 },
    { store_id: 7, store_name: 'Ángel', distance: 2 },
    { store_id: 12, store_name: 'Zócalo', distance: 30 },
    { store_id: 29, store_name: 'En línea', distance: 99 },
  ].map((store) => ({ ...store, quantity: 1, is_available: true }));
  const ids = (...sorting: [byDistance: boolean, favorite?: number]) =>
    sortStores(sorting[0], stores, sorting[1]).map(({ store_id }) => store_id);
  expect(ids(false, 12)).toEqual([29, 12, 5, 7]);
  expect(ids(true, 12)).toEqual([29, 12, 7, 5]);
  expect(ids(false)).toEqual([29, 5, 12, 7]);
  const nearby = { sku: null, size_label: null, store_inventories: stores };
  expect([5, 6].map((id) => countInStore(nearby, id))).toEqual([1, 0]);
});
