import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PaymentGateway } from '@/config/remoteConfig';
import type { UsedBalanceValues } from '@/domain/balances';
import { Gateway, getAmountDue, getAmountLeft, subtract, toApartado } from '@/domain/payment';
import { toCents } from '@/domain/prices';
import { fieldSetter } from '@/state/fieldSetter';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { statusMarker } from '@/state/statusMarker';
import {
  type CheckoutPaymentState,
  checkoutPaymentInitialState,
} from './checkoutPaymentInitialState';

type State = CheckoutPaymentState;

const mark = statusMarker<State>();
const set = fieldSetter<State>();

const chooseGateway = (state: State, gateway?: PaymentGateway) => {
  state.useMercadoPago = gateway === Gateway.MERCADOPAGO;
  state.useStripe = !state.useMercadoPago;
};

/**
 * Whatever changed, balances, credit and the rest add up to the purchase again. Where balance and
 * credit together would pay more than that, one of them is lowered.
 */
const settle = (state: State, lowered: 'usedBalance' | 'usedCredit' = 'usedCredit') => {
  if (state.apartado.selected) state.apartado = toApartado(state.subtotal);
  const kept = lowered === 'usedCredit' ? 'usedBalance' : 'usedCredit';
  const due = getAmountDue(state);
  state[kept] = Math.min(state[kept], due);
  state[lowered] = Math.min(state[lowered], subtract(due, state[kept]));
  state.total = subtract(state.subtotal, state.usedBalance, state.usedCredit);

  chooseGateway(state, state.paymentGateway);
  if (state.usePayOnStore || getAmountLeft(state) === 0) {
    state.useMercadoPago = false;
    state.useStripe = false;
  }
};

const payWith = (state: State, gateway?: PaymentGateway) => {
  state.usePayOnStore = false;
  settle(state);
  chooseGateway(state, gateway);
};

export const checkoutPaymentSlice = createSlice({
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
          'balance' | 'credit' | 'semesterActivation' | 'creditCanBuy' | 'partialBalances'
        >
      >,
    ) => {
      Object.assign(state, payload);
      state.loading = Status.SUCCESS;
    },
    getUserPaymentFailure: mark('loading', Status.FAILED),

    updateUsedBalanceValues: (state, { payload }: PayloadAction<Partial<UsedBalanceValues>>) => {
      const { balance = [], vales = [], changeNotes = [] } = payload;
      state.usedBalanceValues = { balance, vales, changeNotes };
      const used = [...balance, ...vales, ...changeNotes].map(({ amount }) => -amount);
      state.usedBalance = subtract(0, ...used);
      settle(state, 'usedBalance');
    },
    updateUsedBalance: (state, { payload }: PayloadAction<number>) => {
      state.usedBalance = payload;
      settle(state, 'usedBalance');
    },
    updateUsedCredit: (state, { payload }: PayloadAction<number>) => {
      state.usedCredit = payload;
      settle(state, 'usedCredit');
    },
    /** `resetBalance`: the purchase is paid anew, without balances and credit. */
    updatePaymentValues: (state, { payload }: PayloadAction<{ resetBalance: boolean }>) => {
      if (payload.resetBalance) {
        const { usedBalanceValues } = checkoutPaymentInitialState;
        Object.assign(state, { usedBalanceValues, usedBalance: 0, usedCredit: 0 });
        Object.assign(state, { pendingSemesterItem: null, pendingSemesterTotalValue: 0 });
        state.orderPaymentToken = null;
      }
      settle(state);
    },
    /** The cart's grand total, which the next action brings, counts the fee too. */
    setPendingSemesterItem: (state, { payload }: PayloadAction<State['pendingSemesterItem']>) => {
      state.pendingSemesterItem = payload;
      state.pendingSemesterTotalValue = payload
        ? (toCents(payload.price) * Number(payload.qty)) / 100
        : 0;
    },
    setGrandTotalPayment: (state, { payload }: PayloadAction<{ grandTotal: number }>) => {
      state.subtotal = Math.max(0, subtract(payload.grandTotal, state.pendingSemesterTotalValue));
      settle(state);
    },

    setPaymentModality: set('paymentModality'),
    setApartar: (state) => {
      state.apartado.selected = true;
      settle(state);
    },
    resetApartar: (state) => {
      state.apartado = checkoutPaymentInitialState.apartado;
      settle(state);
    },
    setOrderPaymentToken: set('orderPaymentToken'),

    setPayOnStore: (state, { payload }: PayloadAction<boolean>) => {
      if (!payload) return payWith(state, state.paymentGateway);
      state.usePayOnStore = true;
      settle(state);
    },
    setPayWithMercadoPago: (state) => payWith(state, Gateway.MERCADOPAGO),
    setPayWithStripe: (state) => payWith(state, Gateway.STRIPE),
    setPaymentGateway: (state, { payload }: PayloadAction<PaymentGateway | undefined>) => {
      state.paymentGateway = payload;
      // Else the order would go to a gateway that is no longer offered.
      if (state.useMercadoPago || state.useStripe) chooseGateway(state, payload);
    },
    setDeliveryPrice: set('deliveryPrice'),
    checkoutPaymentsResetState: () => checkoutPaymentInitialState,
  },
});

export const {
  getUserPayment,
  getUserPaymentSuccess,
  getUserPaymentFailure,
  updateUsedBalanceValues,
  updateUsedBalance,
  updateUsedCredit,
  updatePaymentValues,
  setPendingSemesterItem,
  setGrandTotalPayment,
  setPaymentModality,
  setApartar,
  resetApartar,
  setOrderPaymentToken,
  setPayOnStore,
  setPayWithMercadoPago,
  setPayWithStripe,
  setPaymentGateway,
  setDeliveryPrice,
  checkoutPaymentsResetState,
} = checkoutPaymentSlice.actions;
export const checkoutPaymentReducer = joinStore('checkoutPayment', checkoutPaymentSlice.reducer);
