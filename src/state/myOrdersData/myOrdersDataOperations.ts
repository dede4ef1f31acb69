import type { UnknownAction } from '@reduxjs/toolkit';
import type { CustomerNumber } from '@/domain/customer';
import type {
  OrderDetails,
  OrderHistoryEntry,
  OrderHistoryPage,
  OrderKind,
} from '@/domain/orderHistory';
import { isHandedOver } from '@/domain/orderProgress';
import {
  getContestDetails,
  getMyHistoricOrderById,
  getMyHistoricOrders,
  getOrderBarcode,
  getOrderDetails,
} from '@/services/orderHistoryService';
import { getScheduleInfo } from '@/services/paymentsService';
import { isMissing } from '@/services/request';
import { getStores } from '@/services/storesService';
import { load, loadBehind } from '@/state/operations';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import type { DateRange } from '@/utils/dates';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import * as select from './myOrdersDataSelectors';
import * as slice from './myOrdersDataSlice';

const NOT_LOADED = 'No se pudo completar la petición';

/** A provider may have taken her money minutes before the shop's own orders say so. */
export const knowPayments = async (customerId: CustomerNumber) => {
  const sent = await sentOrdersOf(customerId).read();
  const paid = sent.filter(({ stage }) => stage === 'paid');
  return <Order extends Pick<OrderDetails, 'status'>>(
    order: Order,
    id: OrderHistoryEntry['magento_order_id'],
  ): Order =>
    order.status.toUpperCase() === 'CREATED' &&
    paid.some(({ orderId }) => String(orderId) === String(id))
      ? { ...order, status: 'CONFIRMED' }
      : order;
};

interface List {
  inProgress: () => UnknownAction;
  success: (page: OrderHistoryPage) => UnknownAction;
  failed: () => UnknownAction;
  status: (state: RootState) => Status;
}

/** Loads pages into one of the lists; only the page that was asked for last counts. */
const loaderOf = ({ inProgress, success, failed, status }: List) => {
  const requests = latestOfCustomer();
  return (read: (customerId: CustomerNumber) => Promise<OrderHistoryPage>, isBehind = false) =>
    (isBehind ? loadBehind : load)(requests, {
      begin: inProgress,
      read: async (state) => {
        const customerId = selectUserCustomerId(state);
        const page = await read(customerId);
        const show = await knowPayments(customerId);
        return { ...page, orders: page.orders.map((order) => show(order, order.magento_order_id)) };
      },
      done: (page) => (dispatch, getState) => {
        if (status(getState()) !== Status.IDLE) dispatch(success(page));
      },
      fail: () => ifAwaited(status, (dispatch) => dispatch(failed())),
      failure: NOT_LOADED,
    });
};

/** Whoever leaves her orders puts the state back, and nobody waits for an answer any more. */
const ifAwaited =
  (status: (state: RootState) => Status, step: AppThunk<unknown>): AppThunk =>
  (dispatch, getState) => {
    if (status(getState()) === Status.LOADING) dispatch(step);
  };

const toSeconds = (date?: Date) => date && Math.round(date.getTime() / 1000);

const historyOf = (type: OrderKind, list: List) => {
  const ask = loaderOf(list);
  return (range: Partial<DateRange> = {}, page = 1, isBehind = false) =>
    ask(
      (customerId) =>
        getMyHistoricOrders(customerId, page, type, toSeconds(range.from), toSeconds(range.to)),
      isBehind,
    );
};

export const fetchMyDeliveryOrders = historyOf('delivery', {
  inProgress: slice.myOrdersDeliveryInProgress,
  success: slice.myOrdersDeliverySuccess,
  failed: slice.myOrdersDeliveryFailed,
  status: select.selectMyDeliveryOrdersStatus,
});

export const fetchMyPickupOrders = historyOf('pickup', {
  inProgress: slice.myOrdersPickupInProgress,
  success: slice.myOrdersPickupSuccess,
  failed: slice.myOrdersPickupFailed,
  status: select.selectMyPickupOrdersStatus,
});

