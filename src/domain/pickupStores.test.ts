import type { CartLine } from './cart';
import { findPickupStores, type LineStock, putOwnStoreFirst } from './pickupStores';
import type { Store } from './store';

const store = (id: number): Store => ({
  ...{ id, name: `Tienda ${id}`, lat: id, lng: -id, address: 'Juárez 1', schedule: '' },
  ...{ telephone: '55 1234 5678', image_url: '', street: 'Juárez', number: '1' },
});

/** A line and, by store, how many pieces there are. */
const stock = (sku: string, qty: number, quantities?: Record<number, number>): LineStock => ({
  line: {
    ...{ productId: '1', sku, name: '', price: 1, model: '', thumbnail: '', division: '' },
    ...{ imageUrls: [], priceCustomer: 1, priceMember: 1, attributes: { size: '48' }, qty },
  } satisfies CartLine,
  inventory: quantities
    ? {
        ...{ sku, size_label: '24' },
        store_inventories: Object.entries(quantities).map(([id, quantity]) => ({
          ...{ store_id: Number(id), store_name: `Tienda ${id}`, quantity },
          // The higher its number, the nearer the store.
          ...{ distance: 100 - Number(id), is_available: quantity > 0 },
        })),
      }
    : null,
});

const find = (bag: LineStock[], isPositionKnown?: boolean) =>
  findPickupStores(bag, [1, 2, 3, 4, 5, 6, 60].map(store), isPositionKnown).map((found) => {
    const { store_id, allAvailable, allUnavailable, products, unavailableProds } = found;
    const kind = allAvailable ? 'full' : allUnavailable ? 'empty' : `lacks ${products}:`;
    const lines = unavailableProds.map(({ sku, left }) => (left ? `${sku}(${left})` : sku));
    return [store_id, kind, ...lines].join(' ');
  });

test.each([
  [
    'stores with all of it come first, then those with some, then those with none',
    [
      stock('a', 2, { 1: 2, 2: 9, 3: 2, 4: 1, 5: 0, 6: 0 }),
      stock('b', 1, { 1: 1, 2: 1, 3: 0, 4: 0, 5: 1, 6: 0 }),
    ],
    ['2 full', '1 full', '5 lacks 1: a', '4 lacks 2: a(1) b', '3 lacks 1: b', '6 empty a b'],
  ],
  [
    'a line that nobody ever had is missing everywhere',
    [stock('a', 1, { 1: 1, 2: 0 }), stock('b', 1)],
    ['1 lacks 1: b'],
  ],
  ['a store without an address is left out', [stock('a', 1, { 1: 1, 99: 5 })], ['1 full']],
  ['an empty bag finds none', [], []],
])('%s', (_, bag, expected) => {
  expect(find(bag)).toEqual(expected);
});

test('having all of it puts no store that is out of her reach before a near one', () => {
  const bag = [stock('a', 2, { 1: 2, 60: 1 })];
  expect(find(bag)).toEqual(['1 full', '60 lacks 1: a(1)']);
  expect(find(bag, true)).toEqual(['60 lacks 1: a(1)', '1 full']);
});

test('her own store comes first unless another one is near', () => {
  const bag = [stock('a', 1, { 1: 1, 2: 1, 3: 0, 60: 1 })];
  const order = (ids: number[], isPositionKnown: boolean, ownStoreId?: number) =>
    putOwnStoreFirst(
      findPickupStores(bag, ids.map(store), isPositionKnown),
      isPositionKnown,
      ownStoreId,
    ).map(({ store_id, distance }) => [store_id, distance].join(' '));
  expect(order([1, 2, 60], true, 1)).toEqual(['60 40', '2 98', '1 99']);
  expect(order([1, 2], true, 1)).toEqual(['1 99', '2 98']);
  expect(order([1, 2, 60], false, 1)).toEqual(['1 ', '60 ', '2 ']);
  // It has nothing of her bag.
  expect(order([1, 2, 3], true, 3)).toEqual(['2 98', '1 99', '3 97']);
});
