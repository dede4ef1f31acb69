import { openConfirmation } from '@/routes/confirmations';
import { getOrderCreationStatus } from '@/services/paymentsService';
import type { KnownOrder } from '@/state/order/orderCourse';
import type { OrderId } from '@/state/order/orderInitialState';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { isOrderShown, showOrder } from '@/state/payment/showOrder';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { showToastSuccess } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { findMoment } from './confirmationMoment';
import { closePageOf } from './providerPages';

const LOOK_MS = 1000;
const NUMBER_MS = 10_000;

/** Orders to confirm once she has finished something else, each with whether she is still here. */
const waiting = new Map<OrderId, () => boolean>();

/**
 * Opens an order's confirmation, which also says that it `hasFailed`. While she is in the middle of
 * something else, a toast tells her, and the page follows afterwards.
 */
export const confirmOrder =
  (sent: KnownOrder, hasFailed = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { orderId } = sent;
    if (waiting.get(orderId)?.() || isOrderShown(getState(), orderId)) return;
    const isSameSession = watchSession();
    waiting.set(orderId, isSameSession);
    const orders = sentOrdersOf(sent.customerId);
    let isTold = sent.seen !== undefined || hasFailed;
    try {
      for (;;) {
        const last = await orders.findOrder(orderId);
        // She has come to its confirmation by herself.
        if (!last || last.seen !== sent.seen || !isSameSession()) return;
        const moment = findMoment(getState(), sent);
        if (moment === 'now') break;
        if (moment === 'paying') await dispatch(closePageOf(orderId));
        else if (!isTold) {
          isTold = true;
          void dispatch(announceOrder(sent));
        }
        await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
      }
      dispatch(openOrder(sent));
    } finally {
      if (waiting.get(orderId) === isSameSession) waiting.delete(orderId);
    }
  };

/** By the number that she knows, if the shop gives it one soon. */
export const announceOrder =
  ({ orderId }: KnownOrder, news = 'ha sido registrado con éxito'): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const isSameSession = watchSession();
    const end = Date.now() + NUMBER_MS;
    const isAwaited = () => isSameSession() && Date.now() < end;
    const known = await getOrderCreationStatus(orderId, isAwaited).catch(() => undefined);
    // It may have failed after all, or she reads it on its own page by now.
    const isOld = known?.status === 'FAILED' || isOrderShown(getState(), orderId);
    if (!isSameSession() || isOld) return;
    const name = known?.p_order_id ? `Tu pedido #${known.p_order_id}` : 'Tu pedido';
    showToastSuccess(`${name} ${news}`);
  };

/** Its confirmation takes the place of whatever is open. */
export const openOrder =
  (sent: KnownOrder): AppThunk =>
  (dispatch) => {
    // What has failed since she paid is explained by it.
    toastBoard.hide();
    dispatch(showOrder(sent));
    openConfirmation(sent.kind);
  };
