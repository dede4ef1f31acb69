import { type KnownOrder, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { findStanding } from './orderStanding';
import { showSentOrder } from './orderSuccess';
import { tellOfOrder } from './tellOfOrder';

/** Most payments reach the shop within the seconds for which `findStanding` waits. */
const PAUSES_MS = [0, 10_000, 20_000, 30_000];

/**
 * A provider's page was closed, maybe with the whole app, before it said anything. If she has paid on
 * it, the confirmation opens by itself or, where she has left the checkout, she is told.
 */
export const awaitPayment =
  ({ customerId, orderId }: KnownOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const orders = sentOrdersOf(customerId);
    for (const pause of PAUSES_MS) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      const sent = await orders.findOrder(orderId);
      // She has paid it meanwhile, or ordered something else.
      if (!sent || sent.isComplete || !isSameSession()) return;
      const standing = await findStanding(sent, orders);
      const { loading, orderCreated } = getState().order;
      if (standing.how === 'none' || !isSameSession()) return;
      // Who tries again finds it out that way, unless she gives up.
      if (standing.how !== 'placed' || loading === Status.LOADING) continue;
      const placed = { ...standing.sent, isComplete: true };
      await orders.remember(placed);
      const isInCheckout = orderCreated.magentoOrderId === orderId;
      if (!isInCheckout) dispatch(tellOfOrder(placed));
      else if (loading === Status.FAILED) dispatch(showSentOrder(placed));
      return;
    }
  };
