import { isMembership } from '@/domain/purchaseKinds';
import { paymentsService } from '@/services/paymentsService';
import type { OrderId } from '@/state/order/orderInitialState';
import { orderStatus, orderStatusFailure, orderStatusSuccess } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latest } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { findStanding } from './orderStanding';
import { showSentOrder } from './orderSuccess';

const polls = latest();
const LOOKS = 3;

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
      let sent =
        (await orders.find(cartId)) ?? (await orders.read()).find((one) => !isMembership(one));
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
      tell(status, p_order_id);
      // She sees it now.
      if (sent?.orderId === orderId) void orders.forget(sent);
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
