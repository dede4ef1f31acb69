import type { CustomerNumber } from '@/domain/customer';
import type { OrderDetails } from '@/domain/orderHistory';
import { getAppointmentTime, type ScheduleSlot } from '@/domain/orderSchedule';
import { getScheduleInfo, setSchedules } from '@/services/paymentsService';
import { selectOrderScheduleStatus } from '@/state/myOrdersData/myOrdersDataSelectors';
import {
  myOrderUpdateSchedule,
  myOrderUpdateScheduleStateFailed,
  myOrderUpdateScheduleStateInProgress,
  myOrderUpdateScheduleStateSuccess,
} from '@/state/myOrdersData/myOrdersDataSlice';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';

const bookings = latest();

/** Books the time at which a customer collects an order. */
export const setOrderScheduleSelected =
  (
    orderId: OrderDetails['order_id'],
    storeId: string,
    customerId: CustomerNumber,
    slot: ScheduleSlot,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectOrderScheduleStatus(getState()) === Status.LOADING) return;
    const isLatest = bookings.begin();
    const isAwaited = () => isLatest() && selectOrderScheduleStatus(getState()) === Status.LOADING;
    const scheduledDate = getAppointmentTime(slot);
    dispatch(myOrderUpdateScheduleStateInProgress());
    try {
      await setSchedules({
        store_id: storeId,
        order_id: orderId,
        customer_id: customerId,
        scheduled_date: scheduledDate,
      });
      // It is booked, even if what was booked can't be read now.
      const schedule = await getScheduleInfo(storeId, orderId).catch(() => null);
      if (!isAwaited()) return;
      dispatch(myOrderUpdateSchedule(schedule));
      dispatch(myOrderUpdateScheduleStateSuccess());
    } catch (error) {
      if (!isAwaited()) return;
      logWarning({
        messsage: `Error setting order scheduled: ${error}`,
        step: ORDER.SET_ORDER_SCHEDULED,
        ...{ orderId, customerId, storeId, scheduledDate },
      });
      showToastError('No se pudo agendar una programación');
      dispatch(myOrderUpdateScheduleStateFailed());
    }
  };
