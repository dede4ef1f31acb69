import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OrderInfo } from '@/domain/orderDocument';
import { isPaymentFailure } from '@/domain/orderFailures';
import { fieldSetter } from '@/state/fieldSetter';
import { Status } from '@/utils/status';
import { type OrderCreated, type OrderState, orderInitialState } from './orderInitialState';

const set = fieldSetter<OrderState>();

const OrderSlice = createSlice({
  name: 'order',
  initialState: orderInitialState,
  reducers: {
    setKind: set('kind'),
    setCustomer: set('customer'),
    setCartInfo: (state, { payload }: PayloadAction<Partial<OrderInfo>>) => {
      state.order = { ...state.order, ...payload };
    },
    setDeliveryInfo: set('delivery'),
    setPaymentDetails: set('payment_details'),
    setDeliverToFinalCustomer: set('deliverToFinalCustomer'),

    creatingOrder: (state) => {
      state.loading = Status.LOADING;
      state.creationStatus = null;
    },
    /** From here on nothing counts that was known of an earlier order. */
    setMagentoId: (state, { payload }: PayloadAction<OrderCreated['magentoOrderId']>) => {
      state.orderCreated = { ...orderInitialState.orderCreated, magentoOrderId: payload };
    },
    creatingOrderSuccess: (
      state,
      { payload }: PayloadAction<Pick<OrderCreated, 'deliveryMethod' | 'confirmationInfo'>>,
    ) => {
      state.loading = Status.SUCCESS;
      state.creationStatus = 'success';
      Object.assign(state.orderCreated, payload, { created: true });
    },
    setPaymentStatus: ({ orderCreated }, { payload }: PayloadAction<string | undefined>) => {
      orderCreated.paymentStatus = payload;
    },
    creatingOrderFailure: (state, { payload }: PayloadAction<string>) => {
      state.loading = Status.FAILED;
      if (isPaymentFailure(payload)) state.creationStatus = 'paymentFailure';
    },

    /** She has thought better of it: nothing has failed. */
    creatingOrderWithdrawn: (state) => {
      state.loading = Status.IDLE;
    },
    creditCodeRefused: (state) => {
      state.loading = Status.FAILED;
      state.creationStatus = 'codeRefused';
    },
    paymentUnconfirmed: (state) => {
      state.loading = Status.FAILED;
      state.creationStatus = 'unconfirmed';
    },
    creatingOrderUnknown: (state) => {
      state.loading = Status.FAILED;
      state.creationStatus = 'unknown';
      state.orderCreated = orderInitialState.orderCreated;
    },

    orderStatus: ({ orderCreated }) => {
      orderCreated.orderStatusLoading = Status.LOADING;
    },
    orderStatusSuccess: (
      state,
      {
        payload,
      }: PayloadAction<
        Pick<OrderCreated, 'status' | 'payOnStore'> & { id: OrderCreated['orderId'] }
      >,
    ) => {
      const { id, status, payOnStore } = payload;
      state.loading = Status.SUCCESS;
      const orderStatusLoading = Status.SUCCESS;
      Object.assign(state.orderCreated, { orderId: id, status, payOnStore, orderStatusLoading });
    },
    orderStatusFailure: ({ orderCreated }) => {
      orderCreated.orderStatusLoading = Status.FAILED;
    },

    orderResetState: () => orderInitialState,
  },
});

export const {
  setKind,
  setCustomer,
  setCartInfo,
  setDeliveryInfo,
  setPaymentDetails,
  setDeliverToFinalCustomer,
  creatingOrder,
  setMagentoId,
  creatingOrderSuccess,
  setPaymentStatus,
  creatingOrderFailure,
  creatingOrderWithdrawn,
  creditCodeRefused,
  paymentUnconfirmed,
  creatingOrderUnknown,
  orderStatus,
  orderStatusSuccess,
  orderStatusFailure,
  orderResetState,
} = OrderSlice.actions;
export const orderReducer = OrderSlice.reducer;
