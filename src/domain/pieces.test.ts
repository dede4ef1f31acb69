import { leaveOut } from './pieces';

test('an order that names no sizes leaves nothing of what it has, whichever size comes first', () => {
  const bag = [
    { sku: '41230645', qty: 2 },
    { sku: '41230650', qty: 1 },
  ];
  const ordered = [
    { sku: '412306', qty: 1 },
    { sku: '412306', qty: 2 },
  ];
  expect(leaveOut(bag, ordered)).toEqual([]);
});
