import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PaymentGateway } from '@/config/remoteConfig';
import {
  type BalanceWishes,
  limitBalances,
  sumBalances,
  type UsedBalanceValues,
} from '@/domain/balances';
import {
  Gateway,
  getAmountDue,
  getAmountLeft,
  getCreditLimit,
  needsCreditCode,
  toApartado,
} from '@/domain/payment';
import { multiply, subtract } from '@/domain/prices';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type CheckoutPaymentState,
  checkoutPaymentInitialState,
  type PaymentWishes,
} from './checkoutPaymentInitialState';

type State = CheckoutPaymentState;

const mark = statusMarker<State>();
const set = fieldSetter<State>();

const dropBalance = (state: State) => {
  state.balanceChosen = false;
  state.usedBalance = 0;
  state.balancePart = 0;
};

const spendBalance = (state: State, amount: number) => {
  state.usedBalance = amount;
  settle(state, 'usedBalance');
  // Unread, they pay nothing for now.
  if (state.loading !== Status.SUCCESS) return;
  const { usedBalance, balancePart, usedCredit, creditWish, enteredCredit = creditWish } = state;
  // Not less because her bag costs less for now, nor more of what credit leaves them anyway.
  const isLess = usedBalance < balancePart && usedBalance < getAmountDue(state);
  const isMore = usedBalance > balancePart && (usedCredit === 0 || usedCredit < enteredCredit);
  if (isLess || isMore) state.balancePart = usedBalance;
};

/** Her confirmation was for this use of the credit line only. */
const dropCredit = (state: State) => {
  state.creditChosen = false;
  state.creditWish = 0;
  state.enteredCredit = undefined;
  state.orderPaymentToken = null;
};

/** No more than the line allows, and nothing before a code that is asked for has proved right. */
const getMostCredit = (state: State) =>
  needsCreditCode(state, state.orderTokenConfig) && state.orderPaymentToken === null
    ? 0
    : getCreditLimit(state);

/**
 * Whatever changed, balances, credit and the rest add up to the purchase again. Where balance and
 * credit together would pay more than that, one of them is lowered.
 */
const settle = (state: State, lowered: 'usedBalance' | 'usedCredit' = 'usedCredit') => {
  if (state.apartado.selected) {
    state.apartado = toApartado(state.subtotal);
    dropCredit(state);
  }
  const due = getAmountDue(state);
  // What she chooses of her balances makes room for credit that pays already, not for more of it.
  const wish = lowered === 'usedBalance' ? state.usedCredit : state.creditWish;
  state.usedCredit = Math.min(wish, getMostCredit(state), due);
  state.usedBalance = Math.min(state.usedBalance, due);
  if (lowered === 'usedBalance') {
    state.usedBalance = Math.min(state.usedBalance, subtract(due, state.usedCredit));
  } else {
    const kept = Math.max(state.usedBalance, Math.min(state.balancePart, state.balance, due));
    state.usedCredit = Math.min(state.usedCredit, subtract(due, kept));
  }
  state.usedBalanceValues = limitBalances(
    state.usedBalanceValues,
    state.usedBalance,
    state.balanceWishes,
  );
  state.total = subtract(state.subtotal, state.usedBalance, state.usedCredit);

  const usesGateway = !state.usePayOnStore && getAmountLeft(state) > 0;
  state.useMercadoPago = usesGateway && state.paymentGateway === Gateway.MERCADOPAGO;
  state.useStripe = usesGateway && !state.useMercadoPago;
};

