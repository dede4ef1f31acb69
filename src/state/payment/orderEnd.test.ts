import type { PurchaseKind } from '@/domain/purchaseKinds';
import type { KnownOrder } from '@/state/order/sentOrder';
import { findEnd, type OrderEnd } from './orderEnd';
import type { OrderStanding } from './orderStanding';

const order: KnownOrder = {
  key: '1',
  kind: 'bag',
  customerId: '1',
  document: {},
  sentAt: 0,
  orderId: 1,
};
const atWork: OrderStanding = { how: 'placed', sent: order, isFinal: false };
const registered: OrderStanding = { how: 'placed', sent: order, isFinal: true };
const paid: OrderStanding = { ...registered, isPaid: true };
const none: OrderStanding = { how: 'none' };
const expired: OrderStanding = { how: 'none', hasExpired: true };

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
  const known = seen === 'complete' ? { isComplete: true } : { seen };
  expect(findEnd({ ...order, kind, ...known }, standing)).toBe(end);
});

test.each<PurchaseKind>(['bag', 'renewal'])(
  'who may have paid a %s on a page that she left hears of it once the shop has the money',
  (kind) => {
    const left: KnownOrder = { ...order, kind, seen: 'told', isInDoubt: true };
    expect([registered, paid].map((standing) => findEnd(left, standing))).toEqual([
      'open',
      'cleared',
    ]);
  },
);
