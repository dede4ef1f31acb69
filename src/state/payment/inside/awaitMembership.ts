import { isPaid } from '@/domain/orderProgress';
import { getOrderDetails } from '@/services/orderHistoryService';
import { setPaymentStatus } from '@/state/order/orderSlice';
import type { KnownOrder } from '@/state/order/sentOrder';
import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';

const PAUSES_MS = [0, 1000, 2000, 3000, 5000, 10_000];

/**
 * A payment takes some seconds to make her a member, or to keep her one. With a voucher she pays
 * later: the next start asks what she is then.
 */
export const awaitMembership =
  ({ customerId, orderId }: KnownOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    for (const pause of PAUSES_MS) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (!isSameSession()) return;
      const order = await getOrderDetails(customerId, orderId).catch(() => undefined);
      if (!isSameSession()) return;
      if (!order || !isPaid(order)) continue;
      const { magentoOrderId } = getState().order.orderCreated;
      // Card sheets don't tell a card from a voucher.
      if (magentoOrderId === orderId) dispatch(setPaymentStatus('approved'));
      await dispatch(verifyUserRole());
      if (!selectUserIsSocia(getState())) continue;
      void dispatch(getUserAffiliationMembershipInfoThunk());
      return;
    }
  };
