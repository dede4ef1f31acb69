import {
  type BalanceWishes,
  balanceChooser,
  type PartialBalance,
  type TickedKind,
} from '@/domain/balances';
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
  wishForBalances,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import type { AppThunk } from '@/state/store';
import { Status } from '@/utils/status';
import { showToast } from '@/utils/toast';
import { getPaymentInfo, setPayOnStoreMethod } from './checkoutPaymentOperations';
import { settleTotals } from './settledTotals';
import { watchCheckoutVisit } from './visitWatch';

// What a customer can tap where she chooses how to pay. Amounts and gateways follow by themselves.

/** Her balances pay, or no longer. Not ticked any more, everything goes back. */
export const chooseBalance =
  (isChosen: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setBalanceChosen(isChosen));
    if (isChosen) await dispatch(leaveTill());
  };

/** Spreads what is to pay over her entries, as she wishes now or has wished before. */
export const spendBalances =
  (wishes: BalanceWishes = {}): AppThunk =>
  (dispatch, getState) => {
    dispatch(wishForBalances(wishes));
    const { apartado, balanceWishes } = getState().checkoutPayment;
    const { balance, vales, changeNotes } = balanceChooser(
      getUserBalanceInfoSelector(getState()),
      selectBalanceTarget(getState()),
      balanceWishes,
      apartado.selected,
    );
    dispatch(
      updateUsedBalanceValues({
        balance: balance.partials,
        vales: vales.partials,
        changeNotes: changeNotes.partials,
      }),
    );
  };

/** She has chosen which notes, or vouchers, may pay. What was chosen for her and she leaves is no wish. */
export const tickBalances =
  (kind: TickedKind, ids: PartialBalance['id'][]): AppThunk =>
  (dispatch, getState) => {
    const { vales, changeNotes } = getState().checkoutPayment.usedBalanceValues;
    const before = (kind === 'vale' ? vales : changeNotes).map(({ id }) => id);
    const isAdded = ids.some((id) => !before.includes(id));
    const isSame = !isAdded && ids.length === before.length;
    dispatch(spendBalances(isSame ? {} : { [kind]: ids, ...(isAdded && { first: kind }) }));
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
  dispatch(setBalanceChosen(false));
  dispatch(updatePaymentValues({ resetBalance: true }));
  await dispatch(setPayOnStoreMethod(true));
};

const FUNDS_CHANGED_MS = 5000;
const FUNDS_CHANGED =
  'Tu saldo o crédito disponible cambió. Revisa cómo pagas tu compra e inténtalo de nuevo.';

/**
 * An order that was to be paid with her balances or credit was refused: she may have spent them elsewhere
 * since they were read. If so, what she has now pays, as she wished, and she is told.
 */
export const recheckFunds = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = getState().checkoutPayment;
  if (before.usedBalance === 0 && before.usedCredit === 0) return;
  const isSameVisit = watchCheckoutVisit();
  const { how } = await dispatch(getPaymentInfo({ isBehind: true }));
  if (how !== 'done' || !isSameVisit()) return;
  const { balance, credit, creditCanBuy } = getState().checkoutPayment;
  const isSame =
    balance === before.balance && credit === before.credit && creditCanBuy === before.creditCanBuy;
  if (isSame) return;
  if (before.usedBalance > 0) dispatch(spendBalances());
  showToast({ type: 'info', text1: FUNDS_CHANGED, visibilityTime: FUNDS_CHANGED_MS });
  await dispatch(settleTotals());
};

/** Everything now, or a layaway. Balances may pay its deposit, so their figures are needed. */
export const chooseModality =
  (modality: 'total' | 'reserve'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().checkoutPayment.paymentModality === modality) return;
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
