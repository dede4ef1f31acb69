import { getOrderStatus, paymentsService } from '@/services/paymentsService';
import { selectCartId } from '@/state/cart/cartSelectors';
import type { AppThunk } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import type { OrderId } from './orderInitialState';
import { setOrderSuccess, showOrderSuccess } from './orderPaymentOperations';
import { orderCreationStatusSelector } from './orderSelectors';
import { orderStatus, orderStatusFailure, orderStatusSuccess, setMagentoId } from './orderSlice';
import {
  findLostOrder,
  forgetSentOrder,
  isOrdered,
  readSentOrder,
  rememberSentOrder,
  type SentOrder,
} from './sentOrder';
import { takeUpOrder } from './takeUpOrder';

const polls = latest();

/**
 * Waits until the backend has finished the order, or until the order is reset. An order whose answer
 * was lost is looked for first. It can be asked again as long as nothing could be found out.
 */
export const getOrderCreationStatusInfo =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const tell = (status: string, id?: OrderId) => {
      const payOnStore = getState().checkoutPayment.usePayOnStore;
      dispatch(orderStatusSuccess({ id, status, payOnStore }));
    };
    const isLatest = polls.begin();
    const isAwaited = () =>
      isLatest() && getState().order.orderCreated.orderStatusLoading === Status.LOADING;
    dispatch(orderStatus());
    try {
      if (getState().order.orderCreated.magentoOrderId === undefined) {
        const sent = await dispatch(findUnansweredOrder());
        if (!isAwaited()) return;
        if (!sent) return tell('FAILED');
        dispatch(showSentOrder(sent));
        dispatch(orderStatus());
      }
      const orderId = getState().order.orderCreated.magentoOrderId ?? '';
      const { p_order_id, status } = await paymentsService.getOrderCreationStatus(
        orderId,
        isAwaited,
      );
      if (!isAwaited()) return;
      void forgetSentOrder();
      tell(status, p_order_id);
      void dispatch(trackUserLocation('checkout'));
    } catch (error) {
      if (!isAwaited()) return;
      logWarning({
        messsage: `Error getting order creation status: ${error}`,
        step: ORDER.GET_ORDER_CREATION_STATUS,
      });
      dispatch(orderStatusFailure());
    }
  };

/**
 * Nothing where there is none, or one that nobody could pay: she pays it when she tries again.
 * `isBagGone`: the server has put its bag away, so the order is more than an attempt.
 */
const findUnansweredOrder =
  (isBagGone = false): AppThunk<Promise<SentOrder | undefined>> =>
  async (_dispatch, getState) => {
    const isSameSession = watchSession();
    const sent = await readSentOrder(selectUserCustomerId(getState()));
    if (!sent) throw new Error('There is no order to wait for');
    const orderId = sent.orderId ?? (await findLostOrder(sent));
    if (orderId === undefined) return undefined;
    if (isSameSession()) await rememberSentOrder({ ...sent, orderId });
    const status = sent.isComplete ? null : await getOrderStatus(orderId);
    const isOnItsWay = isBagGone && status === 'PENDING';
    const isThere = sent.isComplete || isOnItsWay || isOrdered(sent, status);
    return isThere ? { ...sent, orderId } : undefined;
  };

const showSentOrder =
  (sent: SentOrder): AppThunk =>
  (dispatch) => {
    dispatch(takeUpOrder(sent));
    dispatch(setMagentoId(sent.orderId));
    dispatch(sent.isComplete ? showOrderSuccess() : setOrderSuccess());
  };

/**
 * After a restart: answers whether an order that was on its way has come to something, which the
 * order's confirmation then shows. One that was left unpaid waits for the next attempt.
 */
export const resumeOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const sent = await dispatch(findUnansweredOrder()).catch(() => undefined);
  if (!sent || !isSameSession() || getState().order.loading !== Status.IDLE) return false;
  dispatch(showSentOrder(sent));
  return true;
};

/**
 * The bag has vanished in the middle of the checkout. Whoever paid and closed the provider's page has
 * ordered it: answers whether that is so, and the confirmation can follow.
 */
export const findVanishedBag = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const isShown = () => orderCreationStatusSelector(getState()) === 'success';
  if (isShown()) return true;
  const bagId = selectCartId(getState());
  const sent = await readSentOrder(selectUserCustomerId(getState()));
  if (!sent || sent.document.order?.cart_id === bagId) return false;
  const found = await dispatch(findUnansweredOrder(true)).catch(() => undefined);
  // Whoever else has noticed may have been faster.
  if (isShown()) return true;
  if (!found || !isSameSession() || getState().order.loading === Status.LOADING) return false;
  dispatch(showSentOrder(found));
  return true;
};
