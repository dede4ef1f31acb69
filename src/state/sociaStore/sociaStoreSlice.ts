import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type CustomCart,
  type CustomCartPage,
  type CustomCartPaymentOption,
  hasProducts,
} from '@/domain/clientOrders';
import type { Contact } from '@/domain/customer';
import type { SociaStoreData, SociaStoreOwner } from '@/domain/sociaStore';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type SociaStoreState,
  type StoreDraft,
  sociaStoreInitialState,
} from './sociaStoreInitialState';

const mark = statusMarker<SociaStoreState>();

const markNewOrder =
  (status: Status) =>
  ({ newOrder }: SociaStoreState) => {
    newOrder.loading = status;
  };

type CartId = CustomCart['cart_id'];

const beginOrderRequest = (state: SociaStoreState, { payload }: PayloadAction<CartId>) => {
  if (payload !== state.openOrderId) return;
  state.openOrderRequests++;
  state.sociaStoreOrderDetailsLoading = Status.LOADING;
};

const endOrderRequest = (state: SociaStoreState, status: Status) => {
  state.openOrderRequests = Math.max(0, state.openOrderRequests - 1);
  state.sociaStoreOrderDetailsLoading = state.openOrderRequests ? Status.LOADING : status;
};

const failOrderRequest = (state: SociaStoreState, { payload }: PayloadAction<CartId>) => {
  if (payload === state.openOrderId) endOrderRequest(state, Status.FAILED);
};

const setOrderDetails = (state: SociaStoreState, { payload }: PayloadAction<CustomCart>) => {
  state.orders = state.orders
    .map((order) => (order.cart_id === payload.cart_id ? payload : order))
    .filter(hasProducts);
  if (payload.cart_id !== state.openOrderId) return;
  endOrderRequest(state, Status.SUCCESS);
  state.orderDetails = payload;
};

/** Cash comes first and instalments last, whatever else there is. */
const rankOfPayment = ({ type }: CustomCartPaymentOption): number => {
  if (type === 'cash') return 0;
  return type === 'installments' ? 2 : 1;
};

const setNewOrder = ({ newOrder }: SociaStoreState, { payload }: PayloadAction<CustomCart>) => {
  const options = payload.payment_options;
  const payment_options =
    options && [...options].sort((a, b) => rankOfPayment(a) - rankOfPayment(b));
  newOrder.cart = { ...payload, payment_options };
  newOrder.loading = Status.SUCCESS;
};

