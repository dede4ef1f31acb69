import { getMissingSizes } from './missingSizes';

const size = (name: string, inventory: number, arrival_date?: string) => ({
  size: name,
  inventory,
  arrival_date,
});

const productWith = (...size_inventories: ReturnType<typeof size>[]) => ({
  is_on_catalog_vig: true,
  physical_store_inventory: [
    { id: '1', has_sizes_without_stock: true, size_inventories },
    { id: '5', has_sizes_without_stock: false, size_inventories },
  ],
});

const waiting = productWith(
  size('23', 0, '2024-03-12T00:00:00.000Z'),
  size('24', 3, '2024-03-01T00:00:00.000Z'),
  size('24.5', 0, '2024-03-05T00:00:00.000Z'),
);

test('names the missing sizes and the day on which the next of them arrives', () => {
  expect(getMissingSizes(waiting)).toEqual({
    displayProductsUnavailable: true,
    sizesLabel: 'Tallas no disponibles: 23,24.5',
    nextArrival: '05/03/2024',
  });
  expect(getMissingSizes(productWith(size('23', 0))).nextArrival).toBe('Sin fecha estimada');
});

test.each([
  ['the store says that it lacks nothing', waiting, 5],
  ['the store is not among the answers', waiting, 7],
  ['no current catalog has the product', { ...waiting, is_on_catalog_vig: false }, 1],
  ['nothing is known', { is_on_catalog_vig: true }, 1],
])('says nothing when %s', (_, product, storeId) => {
  expect(getMissingSizes(product, storeId).displayProductsUnavailable).toBe(false);
});
