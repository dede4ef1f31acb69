import type { UnknownAction } from '@reduxjs/toolkit';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderDetails, OrderHistoryEntry, OrderHistoryPage } from '@/domain/orderHistory';
import {
  getContestDetails,
  getMyHistoricOrderById,
  getMyHistoricOrders,
  getOrderBarcode,
  getOrderDetails,
  type OrderKind,
} from '@/services/orderHistoryService';
import { getScheduleInfo } from '@/services/paymentsService';
import { getStores } from '@/services/storesService';
import { load } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import type { DateRange } from '@/utils/dates';
import { latest, latestOfCustomer } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import * as select from './myOrdersDataSelectors';
import * as slice from './myOrdersDataSlice';

const NOT_LOADED = 'No se pudo completar la petición';

interface List {
  inProgress: () => UnknownAction;
  success: (page: OrderHistoryPage) => UnknownAction;
  failed: () => UnknownAction;
  status: (state: RootState) => Status;
}

/** Loads pages into one of the lists; only the page that was asked for last counts. */
const loaderOf = ({ inProgress, success, failed, status }: List) => {
  const requests = latestOfCustomer();
  return (read: (customerId: CustomerNumber) => Promise<OrderHistoryPage>) =>
    load(requests, {
      begin: inProgress,
      read: (state) => read(selectUserCustomerId(state)),
      done: (page) => ifAwaited(status, success(page)),
      fail: () =>
        ifAwaited(status, () => {
          showToastError(NOT_LOADED);
          return failed();
        }),
    });
};

/** Whoever leaves her orders puts the state back, and nobody waits for an answer any more. */
const ifAwaited =
  (status: (state: RootState) => Status, step: UnknownAction | (() => UnknownAction)): AppThunk =>
  (dispatch, getState) => {
    if (status(getState()) === Status.LOADING) dispatch(typeof step === 'function' ? step() : step);
  };

const toSeconds = (date?: Date) => date && Math.round(date.getTime() / 1000);

const historyOf = (type: OrderKind, list: List) => {
  const ask = loaderOf(list);
  return (range: Partial<DateRange> = {}, page = 1) =>
    ask((customerId) =>
      getMyHistoricOrders(customerId, page, type, toSeconds(range.from), toSeconds(range.to)),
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
export const fetchMyOrderById = (find: string) =>
  search((customerId) => getMyHistoricOrderById(customerId, find));

const detailRequests = latest();

export const fetchOrderDetails =
  (orderId: OrderHistoryEntry['magento_order_id']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = detailRequests.begin();
    const isAwaited = () => isLatest() && select.selectStatus(getState()) === Status.LOADING;
    dispatch(slice.myOrderDetailsInProgress());
    try {
      const customerId = selectUserCustomerId(getState());
      const order = await getOrderDetails(customerId, orderId);
      if (order.status === 'FAILED') {
        if (isAwaited()) dispatch(slice.myOrderDetailsFailed());
        return;
      }
      const receipt_id = (await getOrderBarcode(customerId, order.order_id)) ?? undefined;
      const store = await findStore(order);
      const schedule = await findSchedule(order);
      if (!isAwaited()) return;
      dispatch(slice.myOrderUpdateStoreDetails(store));
      dispatch(slice.myOrderUpdateSchedule(schedule));
      dispatch(slice.myOrderDetailsSuccess({ ...order, receipt_id }));
    } catch {
      if (!isAwaited()) return;
      showToastError(NOT_LOADED);
      dispatch(slice.myOrderDetailsFailed());
    }
  };

/** The store that hands the order over; none for a delivery. */
const findStore = async ({ store_id }: OrderDetails) => {
  if (!store_id) return undefined;
  const stores = await getStores(true);
  return stores.find(({ id }) => String(id) === String(store_id));
};

const findSchedule = async ({ status, store_id, order_id }: OrderDetails) =>
  status === 'SCHEDULED' ? getScheduleInfo(String(store_id), order_id) : null;

const contestRequests = latest();

/** How near a member is to the goal of the sales festival. */
export const fetchContestDetails = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isLatest = contestRequests.begin();
  const isAwaited = () =>
    isLatest() && select.selectContestDetailsStatus(getState()) === Status.LOADING;
  dispatch(slice.myContestDetailsInProgress());
  try {
    const details = await getContestDetails(selectUserCustomerId(getState()));
    if (isAwaited()) dispatch(slice.myContestDetailsSuccess(details));
  } catch {
    if (isAwaited()) dispatch(slice.myContestDetailsFailed());
  }
};