const sociaStoreSlice = createSlice({
  name: 'sociaStore',
  initialState: sociaStoreInitialState,
  reducers: {
    setUserPersonalData: (state, { payload }: PayloadAction<SociaStoreOwner>) => {
      state.userPersonalData = payload;
    },
    creatingSociaStore: mark('sociaStoreCreation', Status.LOADING),
    creatingSociaStoreSuccess: (state) => {
      state.sociaStoreCreation = Status.SUCCESS;
      state.unopenedStore = null;
    },
    creatingSociaStoreFailed: mark('sociaStoreCreation', Status.FAILED),
    keepUnopenedStore: (state, { payload }: PayloadAction<StoreDraft>) => {
      state.unopenedStore = payload;
    },
    creatingSociaStoreFinish: mark('sociaStoreCreation', Status.IDLE),

    fetchingSociaStoreData: mark('sociaStoreDataStatus', Status.LOADING),
    fetchingSociaStoreDataSuccess: (state, { payload }: PayloadAction<SociaStoreData | null>) => {
      state.sociaStoreDataStatus = Status.SUCCESS;
      state.sociaStoreData = payload;
    },
    fetchingSociaStoreDataFailed: mark('sociaStoreDataStatus', Status.FAILED),
    fetchingSociaStoreDataFinish: mark('sociaStoreDataStatus', Status.IDLE),
    updatingSociaStoreData: mark('sociaStoreUpdate', Status.LOADING),
    updatingSociaStoreDataSuccess: mark('sociaStoreUpdate', Status.SUCCESS),
    updatingSociaStoreDataFailed: mark('sociaStoreUpdate', Status.FAILED),
    updatingSociaStoreDataFinish: mark('sociaStoreUpdate', Status.IDLE),

    fetchingHasPendingOrdersItems: mark('hasPendingOrdersItemsStatus', Status.LOADING),
    fetchingHasPendingOrdersItemsSuccess: (
      state,
      { payload }: PayloadAction<{ found: boolean }>,
    ) => {
      state.hasPendingOrdersItemsStatus = Status.SUCCESS;
      state.hasPendingOrdersItems = payload.found;
    },
    fetchingHasPendingOrdersItemsFailed: mark('hasPendingOrdersItemsStatus', Status.FAILED),

    fetchingSociaStoreOrders: (state) => {
      state.ordersStatus = Status.LOADING;
      // A further page on its way belongs to the list before.
      state.moreOrdersStatus = Status.IDLE;
    },
    fetchingSociaStoreOrdersSuccess: (state, { payload }: PayloadAction<CustomCartPage>) => {
      state.ordersStatus = Status.SUCCESS;
      state.orders = payload.custom_carts;
      state.ordersTotalCount = payload.total_count;
      state.ordersTotalPages = payload.total_pages;
    },
    refreshedSociaStoreOrders: (
      state,
      { payload }: PayloadAction<CustomCartPage & { status: string }>,
    ) => {
      const read = new Set(payload.custom_carts.map(({ cart_id }) => cart_id));
      // Where more have come in than fit on a page, what was loaded doesn't follow it any more.
      const isNext = state.orders.some(({ cart_id }) => read.has(cart_id));
      const others = state.orders.filter(
        // What has been bought meanwhile is no longer among what is left to buy.
        ({ cart_id, status }) =>
          !read.has(cart_id) && (!payload.status || status === payload.status),
      );
      state.orders = [...payload.custom_carts, ...(isNext ? others : [])];
      state.ordersTotalPages = payload.total_pages;
    },
    fetchingSociaStoreOrdersFailed: mark('ordersStatus', Status.FAILED),
    fetchingSociaStoreMoreOrders: mark('moreOrdersStatus', Status.LOADING),
    fetchingSociaStoreMoreOrdersSuccess: (state, { payload }: PayloadAction<CustomCart[]>) => {
      state.moreOrdersStatus = Status.SUCCESS;
      // An order that has come in meanwhile moves the others on to the next page.
      const known = new Set(state.orders.map(({ cart_id }) => cart_id));
      state.orders.push(...payload.filter(({ cart_id }) => !known.has(cart_id)));
    },
    fetchingSociaStoreMoreOrdersFailed: mark('moreOrdersStatus', Status.FAILED),
    clearSociaStoreOrder: (state, { payload }: PayloadAction<CartId>) => {
      state.orders = state.orders.filter(({ cart_id }) => cart_id !== payload);
    },

    fetchOrderDetails: (state, action: PayloadAction<CartId>) => {
      if (action.payload !== state.openOrderId) {
        state.openOrderId = action.payload;
        state.orderDetails = null;
        state.openOrderRequests = 0;
      }
      beginOrderRequest(state, action);
    },
    fetchOrderDetailsSuccess: setOrderDetails,
    fetchOrderDetailsFailed: failOrderRequest,
    updatingSociaStoreOrderItems: beginOrderRequest,
    updatingSociaStoreOrderItemsSuccess: setOrderDetails,
    updatingSociaStoreOrderItemsFailed: failOrderRequest,
    updatingSociaStoreOrderPayment: beginOrderRequest,
    updatingSociaStoreOrderPaymentSuccess: setOrderDetails,
    updatingSociaStoreOrderPaymentFailed: failOrderRequest,
    clearOrderDetails: (state) => {
      state.openOrderId = null;
      state.orderDetails = null;
      state.openOrderRequests = 0;
      state.sociaStoreOrderDetailsLoading = Status.IDLE;
    },
    fetchContactDetails: (state, { payload }: PayloadAction<Contact['contact_id']>) => {
      state.sociaStoreOrderContactLoading = Status.LOADING;
      state.openContactId = payload;
    },
    fetchContactDetailsSuccess: (state, { payload }: PayloadAction<Contact>) => {
      state.sociaStoreOrderContactLoading = Status.SUCCESS;
      state.orderDetailsContact = payload;
    },
    fetchContactDetailsFailed: mark('sociaStoreOrderContactLoading', Status.FAILED),

    createStoreNewOrderCart: (state, { payload }: PayloadAction<number>) => {
      state.newOrder = { draft: payload, cart: null, loading: Status.LOADING };
    },
    createStoreNewOrderCartSuccess: setNewOrder,
    createStoreNewOrderCartFailed: markNewOrder(Status.FAILED),
    updateNewOrderItems: markNewOrder(Status.LOADING),
    updateNewOrderItemsSuccess: setNewOrder,
    updateNewOrderItemsFailed: markNewOrder(Status.FAILED),
    newOrderPlaced: (state, { payload }: PayloadAction<CartId>) => {
      state.lastPlacedOrder = payload;
    },
    clearNewOrderInfo: (state) => {
      state.newOrder = sociaStoreInitialState.newOrder;
    },
  },
});

export const sociaStoreReducer = sociaStoreSlice.reducer;
export const {
  setUserPersonalData,
  creatingSociaStore,
  creatingSociaStoreSuccess,
  creatingSociaStoreFailed,
  keepUnopenedStore,
  creatingSociaStoreFinish,
  fetchingSociaStoreData,
  fetchingSociaStoreDataSuccess,
  fetchingSociaStoreDataFailed,
  fetchingSociaStoreDataFinish,
  updatingSociaStoreData,
  updatingSociaStoreDataSuccess,
  updatingSociaStoreDataFailed,
  updatingSociaStoreDataFinish,
  fetchingHasPendingOrdersItems,
  fetchingHasPendingOrdersItemsSuccess,
  fetchingHasPendingOrdersItemsFailed,
  fetchingSociaStoreOrders,
  fetchingSociaStoreOrdersSuccess,
  fetchingSociaStoreOrdersFailed,
  refreshedSociaStoreOrders,
  fetchingSociaStoreMoreOrders,
  fetchingSociaStoreMoreOrdersSuccess,
  fetchingSociaStoreMoreOrdersFailed,
  clearSociaStoreOrder,
  fetchOrderDetails,
  fetchOrderDetailsSuccess,
  fetchOrderDetailsFailed,
  updatingSociaStoreOrderItems,
  updatingSociaStoreOrderItemsSuccess,
  updatingSociaStoreOrderItemsFailed,
  updatingSociaStoreOrderPayment,
  updatingSociaStoreOrderPaymentSuccess,
  updatingSociaStoreOrderPaymentFailed,
  clearOrderDetails,
  fetchContactDetails,
  fetchContactDetailsSuccess,
  fetchContactDetailsFailed,
  createStoreNewOrderCart,
  createStoreNewOrderCartSuccess,
  createStoreNewOrderCartFailed,
  updateNewOrderItems,
  updateNewOrderItemsSuccess,
  updateNewOrderItemsFailed,
  newOrderPlaced,
  clearNewOrderInfo,
} = sociaStoreSlice.actions;