const payWith = (state: State, gateway: PaymentGateway) => {
  state.paymentGateway = gateway;
  state.usePayOnStore = false;
  settle(state);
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
      settle(state);
    },
    getUserPaymentFailure: mark('loading', Status.FAILED),

    setBalanceChosen: (state, { payload }: PayloadAction<boolean>) => {
      if (!payload) {
        dropBalance(state);
        state.balanceWishes = {};
      } else if (state.total === 0 && state.usedBalance === 0) {
        // Her credit pays everything: it makes room for what she asks for now, whatever she kept before.
        state.balancePart = state.balance;
        state.balanceWishes = {};
      }
      state.balanceChosen = payload;
      settle(state);
    },
    /** What she says of one kind leaves her other wishes as they are. */
    wishForBalances: (state, { payload }: PayloadAction<BalanceWishes>) => {
      Object.assign(state.balanceWishes, payload);
    },
    updateUsedBalanceValues: (state, { payload }: PayloadAction<Partial<UsedBalanceValues>>) => {
      const { balance = [], vales = [], changeNotes = [] } = payload;
      state.usedBalanceValues = { balance, vales, changeNotes };
      spendBalance(state, sumBalances(state.usedBalanceValues));
    },
    /** Never more than the entries that were chosen. */
    updateUsedBalance: (state, { payload }: PayloadAction<number>) => {
      spendBalance(state, Math.min(payload, sumBalances(state.usedBalanceValues)));
    },
    setCreditChosen: (state, { payload }: PayloadAction<boolean>) => {
      if (!payload) dropCredit(state);
      state.creditChosen = payload;
      settle(state);
    },
    enterCredit: set('enteredCredit'),
    updateUsedCredit: (state, { payload }: PayloadAction<number>) => {
      state.creditWish = payload;
      state.enteredCredit = undefined;
      settle(state, 'usedCredit');
    },
    /**
     * `resetBalance`: the purchase is paid anew, without balances and credit, until she chooses them
     * again: then what she had excluded stays excluded. The fee stays known until
     * there are totals without it.
     */
    updatePaymentValues: (state, { payload }: PayloadAction<{ resetBalance: boolean }>) => {
      if (payload.resetBalance) {
        dropBalance(state);
        dropCredit(state);
      }
      settle(state);
    },
    /** The cart's grand total, which the next action brings, counts the fee too. */
    setPendingSemesterItem: (state, { payload }: PayloadAction<State['pendingSemesterItem']>) => {
      state.pendingSemesterItem = payload;
      state.pendingSemesterTotalValue = payload ? multiply(payload.price, Number(payload.qty)) : 0;
    },
    setGrandTotalPayment: (state, { payload }: PayloadAction<{ grandTotal: number }>) => {
      state.subtotal = Math.max(0, subtract(payload.grandTotal, state.pendingSemesterTotalValue));
      settle(state);
    },

    setPaymentModality: set('paymentModality'),
    /** A layaway is paid now and where it is collected, and not with credit. */
    setApartar: (state) => {
      state.usePayOnStore = false;
      state.apartado.selected = true;
      settle(state);
    },
    resetApartar: (state) => {
      state.apartado = checkoutPaymentInitialState.apartado;
      settle(state);
    },
    setOrderTokenConfig: (state, { payload }: PayloadAction<State['orderTokenConfig']>) => {
      state.orderTokenConfig = payload;
      settle(state);
    },
    /** What she had applied pays once she has confirmed it. */
    setOrderPaymentToken: (state, { payload }: PayloadAction<State['orderPaymentToken']>) => {
      state.orderPaymentToken = payload;
      settle(state);
    },

    setPayOnStore: (state, { payload }: PayloadAction<boolean>) => {
      state.usePayOnStore = payload;
      if (payload) state.apartado = checkoutPaymentInitialState.apartado;
      settle(state);
    },
    setPayWithMercadoPago: (state) => payWith(state, Gateway.MERCADOPAGO),
    setPayWithStripe: (state) => payWith(state, Gateway.STRIPE),
    setPaymentGateway: (state, { payload }: PayloadAction<PaymentGateway | undefined>) => {
      state.paymentGateway = payload;
      settle(state);
    },
    /** What she had chosen the last time that the checkout was open. */
    paymentTakenUp: (state, { payload }: PayloadAction<PaymentWishes>) => {
      Object.assign(state, payload);
      state.apartado.selected = payload.paymentModality === 'reserve';
      settle(state);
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
  updateUsedBalanceValues,
  updateUsedBalance,
  setCreditChosen,
  enterCredit,
  updateUsedCredit,
  updatePaymentValues,
  setPendingSemesterItem,
  setGrandTotalPayment,
  setPaymentModality,
  setApartar,
  resetApartar,
  setOrderTokenConfig,
  setOrderPaymentToken,
  setPayOnStore,
  setPayWithMercadoPago,
  setPayWithStripe,
  setPaymentGateway,
  paymentTakenUp,
  setDeliveryPrice,
  checkoutPaymentsResetState,
} = checkoutPaymentSlice.actions;
export const checkoutPaymentReducer = checkoutPaymentSlice.reducer;
