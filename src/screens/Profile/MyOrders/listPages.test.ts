import { listPages } from './listPages';

test.each([
  [1, 1, '1'],
  [2, 1, '1 2'],
  [5, 1, '1 2 ... 5'],
  [5, 3, '1 2 3 4 5'],
  [5, 4, '1 ... 3 4 5'],
  [9, 5, '1 ... 4 5 6 ... 9'],
  [9, 9, '1 ... 8 9'],
])('of %s pages, at page %s, it offers %s', (count, shown, expected) => {
  expect(listPages(count, shown).join(' ')).toBe(expected);
});
