import type { OrderDetails } from '@/domain/orderHistory';
import { isBrokenOff, isPaid } from '@/domain/orderProgress';
import { isMembership } from '@/domain/purchaseKinds';
import { getCartItems } from '@/services/cartService';
import { getOrderDetails } from '@/services/orderHistoryService';
import { getOrderStatus } from '@/services/paymentsService';
import type { OrderId } from '@/state/order/orderInitialState';
import {
  cartOf,
  isOrdered,
  isPlaced,
  type KnownOrder,
  type SentOrder,
  type SentOrders,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { mayBePaidByCard } from './cardIntents';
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
  /**
   * It can't be found out now, so nothing may be ordered in its place. With `sent`, the shop calls it
   * failed, but her card may have been charged for it.
   */
  | { how: 'unknown'; sent?: KnownOrder };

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
    const { earlier } = sent;
    // What was sent before may have been paid after all.
    if (orderId === undefined) return earlier ? findEarlier(earlier, orders) : NONE;
    const known: KnownOrder = { ...sent, orderId, earlier: undefined };
    if (orderId === earlier?.orderId && !(await hasTakenUp(known, earlier))) {
      return findEarlier(earlier, orders);
    }
    if (sent.orderId === undefined) await orders.update(sent, { orderId, earlier: undefined });
    return await findStandingOf(known);
  } catch {
    return { how: 'unknown' };
  }
};

/** Whether the shop has an order of hers, also one that she has made on another phone. */
export const standsByNow =
  (orderId: OrderId): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const sent = await sentOrdersOf(selectUserCustomerId(getState())).findOrder(orderId);
    const status = await getOrderStatus(orderId);
    if (status !== 'PENDING' || !sent) return isPlaced(status);
    return (await findRegistration(sent)) !== undefined;
  };

const MOST_PAUSES = 5;

/** Who closed a provider's page may have paid, which takes some seconds to reach the shop. */
const findStandingOf = async (sent: KnownOrder): Promise<OrderStanding> => {
  for (let pauses = 0; ; pauses++) {
    const status = await getOrderStatus(sent.orderId);
    if (isOrdered(sent, status)) return describePlaced(sent, isPlaced(status));
    // Paid, or to be paid in a store, it can't have vanished.
    if (!status && isOrdered(sent, 'PENDING')) return { how: 'unknown' };
    if (status !== 'PENDING') {
      const isOpen = !sent.seen && !sent.isComplete && (await mayBePaidByCard(sent, false));
      return isOpen ? { how: 'unknown', sent } : NONE;
    }
    const details = await findRegistration(sent);
    if (details) {
      return { how: 'placed', sent: tellPayment(sent, details), isFinal: false };
    }
    const { leftPageAt = 0 } = sent;
    if (pauses === MOST_PAUSES || Date.now() > leftPageAt + MOST_PAUSES * PAUSE_MS) {
      return { how: 'unpaid', sent };
    }
    await pause();
  }
};

/**
 * Its details, if nothing more is needed from her though the shop still calls it "PENDING": it has put
 * the bag away. That also happens when a visitor's bag takes its place, so the payment has to be there,
 * too.
 */
const findRegistration = async (sent: KnownOrder): Promise<OrderDetails | undefined> => {
  if (!(await isBagPutAway(sent))) return undefined;
  const details = await getOrderDetails(sent.customerId, sent.orderId);
  const isTaken = isPaid(details) || details.payment.some(({ reference }) => Boolean(reference));
  return isTaken ? details : undefined;
};

/** Whether the shop has closed its bag, which it does once an order stands. Fails when it can't say. */
export const isBagPutAway = async (sent: SentOrder): Promise<boolean> => {
  const lines = await getCartItems(cartOf(sent) ?? '');
  if (lines === undefined) throw new Error('The shop doesn’t say whether the bag is open');
  return lines === null;
};

/** Once that one is ordered, what was sent after it can't arrive any more. */
const findEarlier = async (earlier: SentOrder, orders: SentOrders): Promise<OrderStanding> => {
  const standing = await findStanding(earlier, orders);
  if (standing.how === 'placed') await orders.remember(standing.sent);
  return standing;
};

const tellPayment = (sent: KnownOrder, details: OrderDetails): KnownOrder =>
  isPaid(details) ? { ...sent, paymentStatus: 'approved' } : sent;

const describePlaced = async (sent: KnownOrder, isFinal: boolean): Promise<OrderStanding> => {
  if (!isFinal || !isMembership(sent)) return { how: 'placed', sent, isFinal };
  const details = await getOrderDetails(sent.customerId, sent.orderId);
  if (isBrokenOff(details)) return { how: 'none', hasExpired: true };
  return { how: 'placed', sent: tellPayment(sent, details), isFinal, isPaid: isPaid(details) };
};

/**
 * The backend makes this order of the unpaid one before it, under the same number, or has never heard of
 * it. Where both cost the same, the order's own payments tell.
 */
const hasTakenUp = async (sent: KnownOrder, earlier: SentOrder): Promise<boolean> => {
  if (sent.document.order?.total_amount !== earlier.document.order?.total_amount) return true;
  const wanted = describeMethods(sent.document.payment_details);
  if (wanted === describeMethods(earlier.document.payment_details)) return false;
  const { payment } = await getOrderDetails(sent.customerId, sent.orderId);
  return describeMethods(payment) === wanted;
};

const describeMethods = (payments: { payment_method: string }[] = []): string =>
  payments
    .map(({ payment_method }) => payment_method.toLowerCase())
    .sort()
    .join();
