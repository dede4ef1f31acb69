import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  ContestDetails,
  OrderDetails,
  OrderHistoryEntry,
  OrderHistoryPage,
} from '@/domain/orderHistory';
import { Status } from '@/utils/status';
import { type MyOrdersDataState, myOrdersDataInitialState } from './myOrdersDataInitialState';

type State = MyOrdersDataState;
type Details = State['myOrderDetails'];
type Kind = 'delivery' | 'pickup' | 'apartados' | 'pickit' | 'search';

/** Reducers that only say how far something has come. */
const mark = (kind: Kind, status: Status) => (state: State) => {
  state.myOrders[`${kind}Status`] = status;
};

const receive =
  (kind: Kind) =>
  ({ myOrders }: State, { payload }: PayloadAction<OrderHistoryPage>) => {
    myOrders[`${kind}Orders`] = payload;
    myOrders[`${kind}Status`] = Status.SUCCESS;
  };

const markSchedule = (status: Status) => (state: State) => {
  state.myOrderDetails.orderScheduleState = status;
};

/** What is known of the open order, its rows in the lists say as well. */
const setOrderStatus = ({ myOrders, myOrderDetails }: State, status: string) => {
  if (!myOrderDetails.selectedOrder) return;
  myOrderDetails.selectedOrder.status = status;
  const { deliveryOrders, pickupOrders, apartadosOrders, pickitOrders, searchOrders } = myOrders;
  for (const { orders } of [
    deliveryOrders,
    pickupOrders,
    apartadosOrders,
    pickitOrders,
    searchOrders,
  ]) {
    const row = orders.find(({ magento_order_id }) => magento_order_id === myOrderDetails.orderId);
    if (row) row.status = status;
  }
};

const { IDLE, LOADING, SUCCESS, FAILED } = Status;

const myOrdersDataSlice = createSlice({
  name: 'myOrdersData',
  initialState: myOrdersDataInitialState,
  reducers: {
    myOrdersDeliveryInProgress: mark('delivery', LOADING),
    myOrdersDeliverySuccess: receive('delivery'),
    myOrdersDeliveryFailed: mark('delivery', FAILED),
    myOrdersPickupInProgress: mark('pickup', LOADING),
    myOrdersPickupSuccess: receive('pickup'),
    myOrdersPickupFailed: mark('pickup', FAILED),
    myOrdersApartadosInProgress: mark('apartados', LOADING),
    myOrdersApartadosSuccess: receive('apartados'),
    myOrdersApartadosFailed: mark('apartados', FAILED),
    myOrdersPickitInProgress: mark('pickit', LOADING),
    myOrdersPickitSuccess: receive('pickit'),
    myOrdersPickitFailed: mark('pickit', FAILED),
    myOrdersSearchIdle: mark('search', IDLE),
    myOrdersSearchInProgress: mark('search', LOADING),
    myOrdersSearchSuccess: receive('search'),
    myOrdersSearchFailed: mark('search', FAILED),

    myOrderDetailsInProgress: (
      { myOrderDetails },
      { payload }: PayloadAction<OrderHistoryEntry['magento_order_id']>,
    ) => {
      // What is there of another order isn't shown as this one's.
      if (myOrderDetails.orderId !== payload) {
        Object.assign(myOrderDetails, myOrdersDataInitialState.myOrderDetails, {
          orderId: payload,
        });
      }
      myOrderDetails.status = LOADING;
    },
    myOrderDetailsSuccess: (state, { payload }: PayloadAction<OrderDetails>) => {
      state.myOrderDetails.selectedOrder = payload;
      state.myOrderDetails.status = SUCCESS;
      setOrderStatus(state, payload.status);
    },
    myOrderDetailsFailed: ({ myOrderDetails }) => {
      myOrderDetails.selectedOrder = null;
      myOrderDetails.status = FAILED;
    },
    myOrderUpdateStoreDetails: (
      { myOrderDetails },
      { payload }: PayloadAction<Details['selectedStore']>,
    ) => {
      myOrderDetails.selectedStore = payload;
    },
    myOrderUpdateSchedule: (
      { myOrderDetails },
      { payload }: PayloadAction<Details['orderSchedule']>,
    ) => {
      myOrderDetails.orderSchedule = payload;
    },
    myOrderUpdateScheduleStateInProgress: markSchedule(LOADING),
    myOrderUpdateScheduleStateSuccess: markSchedule(SUCCESS),
    myOrderUpdateScheduleStateFailed: markSchedule(FAILED),
    myOrderScheduleUpdateStatus: (state, { payload }: PayloadAction<string>) =>
      setOrderStatus(state, payload),

    myContestDetailsInProgress: ({ myContestDetails }) => {
      myContestDetails.status = LOADING;
    },
    myContestDetailsSuccess: ({ myContestDetails }, { payload }: PayloadAction<ContestDetails>) => {
      myContestDetails.details = payload;
      myContestDetails.status = SUCCESS;
      myContestDetails.isAnswered = true;
    },
    myContestDetailsFailed: ({ myContestDetails }) => {
      myContestDetails.status = FAILED;
      myContestDetails.isAnswered = true;
    },

    /** The festival's goal stands on home, whatever becomes of her orders. */
    myOrdersStateReset: ({ myContestDetails }) => ({
      ...myOrdersDataInitialState,
      myContestDetails,
    }),
  },
});

export const {
  myOrdersDeliveryInProgress,
  myOrdersDeliverySuccess,
  myOrdersDeliveryFailed,
  myOrdersPickupInProgress,
  myOrdersPickupSuccess,
  myOrdersPickupFailed,
  myOrdersApartadosInProgress,
  myOrdersApartadosSuccess,
  myOrdersApartadosFailed,
  myOrdersPickitInProgress,
  myOrdersPickitSuccess,
  myOrdersPickitFailed,
  myOrdersSearchIdle,
  myOrdersSearchInProgress,
  myOrdersSearchSuccess,
  myOrdersSearchFailed,
  myOrderDetailsInProgress,
  myOrderDetailsSuccess,
  myOrderDetailsFailed,
  myOrderUpdateStoreDetails,
  myOrderUpdateSchedule,
  myOrderUpdateScheduleStateInProgress,
  myOrderUpdateScheduleStateSuccess,
  myOrderUpdateScheduleStateFailed,
  myOrderScheduleUpdateStatus,
  myContestDetailsInProgress,
  myContestDetailsSuccess,
  myContestDetailsFailed,
  myOrdersStateReset,
} = myOrdersDataSlice.actions;
export const myOrdersDataReducer = myOrdersDataSlice.reducer;
