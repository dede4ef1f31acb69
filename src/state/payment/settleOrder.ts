import { isMembership } from '@/domain/purchaseKinds';
import { getOrderCreationStatus } from '@/services/paymentsService';
import { updateCart } from '@/state/cart/cartOperations';
import type { OrderId } from '@/state/order/orderInitialState';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { awaitMembership } from './awaitMembership';

const LONGEST_WAIT_MS = 60_000;
export const NOT_PAID = 'El pago de tu pedido no se realizó.';

/**
 * She has left an order's page before the backend's last word, which may be a no. `isSeen`: the page
 * said that it is placed. Else its confirmation follows at the next start.
 */
export const settleOrder =
  (orderId: OrderId | undefined, isSeen = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const isSameSession = watchSession();
    const sent = await orders.findOrder(orderId);
    if (!sent) return;
    const end = Date.now() + LONGEST_WAIT_MS;
    const isAwaited = () => isSameSession() && Date.now() < end;
    const { status } = await getOrderCreationStatus(sent.orderId, isAwaited).catch(() => ({
      status: undefined,
    }));
    if (!status || !isSameSession()) return;
    const hasFailed = status === 'FAILED';
    if (hasFailed || isSeen || isMembership(sent)) await orders.forget(sent);
    // Only now is it sure whether her goods are still in it.
    void dispatch(updateCart());
    if (hasFailed) {
      showToastError(
        isMembership(sent) ? NOT_PAID : `${NOT_PAID} Tus productos siguen en tu bolsa.`,
      );
    } else if (isSeen && isMembership(sent)) void dispatch(awaitMembership(sent));
  };
