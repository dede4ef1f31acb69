import { putMissingLast, type ShoppingListItem } from './shoppingList';

test('what a store has stands above the warnings of what it lacks, in the order of its shelves', () => {
  const items = [
    { sku: 1, available: false, available_other_size: false },
    { sku: 2, available: true, available_other_size: false },
    { sku: 3, available: true, available_other_size: true },
    { sku: 4, available: false, available_other_size: true },
    { sku: 5, available: true, available_other_size: true },
  ] as ShoppingListItem[];
  expect(putMissingLast(items).map(({ sku }) => sku)).toEqual([3, 5, 2, 1, 4]);
});
