import type { NearbyStore, SizeAvailability } from './product';
import { buildSizeSku } from './sizeSku';
import { getStoreOffer, isAnywhere } from './storeStock';

const sizes = ['23', '23.5', '24', '24.5'].map(
  (size_label): SizeAvailability => ({
    size_label,
    ...{ sku: size_label, size: size_label },
    ...{ is_available_online: true, is_available_pickup: true },
  }),
);

/** One store, with the pieces that it has of each size; null for a size that it doesn't list. */
const stockOf = (pieces: (number | null)[]) =>
  Object.fromEntries(
    sizes.map(({ size_label }, index): [string, NearbyStore[]] => {
      const quantity = pieces[index] ?? 0;
      const row = { store_name: 'Tacubaya', distance: 0, quantity, is_available: quantity > 0 };
      return [size_label, pieces[index] === null ? [] : [{ store_id: 4, ...row }]];
    }),
  );

test.each([
  ['the wanted size', [0, 0, 2, 0], 'wanted'],
  ['others, as one beside it is there', [1, 2, 0, null], 'others 23 23.5'],
  ['nothing, as only distant ones are there', [3, 0, 0, 0], 'none'],
  ['nothing of what it doesn’t list', [null, null, null, null], 'none'],
  ['nothing of what another store has', [1, 2, 3, 4], 'none', 5],
])('a store offers %s', (_what, pieces, expected, storeId = 4) => {
  const offer = getStoreOffer(stockOf(pieces), sizes, '24', storeId);
  const others = offer.kind === 'others' ? offer.sizes.map(({ size_label }) => size_label) : [];
  expect([offer.kind, ...others].join(' ')).toBe(expected);
});

test('a size that counts as there without a piece can’t be added', () => {
  const stock = stockOf([0, 0, 0, 0]);
  const [store] = stock['24'] ?? [];
  if (store) store.is_available = true;
  expect(getStoreOffer(stock, sizes, '24', 4)).toEqual({ kind: 'wanted', isInStock: false });
  expect(isAnywhere(stock)).toBe(false);
});

test.each([
  ['4', '4', '41230608'],
  ['5', '5', '41230610'],
  ['47', '23.5', '41230647'],
  ['48', 'UNITALLA', '41230696'],
])('size %s, called %s, has the SKU %s', (size, size_label, sku) => {
  expect(buildSizeSku('412306', { size, size_label })).toBe(sku);
});
