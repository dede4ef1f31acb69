import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ContestDetails, OrderDetails, OrderHistoryPage } from '@/domain/orderHistory';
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

    myOrderDetailsInProgress: ({ myOrderDetails }) => {
      myOrderDetails.status = LOADING;
      // What was booked before belongs to another order.
      myOrderDetails.orderScheduleState = IDLE;
    },
    myOrderDetailsSuccess: ({ myOrderDetails }, { payload }: PayloadAction<OrderDetails>) => {
      myOrderDetails.selectedOrder = payload;
      myOrderDetails.status = SUCCESS;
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
    myOrderScheduleUpdateStatus: ({ myOrderDetails }, { payload }: PayloadAction<string>) => {
      if (myOrderDetails.selectedOrder) myOrderDetails.selectedOrder.status = payload;
    },

    myContestDetailsInProgress: ({ myContestDetails }) => {
      myContestDetails.status = LOADING;
    },
    myContestDetailsSuccess: ({ myContestDetails }, { payload }: PayloadAction<ContestDetails>) => {
      myContestDetails.details = payload;
      myContestDetails.status = SUCCESS;
    },
    myContestDetailsFailed: ({ myContestDetails }) => {
      myContestDetails.status = FAILED;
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
