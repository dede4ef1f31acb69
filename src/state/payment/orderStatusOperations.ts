import { paymentsService } from '@/services/paymentsService';
import { selectCartId } from '@/state/cart/cartSelectors';
import type { OrderId } from '@/state/order/orderInitialState';
import { orderCreationStatusSelector } from '@/state/order/orderSelectors';
import { orderStatus, orderStatusFailure, orderStatusSuccess } from '@/state/order/orderSlice';
import {
  isMembership,
  isOfCart,
  type KnownOrder,
  type MembershipKind,
  type SentOrder,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { awaitPayment } from './awaitPayment';
import { findStanding } from './orderStanding';
import { showSentOrder } from './orderSuccess';

const polls = latest();
const LOOKS = 3;

/** The others are confirmed where they were bought. */
const hasConfirmation = (sent: SentOrder) => !isMembership(sent);

/**
 * Waits until the backend has finished the order, or until the order is reset. An order whose answer
 * was lost is looked for first. It can be asked again as long as nothing could be found out.
 */
export const getOrderCreationStatusInfo =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const tell = (status: string, id?: OrderId) => {
      const payOnStore = getState().checkoutPayment.usePayOnStore;
      dispatch(orderStatusSuccess({ id, status, payOnStore }));
    };
    const isLatest = polls.begin();
    const isAwaited = () =>
      isLatest() && getState().order.orderCreated.orderStatusLoading === Status.LOADING;
    dispatch(orderStatus());
    try {
      const cartId = getState().order.order?.cart_id;
      let sent = (await orders.find(cartId)) ?? (await orders.read()).find(hasConfirmation);
      if (getState().order.orderCreated.magentoOrderId === undefined) {
        if (!sent) throw new Error('There is no order to wait for');
        const standing = await findStanding(sent, orders, LOOKS);
        if (!isAwaited()) return;
        if (standing.how === 'unknown') throw new Error('Nobody knows of the order');
        // One that waits for its payment is paid when she tries again.
        if (standing.how !== 'placed') return tell('FAILED');
        dispatch(showSentOrder(standing.sent));
        sent = standing.sent;
        dispatch(orderStatus());
      }
      const orderId = getState().order.orderCreated.magentoOrderId ?? '';
      const { p_order_id, status } = await paymentsService.getOrderCreationStatus(
        orderId,
        isAwaited,
      );
      if (!isAwaited()) return;
      if (sent?.orderId === orderId) void orders.forget(sent);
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
 * After a restart: answers whether an order that was on its way has come to something, which the
 * order's confirmation then shows. One that was left unpaid waits for the next attempt, unless she has
 * just paid it: the provider's page may have been open.
 */
export const resumeOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  const isSameSession = watchSession();
  let shown: KnownOrder | undefined;
  for (const sent of await orders.read()) {
    const standing = await findStanding(sent, orders, LOOKS);
    if (!isSameSession()) return false;
    const { orderId } = sent;
    const wasSeen = hasConfirmation(sent) && sent.isReported;
    if (standing.how === 'placed' && hasConfirmation(sent)) shown ??= standing.sent;
    else if (standing.how === 'none' && wasSeen && orderId !== undefined) {
      // She has seen it accepted: the confirmation tells her that it failed after all.
      shown ??= { ...sent, orderId };
    } else if (standing.how === 'none' || (standing.how === 'placed' && standing.isFinal)) {
      await orders.forget(sent);
    } else if (standing.how === 'unpaid') {
      await orders.remember({ ...standing.sent, leftPageAt: Date.now() });
      void dispatch(awaitPayment(standing.sent));
    }
  }
  if (!shown || getState().order.loading !== Status.IDLE) return false;
  dispatch(showSentOrder(shown));
  return true;
};

/**
 * The bag has vanished in the middle of the checkout. Whoever paid and closed the provider's page has
 * ordered it: answers whether that is so, and the confirmation can follow. A membership is looked for
 * by its kind.
 */
export const findVanishedBag =
  (kind?: MembershipKind): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const isSameSession = watchSession();
    const isShown = () => orderCreationStatusSelector(getState()) === 'success';
    if (isShown()) return true;
    const bagId = selectCartId(getState());
    const isWanted = (sent: SentOrder) => (kind ? sent.kind === kind : hasConfirmation(sent));
    // One that she has seen confirmed was another purchase.
    const sent = (await orders.read()).find(
      (one) => isWanted(one) && !one.isReported && !isOfCart(one, bagId),
    );
    if (!sent) return false;
    // The shop has put the bag away, so the payment is about to be registered.
    const standing = await findStanding({ ...sent, leftPageAt: Date.now() }, orders, LOOKS);
    // Whoever else has noticed may have been faster.
    if (isShown()) return true;
    if (standing.how !== 'placed' || !isSameSession()) return false;
    dispatch(showSentOrder(standing.sent));
    return true;
  };
