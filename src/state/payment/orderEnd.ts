import { isMembership } from '@/domain/purchaseKinds';
import type { SentOrder } from '@/state/order/sentOrder';
import type { OrderStanding } from './orderStanding';

/** What is still to be told of an order, and whether anything more is to be heard of it. */
export type OrderEnd =
  /** It isn't known yet: it stays on record, and is asked for again. */
  | 'open'
  /** It stands, and its confirmation opens. That page, too, asks until it knows the end. */
  | 'confirmed'
  /** She has seen it accepted, and it failed after all: the same page says so. */
  | 'failed'
  /** She has left while the shop was at work: a toast tells her its number. */
  | 'registered'
  /** She knows it, but not whether her payment went through: a toast tells her that it did. */
  | 'cleared'
  /** She counts on it, or may do so, and reads that it wasn't paid. */
  | 'unpaid'
  /** It is paid, though another order has taken its place: she reads that she has both. */
  | 'twice'
  /** There is nothing to tell. */
  | 'over';

export const findEnd = (sent: SentOrder, standing: OrderStanding): OrderEnd => {
  const { seen, isInDoubt } = sent;
  const isKept = isMembership(sent);
  switch (standing.how) {
    case 'unknown':
    case 'unpaid':
      return 'open';
    case 'placed':
      // Who has paid it from her orders knows that she has both.
      if (sent.replacedBy !== undefined && !(standing.isPaid && seen === 'told')) {
        return standing.isPaid ? 'twice' : 'open';
      }
      if (!seen) return 'confirmed';
      // Its page doesn't wait for the money, which may come from a till weeks later.
      if (isKept && !standing.isPaid) return 'open';
      if (isKept) return isInDoubt ? 'cleared' : 'over';
      if (seen === 'accepted') return 'confirmed';
      if (!standing.isFinal || (isInDoubt && !standing.isPaid)) return 'open';
      if (seen !== 'left') return isInDoubt ? 'cleared' : 'over';
      return standing.isNumberless ? 'open' : 'registered';
    case 'none':
      if (isInDoubt) return 'unpaid';
      if (standing.hasExpired || (!seen && !sent.isComplete)) return 'over';
      return !isKept && seen === 'accepted' ? 'failed' : 'unpaid';
  }
};

/** Whether its record has done its work. */
export const isOver = (end: OrderEnd): boolean => !['open', 'confirmed', 'failed'].includes(end);
