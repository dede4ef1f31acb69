import { getOrderStatus, paymentsService } from '@/services/paymentsService';
import { Status } from '@/state/status';
import type { AppThunk } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import type { OrderId } from './orderInitialState';
import { setOrderSuccess, showOrderSuccess } from './orderPaymentOperations';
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
    const { usePayOnStore: payOnStore } = getState().checkoutPayment;
    const isLatest = polls.begin();
    const isAwaited = () =>
      isLatest() && getState().order.orderCreated.orderStatusLoading === Status.LOADING;
    dispatch(orderStatus());
    try {
      const known = getState().order.orderCreated.magentoOrderId;
      const orderId = known ?? (await dispatch(findUnansweredOrder()));
      if (!isAwaited()) return;
      if (orderId === undefined) {
        dispatch(orderStatusSuccess({ id: undefined, status: 'FAILED', payOnStore }));
        return;
      }
      if (known === undefined) {
        dispatch(setMagentoId(orderId));
        dispatch(setOrderSuccess());
        dispatch(orderStatus());
      }
      const { p_order_id, status } = await paymentsService.getOrderCreationStatus(
        orderId,
        isAwaited,
      );
      if (!isAwaited()) return;
      void forgetSentOrder();
      dispatch(orderStatusSuccess({ id: p_order_id, status, payOnStore }));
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

/** Nothing where there is none, or one that nobody could pay: she pays it when she tries again. */
const findUnansweredOrder =
  (): AppThunk<Promise<OrderId | undefined>> => async (_dispatch, getState) => {
    const sent = await readSentOrder(selectUserCustomerId(getState()));
    const orderId = sent && (await findLostOrder(sent));
    if (!sent || orderId === undefined) return undefined;
    await rememberSentOrder({ ...sent, orderId });
    return isOrdered(sent, await getOrderStatus(orderId)) ? orderId : undefined;
  };

/**
 * After a restart: answers whether an order that was on its way has come to something, which the
 * order's confirmation then shows. One that was left unpaid waits for the next attempt.
 */
export const resumeOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const sent = await readSentOrder(selectUserCustomerId(getState()));
  const orderId = sent && (await findResumed(sent).catch(() => undefined));
  if (!sent || orderId === undefined) return false;
  if (!isSameSession() || getState().order.loading !== Status.IDLE) return false;
  dispatch(takeUpOrder(sent));
  dispatch(setMagentoId(orderId));
  dispatch(sent.isComplete ? showOrderSuccess() : setOrderSuccess());
  return true;
};

const findResumed = async (sent: SentOrder): Promise<OrderId | undefined> => {
  const orderId = sent.orderId ?? (await findLostOrder(sent, 1));
  if (orderId === undefined || sent.isComplete) return orderId;
  return isOrdered(sent, await getOrderStatus(orderId)) ? orderId : undefined;
};
