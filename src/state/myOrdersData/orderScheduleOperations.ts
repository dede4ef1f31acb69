import type { CustomerNumber } from '@/domain/customer';
import type { ListedOrder, OrderDetails, OrderHistoryEntry } from '@/domain/orderHistory';
import { getAppointmentTime, type ScheduleSlot } from '@/domain/orderSchedule';
import { getOrderDetails } from '@/services/orderHistoryService';
import { getScheduleInfo, setSchedules } from '@/services/paymentsService';
import { statusOf } from '@/services/request';
import { change } from '@/state/operations';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { selectOpenOrderId, selectSelectedOrder } from './myOrdersDataSelectors';
import {
  myOrderScheduleUpdateStatus,
  myOrderUpdateSchedule,
  myOrderUpdateScheduleStateFailed,
  myOrderUpdateScheduleStateInProgress,
  myOrderUpdateScheduleStateSuccess,
} from './myOrdersDataSlice';

/** Books the time at which a customer collects an order. */
export const setOrderScheduleSelected = (
  orderId: OrderDetails['order_id'],
  storeId: string,
  customerId: CustomerNumber,
  slot: ScheduleSlot,
  shownNumber?: ListedOrder['orvale_id'],
) => {
  const scheduledDate = getAppointmentTime(slot);
  // The number by which its details are asked for. She may look at another order when an answer is lost.
  let detailsId: OrderHistoryEntry['magento_order_id'] = orderId;
  return change({
    record: `appointment of ${orderId}`,
    findSubject: () => (shownNumber ? `Pedido ${shownNumber}` : undefined),
    isShown: (state) => selectSelectedOrder(state)?.order_id === orderId,
    begin: myOrderUpdateScheduleStateInProgress,
    send: async (state) => {
      detailsId = selectOpenOrderId(state) ?? orderId;
      await setSchedules({
        store_id: storeId,
        order_id: orderId,
        customer_id: customerId,
        scheduled_date: scheduledDate,
      });
      // It is booked, even if what was booked can't be read now.
      return getScheduleInfo(storeId, orderId).catch(() => null);
    },
    lookUp: async () => {
      const { status } = await getOrderDetails(customerId, detailsId);
      // The scheduler may still tell of an appointment that she has missed.
      if (status.toUpperCase() !== 'SCHEDULED') return undefined;
      return getScheduleInfo(storeId, orderId).catch(() => null);
    },
    done: (schedule) => (dispatch) => {
      dispatch(myOrderUpdateSchedule(schedule));
      dispatch(myOrderScheduleUpdateStatus('SCHEDULED'));
      dispatch(myOrderUpdateScheduleStateSuccess());
    },
    fail: (error) => {
      logWarning({
        messsage: `Error setting order scheduled: ${error}`,
        status: statusOf(error),
        step: ORDER.SET_ORDER_SCHEDULED,
        ...{ orderId, customerId, storeId, scheduledDate },
      });
      return myOrderUpdateScheduleStateFailed();
    },
    failure: 'No se pudo agendar una programación',
  });
};
