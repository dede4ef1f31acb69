import { getOrderCreationStatus } from '@/services/paymentsService';
import { updateCart } from '@/state/cart/cartOperations';
import type { OrderId } from '@/state/order/orderInitialState';
import { isMembership, type KnownOrder, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { awaitMembership } from './awaitMembership';

// What becomes of an order when she is somewhere else by now.

const LONGEST_WAIT_MS = 60_000;
const NOT_PAID = 'El pago de tu pedido no se realizó.';

/** It stands. Her bag may still be on screen. */
export const tellOfOrder =
  (sent: KnownOrder): AppThunk =>
  (dispatch) => {
    showToastSuccess('Tu pedido ha sido registrado con éxito');
    void dispatch(updateCart());
    void dispatch(settleOrder(sent.orderId));
    if (isMembership(sent)) void dispatch(awaitMembership(sent));
  };

/** The same for one that she has paid among her orders, if this device has sent it. */
export const tellOfPaidOrder =
  (orderId: OrderId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sent = await sentOrdersOf(selectUserCustomerId(getState())).findOrder(orderId);
    if (sent) dispatch(tellOfOrder(sent));
  };

/** Waits for the backend's last word. If it takes too long, the app's next start asks again. */
export const settleOrder =
  (orderId: OrderId | undefined): AppThunk<Promise<void>> =>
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
    await orders.forget(sent);
    // Only now is it sure whether her goods are still in it.
    void dispatch(updateCart());
    if (status !== 'FAILED') return;
    showToastError(isMembership(sent) ? NOT_PAID : `${NOT_PAID} Tus productos siguen en tu bolsa.`);
  };
