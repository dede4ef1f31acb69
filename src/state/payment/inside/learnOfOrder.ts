import { updateCart } from '@/state/cart/cartOperations';
import { cartOf, type SentOrder, sentOrdersOf } from '@/state/order/sentOrder';
import { findEnd, isOver, type OrderEnd } from '@/state/payment/orderEnd';
import type { OrderStanding } from '@/state/payment/orderStanding';
import type { AppThunk } from '@/state/store';
import { becomeMember } from './becomeMember';
import { reportPurchase } from './purchaseReport';
import { fillNextBag } from './surplus';

/**
 * Whoever hears how an order stands tells it here: what follows from that happens once, and its record
 * goes when there is nothing more to hear. Answers what she is still to be told.
 */
export const learnOfOrder =
  (sent: SentOrder, standing: OrderStanding): AppThunk<Promise<OrderEnd>> =>
  async (dispatch) => {
    const orders = sentOrdersOf(sent.customerId);
    return orders.inTurn(cartOf(sent), async () => {
      // Somebody else may have heard of it first.
      const last = await orders.findSame(sent);
      if (!last || !orders.isHere()) return 'over';
      const isRegistered = standing.how === 'placed' && standing.isFinal;
      if (isRegistered && !last.isRegistered) {
        const registered = { ...last, orderId: standing.sent.orderId };
        try {
          await dispatch(fillNextBag(registered));
        } catch {
          return 'open';
        }
        await orders.update(last, { isRegistered, surplus: undefined });
        dispatch(reportPurchase(registered));
      }
      const end = findEnd(last, standing);
      if (end === 'paid' && !(await dispatch(becomeMember(last)))) return 'open';
      if (isOver(end)) await orders.forget(last);
      // Only now is it sure that her goods are still in it.
      if (end === 'failed' || end === 'unpaid') void dispatch(updateCart());
      return end;
    });
  };
