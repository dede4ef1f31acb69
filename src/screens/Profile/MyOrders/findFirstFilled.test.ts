import { Status } from '@/utils/status';
import { findFirstFilled } from './findFirstFilled';

const none = { status: Status.SUCCESS, data: { total_count: 0 } };
const some = { status: Status.SUCCESS, data: { total_count: 2 } };
const awaited = { status: Status.LOADING, data: { total_count: 0 } };
const failed = { status: Status.FAILED, data: { total_count: 0 } };

test.each([
  ['what is sent home, when she has that', [some, some, some], 0],
  ['what is sent home, until that is known', [awaited, some, some], 0],
  ['the next that she has', [none, some, some], 1],
  ['none that a later answer would take her away from', [none, awaited, some], undefined],
  ['one that is there, whatever comes after it', [none, some, awaited], 1],
  ['one that is there rather than one that failed', [none, failed, some], 2],
  ['one that failed rather than an empty one', [none, failed, none], 1],
  ['what is sent home, when she has nothing', [none, none, none], 0],
])('her orders open with %s', (_, lists, expected) => {
  expect(findFirstFilled(lists, 0)).toBe(expected);
});

test('orders that she reads stay when others come', () => {
  expect(findFirstFilled([some, none, some], 2)).toBe(2);
  expect(findFirstFilled([some, none, none], 2)).toBe(0);
});