export const fetchMyApartadosOrders = historyOf('apartado', {
  inProgress: slice.myOrdersApartadosInProgress,
  success: slice.myOrdersApartadosSuccess,
  failed: slice.myOrdersApartadosFailed,
  status: select.selectMyApartadosOrdersStatus,
});

export const fetchMyPickitOrders = historyOf('pickit', {
  inProgress: slice.myOrdersPickitInProgress,
  success: slice.myOrdersPickitSuccess,
  failed: slice.myOrdersPickitFailed,
  status: select.selectMyPickitOrdersStatus,
});

const search = loaderOf({
  inProgress: slice.myOrdersSearchInProgress,
  success: slice.myOrdersSearchSuccess,
  failed: slice.myOrdersSearchFailed,
  status: select.selectMySearchedOrdersStatus,
});

/** By the order's number as the customer types it. */
export const fetchMyOrderById = (find: string, isBehind = false) =>
  search((customerId) => getMyHistoricOrderById(customerId, find), isBehind);

const detailRequests = latestOfCustomer();

/**
 * An order with what belongs to it: the store, the appointment, and the code for returns. She isn't told
 * that it failed where the app reads it anew by itself: she would think that what she has just done did.
 */
export const fetchOrderDetails = (
  orderId: OrderHistoryEntry['magento_order_id'],
  { isTold = true } = {},
) =>
  load(detailRequests, {
    begin: () => slice.myOrderDetailsInProgress(orderId),
    read: async (state) => {
      const customerId = selectUserCustomerId(state);
      const answer = await getOrderDetails(customerId, orderId);
      const order = (await knowPayments(customerId))(answer, orderId);
      const [receiptId, store, schedule] = await Promise.all([
        isHandedOver(order) ? getOrderBarcode(customerId, order.order_id) : null,
        // Its address is in the order: at the counter she needs the code, not the list of all stores.
        findStore(order).catch(() => undefined),
        // The order can be shown without it, or with what was known of it, and she can ask for it again.
        findSchedule(order).catch((error) => (isMissing(error) ? null : undefined)),
      ]);
      return { order: { ...order, receipt_id: receiptId ?? undefined }, store, schedule };
    },
    done: ({ order, store, schedule }) =>
      ifAwaited(select.selectStatus, (dispatch) => {
        if (store) dispatch(slice.myOrderUpdateStoreDetails(store));
        if (schedule !== undefined) dispatch(slice.myOrderUpdateSchedule(schedule));
        dispatch(slice.myOrderDetailsSuccess(order));
      }),
    fail: () =>
      ifAwaited(select.selectStatus, (dispatch, getState) => {
        // Read anew, it still says what it said before.
        const order = select.selectSelectedOrder(getState());
        dispatch(order ? slice.myOrderDetailsSuccess(order) : slice.myOrderDetailsFailed());
      }),
    failure: isTold ? NOT_LOADED : undefined,
  });

/** The store that hands the order over; none for a delivery. */
const findStore = async ({ store_id }: OrderDetails) => {
  if (!store_id) return undefined;
  const stores = await getStores(true);
  return stores.find(({ id }) => String(id) === String(store_id));
};

const findSchedule = async ({ status, store_id, order_id }: OrderDetails) =>
  status.toUpperCase() === 'SCHEDULED' ? getScheduleInfo(String(store_id), order_id) : null;

const scheduleRequests = latestOfCustomer();

/** Asks once more for an appointment that is booked, but couldn't be read. */
export const fetchOrderSchedule = (order: OrderDetails) =>
  load(scheduleRequests, {
    read: () => findSchedule(order),
    done: (schedule) => (dispatch, getState) => {
      const isShown = select.selectSelectedOrder(getState())?.order_id === order.order_id;
      if (isShown) dispatch(slice.myOrderUpdateSchedule(schedule));
    },
    failure: NOT_LOADED,
  });

const contestRequests = latestOfCustomer();

/** How near a member is to the goal of the sales festival. */
export const fetchContestDetails = () =>
  load(contestRequests, {
    begin: slice.myContestDetailsInProgress,
    read: (state) => getContestDetails(selectUserCustomerId(state)),
    done: slice.myContestDetailsSuccess,
    fail: slice.myContestDetailsFailed,
  });
