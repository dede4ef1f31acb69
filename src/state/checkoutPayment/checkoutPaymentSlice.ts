import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { BalanceWishes } from '@/domain/balances';
import { dividePayment, getFee, type PaymentWishes } from '@/domain/payment';
import { subtract } from '@/domain/prices';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type CheckoutPaymentState,
  checkoutPaymentInitialState,
} from './checkoutPaymentInitialState';

type State = CheckoutPaymentState;

const mark = statusMarker<State>();
const set = fieldSetter<State>();

const { balanceWishes } = checkoutPaymentInitialState;

const dropBalance = (state: State) => {
  state.balanceChosen = false;
  state.balanceWishes = balanceWishes;
};

/** Her confirmation was for this use of the credit line only. */
const dropCredit = (state: State) => {
  state.creditChosen = false;
  state.creditWish = 0;
  state.enteredCredit = undefined;
  state.orderPaymentToken = null;
};

const checkoutPaymentSlice = createSlice({
  name: 'checkoutPayment',
  initialState: checkoutPaymentInitialState,
  reducers: {
    getUserPayment: mark('loading', Status.LOADING),
    getUserPaymentSuccess: (
      state,
      {
        payload,
      }: PayloadAction<
        Pick<
          State,
          | 'balance'
          | 'credit'
          | 'semesterActivation'
          | 'creditCanBuy'
          | 'partialBalances'
          | 'isCreditUnknown'
        >
      >,
    ) => {
      Object.assign(state, payload);
      state.loading = Status.SUCCESS;
    },
    getUserPaymentFailure: mark('loading', Status.FAILED),

    setBalanceChosen: (state, { payload }: PayloadAction<boolean>) => {
      if (!payload) return dropBalance(state);
      const { total, usedBalance } = dividePayment(state);
      if (total === 0 && usedBalance === 0) {
        // Her credit pays everything: it makes room for what she asks for now, whatever she kept before.
        state.isCreditFirst = false;
        state.balanceWishes = balanceWishes;
      } else if (!state.balanceChosen) state.isCreditFirst = state.creditWish > 0;
      state.balanceChosen = true;
    },
    /** What she says of one kind leaves her other wishes as they are. */
    wishForBalances: (state, { payload }: PayloadAction<BalanceWishes>) => {
      Object.assign(state.balanceWishes, payload);
    },
    setCreditChosen: (state, { payload }: PayloadAction<boolean>) => {
      if (!payload) dropCredit(state);
      state.creditChosen = payload;
    },
    enterCredit: set('enteredCredit'),
    updateUsedCredit: (state, { payload }: PayloadAction<number>) => {
      state.creditWish = payload;
      state.enteredCredit = undefined;
    },
    setPendingSemesterItem: set('pendingSemesterItem'),
    /** The cart's grand total counts the fee, too, which the action before has brought. */
    setGrandTotalPayment: (state, { payload }: PayloadAction<{ grandTotal: number }>) => {
      const fee = getFee(state.pendingSemesterItem);
      state.subtotal = Math.max(0, subtract(payload.grandTotal, fee));
    },

    /** A layaway is paid now and where it is collected, and not with credit. */
    setPaymentModality: (state, { payload }: PayloadAction<State['paymentModality']>) => {
      state.paymentModality = payload;
      if (payload !== 'reserve') return;
      state.usePayOnStore = false;
      dropCredit(state);
    },
    setOrderTokenConfig: set('orderTokenConfig'),
    setOrderPaymentToken: set('orderPaymentToken'),

    /** A till takes all of it. */
    setPayOnStore: (state, { payload }: PayloadAction<boolean>) => {
      state.usePayOnStore = payload;
      if (!payload) return;
      state.paymentModality = 'total';
      dropBalance(state);
      dropCredit(state);
    },
    setPaymentGateway: set('paymentGateway'),
    /** What she had chosen the last time that the checkout was open. */
    paymentTakenUp: (state, { payload }: PayloadAction<PaymentWishes>) => {
      Object.assign(state, payload);
    },
    setDeliveryPrice: set('deliveryPrice'),
    checkoutPaymentsResetState: () => checkoutPaymentInitialState,
  },
});

export const {
  getUserPayment,
  getUserPaymentSuccess,
  getUserPaymentFailure,
  setBalanceChosen,
  wishForBalances,
  setCreditChosen,
  enterCredit,
  updateUsedCredit,
  setPendingSemesterItem,
  setGrandTotalPayment,
  setPaymentModality,
  setOrderTokenConfig,
  setOrderPaymentToken,
  setPayOnStore,
  setPaymentGateway,
  paymentTakenUp,
  setDeliveryPrice,
  checkoutPaymentsResetState,
} = checkoutPaymentSlice.actions;
export const checkoutPaymentReducer = checkoutPaymentSlice.reducer;
