/*
 * Checks `hear` on plain records, without store or network: which stage follows from a piece of
 * news, and what is then left to tell her. Each case spreads its own fields over one unpaid bag
 * order and combines it with one of a few shared standings.
 */
import type { PurchaseKind } from '@/domain/purchaseKinds';
import {
  hear,
  type KnownOrder,
  type News,
  type OrderEnd,
  type OrderStage,
  type OrderStanding,
} from './orderCourse';

const order: KnownOrder = {
  key: '1',
  kind: 'bag',
  customerId: '1',
  document: {},
  sentAt: 0,
  orderId: 1,
  stage: 'unpaid',
};
const standAs = (stage: OrderStage): OrderStanding => ({
  how: 'placed',
  sent: { ...order, stage },
});
const atWork = standAs('awaited');
/**
 * It carries the stage 'unpaid', so by itself it never lifts an order; `paid` does, because
 * `isPaid` outweighs the stage that was sent along.
 */
const registered: OrderStanding = { how: 'placed', sent: order, isFinal: true };
const paid: OrderStanding = { ...registered, isPaid: true };
const none: OrderStanding = { how: 'none' };
const expired: OrderStanding = { how: 'none', hasExpired: true };

// Stage before, news, stage after. Only a higher rank counts: 'refused' (2) doesn't move an order
// that is 'awaited' (3), but 'reviewed' (4) does.
test.each<[OrderStage, News, OrderStage]>([
  ['unpaid', { how: 'unknown' }, 'unpaid'],
  ['unpaid', { how: 'refused' }, 'refused'],
  ['refused', { how: 'unpaid', sent: order }, 'refused'],
  ['refused', atWork, 'awaited'],
  ['awaited', { how: 'refused' }, 'awaited'],
  ['awaited', standAs('reviewed'), 'reviewed'],
  // Asked before the provider said so, the shop answers late.
  ['reviewed', atWork, 'reviewed'],
  ['paid', standAs('reviewed'), 'paid'],
  ['awaited', paid, 'paid'],
])('an order that is %s, of which %j is heard, is %s', (stage, news, next) => {
  expect(hear({ ...order, stage }, news).sent.stage).toBe(next);
});

test('the page of an order that has come to stand is in doubt no more, one that opens later is', () => {
  const isInDoubt = true;
  // Going from 'unpaid' to 'awaited' clears the doubt. The order in the next check stands already
  // and learns nothing new, so its doubt stays.
  expect(hear({ ...order, isInDoubt }, atWork).sent.isInDoubt).toBe(false);
  expect(hear({ ...order, isInDoubt, stage: 'awaited' }, registered).sent.isInDoubt).toBe(true);
});

/**
 * 'complete' is no value of `seen`: it makes a record that stands at 'awaited' and of which she
 * has seen nothing.
 */
type Seen = KnownOrder['seen'] | 'complete';

test.each<[PurchaseKind, Seen, OrderStanding, OrderEnd]>([
  ['bag', undefined, { how: 'unknown' }, 'open'],
  ['bag', undefined, { how: 'unpaid', sent: order }, 'open'],
  ['bag', undefined, atWork, 'confirmed'],
  ['bag', undefined, none, 'over'],
  ['bag', 'complete', none, 'unpaid'],
  ['bag', 'accepted', atWork, 'confirmed'],
  ['bag', 'accepted', none, 'failed'],
  ['bag', 'left', atWork, 'open'],
  ['bag', 'left', registered, 'registered'],
  ['bag', 'left', none, 'unpaid'],
  ['bag', 'told', atWork, 'open'],
  ['bag', 'told', registered, 'over'],
  ['bag', 'told', none, 'unpaid'],
  ['subscription', 'left', registered, 'registered'],
  ['membership', undefined, paid, 'confirmed'],
  // A voucher that no till has taken yet.
  ['membership', 'accepted', registered, 'open'],
  ['membership', 'told', registered, 'open'],
  ['membership', 'told', paid, 'over'],
  ['membership', 'told', expired, 'over'],
  ['renewal', 'left', paid, 'over'],
  ['renewal', 'accepted', none, 'unpaid'],
])('a %s that she has seen %s', (kind, seen, standing, end) => {
  const known = seen === 'complete' ? { stage: 'awaited' as const } : { seen };
  expect(hear({ ...order, kind, ...known }, standing).end).toBe(end);
});

test.each<PurchaseKind>(['bag', 'renewal'])(
  'who may have paid a %s on a page that she left hears of it once the shop has the money',
  (kind) => {
    const left: KnownOrder = {
      ...order,
      kind,
      seen: 'told',
      stage: 'awaited',
      isInDoubt: true,
    };
    // `registered` leaves the doubt open, as it doesn't say that the money is there. With `paid`
    // the end is 'cleared' and not 'over', because it is judged by the doubt from before the news.
    expect([registered, paid].map((standing) => hear(left, standing).end)).toEqual([
      'open',
      'cleared',
    ]);
  },
);

test.each(['reviewed', 'paid'] as const)(
  'an order whose card payment is %s is heard of until the shop knows more than its voucher',
  (stage) => {
    const sent: KnownOrder = { ...order, seen: 'told', stage };
    // Both stages rank above 'awaited', so a standing without `isPaid` may still mean the older
    // voucher, and the order stays open.
    const ends = [registered, paid].map((standing) => hear(sent, standing).end);
    expect(ends).toEqual(['open', 'over']);
  },
);
