import type { OrderHistoryEntry } from '@/domain/orderHistory';
import { Status } from '@/utils/status';
import { findFirstFilled } from './findFirstFilled';

const list = (status: Status, ...orders: string[]) => ({
  status,
  data: {
    total_count: orders.length,
    orders: orders.map((order) => ({ status: order }) as OrderHistoryEntry),
  },
});
const none = list(Status.SUCCESS);
const some = list(Status.SUCCESS, 'EXPIRED', 'CREATED');
const ended = list(Status.SUCCESS, 'FAILED');
const awaited = list(Status.LOADING);
const failed = list(Status.FAILED);

test.each([
  ['what is sent home, when she has that', [some, some, some], 0],
  ['what is sent home, until that is known', [awaited, some, some], 0],
  ['the next that she has', [none, some, some], 1],
  ['none that a later answer would take her away from', [none, awaited, some], undefined],
  ['one that is there, whatever comes after it', [none, some, awaited], 1],
  ['one that is there rather than one that failed', [none, failed, some], 2],
  ['the one that she paid after her card was refused for another', [ended, some, none], 1],
  ['what has ended, when she has nothing else', [none, ended, failed], 1],
  ['one that failed rather than an empty one', [none, failed, none], 1],
  ['what is sent home, when she has nothing', [none, none, none], 0],
])('her orders open with %s', (_, lists, expected) => {
  expect(findFirstFilled(lists, 0)).toBe(expected);
});

test('orders that she reads stay when others come', () => {
  expect(findFirstFilled([some, none, some], 2)).toBe(2);
  expect(findFirstFilled([some, none, none], 2)).toBe(0);
});
