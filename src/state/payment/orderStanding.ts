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
  /** There is none, or it has failed: its cart can be ordered. */
  | { how: 'none' }
  /** It waits for its payment. */
  | { how: 'unpaid'; sent: KnownOrder }
  /** Nothing more is needed from her. `isFinal`: the backend says so, not only a provider. */
  | { how: 'placed'; sent: KnownOrder; isFinal: boolean }
  /** It can't be found out now, so nothing may be ordered in its place. */
  | { how: 'unknown' };

const NONE: OrderStanding = { how: 'none' };

/** `looks`: how often a lost answer is looked for, with pauses. */
export const findStanding = async (
  sent: SentOrder,
  orders: SentOrders,
  looks = 1,
): Promise<OrderStanding> => {
  try {
    const orderId = sent.orderId ?? (await findLostOrder(sent, looks));
    // What was sent before may have been paid after all.
    if (orderId === undefined) return sent.earlier ? findStanding(sent.earlier, orders) : NONE;
    const known: KnownOrder = { ...sent, orderId, earlier: undefined };
    const { earlier } = sent;
    const canBeEarlier = orderId === earlier?.orderId && totalOf(earlier) === totalOf(sent);
    if (canBeEarlier && !(await isTakenUp(known, looks > 1))) return findStanding(earlier, orders);
    if (sent.orderId === undefined) await orders.remember(known);
    const status = await getStatusAfterPayment(known);
    if (isOrdered(known, status)) return { how: 'placed', sent: known, isFinal: isPlaced(status) };
    if (status === 'PENDING') return { how: 'unpaid', sent: known };
    // Paid, it can't have vanished.
    if (!status && known.isComplete) return { how: 'unknown' };
    return NONE;
  } catch {
    return { how: 'unknown' };
  }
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
