import type { OrderDetails, OrderHistoryEntry } from '@/domain/orderHistory';
import type { RootState } from '@/state/store';

const selectMyOrders = ({ myOrdersData }: RootState) => myOrdersData.myOrders;
const selectDetails = ({ myOrdersData }: RootState) => myOrdersData.myOrderDetails;

export const selectMyDeliveryOrders = (state: RootState) => selectMyOrders(state).deliveryOrders;
export const selectMyPickupOrders = (state: RootState) => selectMyOrders(state).pickupOrders;
export const selectMyApartadosOrders = (state: RootState) => selectMyOrders(state).apartadosOrders;
export const selectMyPickitOrders = (state: RootState) => selectMyOrders(state).pickitOrders;
export const selectMySearchedOrders = (state: RootState) => selectMyOrders(state).searchOrders;

export const selectMyDeliveryOrdersStatus = (state: RootState) =>
  selectMyOrders(state).deliveryStatus;
export const selectMyPickupOrdersStatus = (state: RootState) => selectMyOrders(state).pickupStatus;
export const selectMyApartadosOrdersStatus = (state: RootState) =>
  selectMyOrders(state).apartadosStatus;
export const selectMyPickitOrdersStatus = (state: RootState) => selectMyOrders(state).pickitStatus;
export const selectMySearchedOrdersStatus = (state: RootState) =>
  selectMyOrders(state).searchStatus;

/** Whose details she looks at, also while they load. */
export const selectOpenOrderId = (state: RootState) => selectDetails(state).orderId;
export const selectSelectedOrder = (state: RootState) => selectDetails(state).selectedOrder;
/** The selected order, if it is this one. */
export const selectOpenOrder = (
  state: RootState,
  orderId: OrderHistoryEntry['magento_order_id'],
): OrderDetails | null =>
  selectOpenOrderId(state) === orderId ? selectSelectedOrder(state) : null;
export const selectStatus = (state: RootState) => selectDetails(state).status;
export const selectOrderStoreSelected = (state: RootState) => selectDetails(state).selectedStore;
export const selectOrderSchedule = (state: RootState) => selectDetails(state).orderSchedule;
export const selectOrderScheduleStatus = (state: RootState) =>
  selectDetails(state).orderScheduleState;

export const selectContestDetailsStatus = ({ myOrdersData }: RootState) =>
  myOrdersData.myContestDetails.status;
export const selectContestDetails = ({ myOrdersData }: RootState) =>
  myOrdersData.myContestDetails.details;

/** Whether she has a goal in the sales festival: unknown until it has been read for the first time. */
export const selectFestivalGoal = ({ myOrdersData }: RootState): 'unknown' | 'set' | 'none' => {
  const { isAnswered, details } = myOrdersData.myContestDetails;
  if (!isAnswered) return 'unknown';
  return details.goal > 0 ? 'set' : 'none';
};
