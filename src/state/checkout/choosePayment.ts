import { type BalanceAllocation, type BalanceCategory, balanceChooser } from '@/domain/balances';
import { getCartTotalList } from '@/state/cart/cartOperations';
import {
  getUserBalanceInfoSelector,
  selectBalanceTarget,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  resetApartar,
  setApartar,
  setBalanceChosen,
  setOrderPaymentToken,
  setPaymentModality,
  updatePaymentValues,
  updateUsedBalanceValues,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import type { AppThunk } from '@/state/store';
import { Status } from '@/utils/status';
import { getPaymentInfo, setPayOnStoreMethod } from './checkoutPaymentOperations';
import { settleTotals } from './settledTotals';

// What a customer can tap where she chooses how to pay. Amounts and gateways follow by themselves.

/** Her balances pay, or no longer. Not ticked any more, everything goes back. */
export const chooseBalance =
  (isChosen: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setBalanceChosen(isChosen));
    if (isChosen) await dispatch(leaveTill());
  };

/** Spreads what is to pay over her entries; a limit is the most that a kind of them gives. */
export const spendBalances =
  (limits?: Partial<Record<BalanceCategory, number>>): AppThunk<BalanceAllocation> =>
  (dispatch, getState) => {
    const { apartado } = getState().checkoutPayment;
    const allocation = balanceChooser(
      getUserBalanceInfoSelector(getState()),
      selectBalanceTarget(getState()),
      limits,
      apartado.selected,
    );
    const { balance, vales, changeNotes } = allocation;
    dispatch(
      updateUsedBalanceValues({
        balance: balance.partials,
        vales: vales.partials,
        changeNotes: changeNotes.partials,
      }),
    );
    return allocation;
  };

/** Her credit line pays, or no longer. Its fee comes and goes with the totals. */
export const chooseCredit =
  (isChosen: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const totals = dispatch(getCartTotalList({ useCredit: isChosen }));
    if (isChosen) await dispatch(leaveTill());
    await totals;
  };

/** Her code was right. Some answers bring no proof of it. */
export const confirmCredit =
  (token: string | null): AppThunk =>
  (dispatch) => {
    dispatch(setOrderPaymentToken(token ?? ''));
  };

const leaveTill = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().checkoutPayment.usePayOnStore) await dispatch(setPayOnStoreMethod(false));
};

/** The gateway that is offered takes what balances and credit leave. */
export const chooseGateway = (): AppThunk<Promise<void>> => setPayOnStoreMethod(false);

/** She pays everything at a store's till. */
export const choosePayOnStore = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setPaymentModality('total'));
  dispatch(updatePaymentValues({ resetBalance: true }));
  await dispatch(setPayOnStoreMethod(true));
};

/** Everything now, or a layaway. Balances may pay its deposit, so their figures are needed. */
export const chooseModality =
  (modality: 'total' | 'reserve'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setPaymentModality(modality));
    dispatch(modality === 'reserve' ? setApartar() : resetApartar());
    dispatch(setBalanceChosen(false));
    const isUnknown = getState().checkoutPayment.loading === Status.IDLE;
    await Promise.all([
      dispatch(settleTotals()),
      modality === 'reserve' && isUnknown && dispatch(getPaymentInfo()),
    ]);
  };

/** The payment step begins anew. */
export const clearPaymentChoices = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setPaymentModality('total'));
  dispatch(resetApartar());
  dispatch(updatePaymentValues({ resetBalance: true }));
  await dispatch(leaveTill());
  await dispatch(settleTotals());
};
