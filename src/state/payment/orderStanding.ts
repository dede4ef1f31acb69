import { isBrokenOff, isPaid } from '@/domain/orderProgress';
import { isMembership } from '@/domain/purchaseKinds';
import { getOrderDetails } from '@/services/orderHistoryService';
import { getOrderStatus } from '@/services/paymentsService';
import {
  isOrdered,
  isPlaced,
  type KnownOrder,
  type SentOrder,
  type SentOrders,
} from '@/state/order/sentOrder';
import { findLostOrder, PAUSE_MS, pause } from './inside/lostOrder';

/** What became of an order that was sent. */
export type OrderStanding =
  /** There is none, or it has failed: its cart can be ordered. `hasExpired`: nobody paid it in time. */
  | { how: 'none'; hasExpired?: boolean }
  /** It waits for its payment. */
  | { how: 'unpaid'; sent: KnownOrder }
  /**
   * Nothing more is needed from her. `isFinal`: the backend says so, not only a provider. `isPaid` is
   * asked for memberships only: they begin with the money, which a till may take weeks later.
   */
  | { how: 'placed'; sent: KnownOrder; isFinal: boolean; isPaid?: boolean }
  /** It can't be found out now, so nothing may be ordered in its place. */
  | { how: 'unknown' };

const NONE: OrderStanding = { how: 'none' };

/** Enough for an order whose answer was lost just now. */
export const LOOKS = 3;

/** `looks`: how often a lost answer is looked for, with pauses. */
export const findStanding = async (
  sent: SentOrder,
  orders: SentOrders,
  looks = 1,
): Promise<OrderStanding> => {
  try {
    const orderId = sent.orderId ?? (await findLostOrder(sent, orders, looks));
    // What was sent before may have been paid after all.
    if (orderId === undefined) return sent.earlier ? findEarlier(sent.earlier, orders) : NONE;
    const known: KnownOrder = { ...sent, orderId, earlier: undefined };
    const { earlier } = sent;
    const canBeEarlier = orderId === earlier?.orderId && totalOf(earlier) === totalOf(sent);
    if (canBeEarlier && !(await isTakenUp(known, looks > 1))) return findEarlier(earlier, orders);
    if (sent.orderId === undefined) await orders.update(sent, { orderId, earlier: undefined });
    const status = await getStatusAfterPayment(known);
    if (isOrdered(known, status)) return await describePlaced(known, isPlaced(status));
    if (status === 'PENDING') return { how: 'unpaid', sent: known };
    // Paid, or to be paid in a store, it can't have vanished.
    if (!status && isOrdered(known, 'PENDING')) return { how: 'unknown' };
    return NONE;
  } catch {
    return { how: 'unknown' };
  }
};

/** Once that one is ordered, what was sent after it can't arrive any more. */
const findEarlier = async (earlier: SentOrder, orders: SentOrders): Promise<OrderStanding> => {
  const standing = await findStanding(earlier, orders);
  if (standing.how === 'placed') await orders.remember(standing.sent);
  return standing;
};

const describePlaced = async (sent: KnownOrder, isFinal: boolean): Promise<OrderStanding> => {
  if (!isFinal || !isMembership(sent)) return { how: 'placed', sent, isFinal };
  const details = await getOrderDetails(sent.customerId, sent.orderId);
  if (isBrokenOff(details)) return { how: 'none', hasExpired: true };
  return { how: 'placed', sent, isFinal, isPaid: isPaid(details) };
};

const totalOf = ({ document }: SentOrder) => document.order?.total_amount;

/**
 * The backend may make this order of the unpaid one before it, or may never have heard of it. Only
 * once it is placed can these be told apart.
 */
const isTakenUp = async (sent: KnownOrder, canWait: boolean): Promise<boolean> =>
  isPlaced(await getStatusAfterPayment({ ...sent, leftPageAt: canWait ? Date.now() : 0 }));

const MOST_PAUSES = 5;

/** Who closed a provider's page may have paid, which takes some seconds to reach the shop. */
const getStatusAfterPayment = async ({ orderId, leftPageAt = 0 }: KnownOrder) => {
  for (let pauses = 0; ; pauses++) {
    const status = await getOrderStatus(orderId);
    const isSure = pauses === MOST_PAUSES || Date.now() > leftPageAt + MOST_PAUSES * PAUSE_MS;
    if (status !== 'PENDING' || isSure) return status;
    await pause();
  }
};
