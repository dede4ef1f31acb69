import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { findStanding } from './orderStanding';
import { showSentOrder } from './orderSuccess';
import { type KnownOrder, sentOrdersOf } from './sentOrder';
import { tellOfOrder } from './tellOfOrder';

/** Most payments reach the shop within the seconds for which `findStanding` waits. */
const PAUSES_MS = [0, 10_000, 20_000, 30_000];

/**
 * The provider's page was closed before it said anything. If she has paid on it, the confirmation
 * opens by itself or, where she has left the checkout, she is told.
 */
export const awaitPayment =
  ({ customerId, orderId }: KnownOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const orders = sentOrdersOf(customerId);
    for (const pause of PAUSES_MS) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      const sent = (await orders.read()).find((order) => order.orderId === orderId);
      // She has paid it meanwhile, or ordered something else.
      if (!sent || sent.isComplete || !isSameSession()) return;
      const standing = await findStanding(sent, orders);
      const { loading, orderCreated } = getState().order;
      // Who tries again finds it out that way.
      if (standing.how === 'none' || loading === Status.LOADING || !isSameSession()) return;
      if (standing.how !== 'placed') continue;
      const isInCheckout = orderCreated.magentoOrderId === orderId;
      if (!isInCheckout) dispatch(tellOfOrder(standing.sent));
      else if (loading === Status.FAILED) dispatch(showSentOrder(standing.sent));
      return;
    }
  };
