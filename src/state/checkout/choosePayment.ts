import type { PartialBalance, TickedKind } from '@/domain/balances';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { PAYMENT_METHOD } from '@/domain/orderCodes';
import { getCartTotalList } from '@/state/cart/cartReading';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import {
  getPaymentBalanceSelector,
  selectCreditLimit,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  paymentTakenUp,
  setBalanceChosen,
  setOrderPaymentToken,
  setPaymentModality,
  setPayOnStore,
  updateUsedCredit,
  wishForBalances,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { selectCheckoutType } from '@/state/checkoutStores/checkoutStoresSelectors';
import { isStanding } from '@/state/order/orderCourse';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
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

/** She has chosen which notes, or vales, may pay. What was chosen for her and she leaves is no wish. */
export const tickBalances =
  (kind: TickedKind, ids: PartialBalance['id'][]): AppThunk =>
  (dispatch, getState) => {
    const { vales, changeNotes } = getPaymentBalanceSelector(getState()).usedBalanceValues;
    const before = (kind === 'vale' ? vales : changeNotes).map(({ id }) => id);
    const isAdded = ids.some((id) => !before.includes(id));
    if (!isAdded && ids.length === before.length) return;
    dispatch(wishForBalances({ [kind]: ids, ...(isAdded && { first: kind }) }));
  };

/** Her credit line pays, or no longer. Its fee comes and goes with the totals. */
export const chooseCredit =
  (isChosen: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const totals = dispatch(getCartTotalList({ useCredit: isChosen }));
    if (isChosen) await dispatch(leaveTill());
    await totals;
  };

/** What stands there when she goes on counts, be it applied or not. */
export const applyEnteredCredit = (): AppThunk => (dispatch, getState) => {
  const { enteredCredit } = getState().checkoutPayment;
  if (enteredCredit !== undefined) dispatch(updateUsedCredit(enteredCredit));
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
export const choosePayOnStore = (): AppThunk<Promise<void>> => setPayOnStoreMethod(true);

const FUNDS_CHANGED =
  'Tu saldo o crédito disponible cambió. Revisa cómo pagas tu compra e inténtalo de nuevo.';

/**
 * An order that was to be paid with her balances or credit was refused: she may have spent them elsewhere
 * since they were read. If so, what she has now pays, as she wished, and she is told.
 */
export const recheckFunds = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = getPaymentBalanceSelector(getState());
  if (before.usedBalance === 0 && before.usedCredit === 0) return;
  const isSameVisit = watchCheckoutVisit();
  const { how } = await dispatch(getPaymentInfo({ isBehind: true }));
  if (how !== 'done' || !isSameVisit()) return;
  const { usedBalanceValues, usedCredit } = getPaymentBalanceSelector(getState());
  const isBalanceSame =
    JSON.stringify(usedBalanceValues) === JSON.stringify(before.usedBalanceValues);
  // The same pays as before, so that it was refused for something else.
  if (isBalanceSame && usedCredit === before.usedCredit) return;
  const name = usedCredit < before.usedCredit ? 'crédito' : 'saldo';
  const held = await dispatch(findHeldFunds(name));
  tell(held ? `${held} Revisa cómo pagas esta compra.` : FUNDS_CHANGED);
  await dispatch(settleTotals());
};

/**
 * She comes back later, and nothing of hers pays yet: an order that nobody paid may have given back what it
 * held. Answers whether that is known now.
 */
export const rereadFunds = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { loading, usedBalance, usedCredit } = getPaymentBalanceSelector(getState());
  if (loading !== Status.SUCCESS || usedBalance > 0 || usedCredit > 0) return true;
  return (await dispatch(getPaymentInfo({ isBehind: true }))).how === 'done';
};

/** Everything now, or a layaway. Balances may pay its deposit, so their figures are needed. */
export const chooseModality =
  (modality: 'total' | 'reserve'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().checkoutPayment.paymentModality === modality) return;
    dispatch(setPaymentModality(modality));
    dispatch(setBalanceChosen(false));
    const isUnknown = getState().checkoutPayment.loading === Status.IDLE;
    await Promise.all([
      dispatch(settleTotals()),
      modality === 'reserve' && isUnknown && dispatch(getPaymentInfo()),
    ]);
  };

const FUNDS_UNREAD =
  'No pudimos consultar tu saldo y crédito: por ahora no pagan tu compra. Vuelve a consultarlos en Medio de pago.';

/**
 * The checkout of her bag opens: what she had chosen to pay with still does. Amounts follow once her
 * balances are known, and where the bag goes.
 */
export const initializeCheckoutPaymentData =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const { payment } = selectCheckoutChoices(getState());
    if (!payment) return;
    dispatch(paymentTakenUp(payment));
    if (!payment.balanceChosen && !payment.creditChosen) return;
    const isSameVisit = watchCheckoutVisit();
    const { how } = await dispatch(getPaymentInfo());
    if (how === 'failed' && isSameVisit()) tell(FUNDS_UNREAD);
    if (how !== 'done' || !isSameVisit()) return;
    const { balance, isCreditUnknown } = getState().checkoutPayment;
    if (payment.balanceChosen && balance === 0) {
      dispatch(setBalanceChosen(false));
      await dispatch(tellGone('saldo'));
    }
    if (payment.creditChosen && !isCreditUnknown && selectCreditLimit(getState()) === 0) {
      await dispatch(chooseCredit(false));
      await dispatch(tellGone('crédito'));
    }
  };

const FUNDS = { saldo: PAYMENT_METHOD.BALANCE, crédito: PAYMENT_METHOD.CREDIT };
export type FundsName = keyof typeof FUNDS;

const tellGone =
  (name: FundsName): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const held = await dispatch(findHeldFunds(name));
    tell(held ?? `Ya no tienes ${name} disponible. Revisa cómo pagas tu compra.`);
  };

/** What isn't there any more may not be spent: an order that she left unpaid holds it, and can still be paid. */
export const findHeldFunds =
  (name: FundsName): AppThunk<Promise<string | undefined>> =>
  async (_dispatch, getState) => {
    const orders = await sentOrdersOf(selectUserCustomerId(getState())).read();
    const isHeld = orders.some(
      (sent) =>
        !isStanding(sent) &&
        sent.document.payment_details?.some(({ payment_method }) => payment_method === FUNDS[name]),
    );
    return isHeld ? `Tu pedido por pagar usa tu ${name}. Lo encuentras en Mis pedidos.` : undefined;
  };

/** Where the bag goes is settled. What she had chosen to pay with still does, or she hears why not. */
export const keepPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(applyEnteredCredit());
  const isPickup = selectCheckoutType(getState()) === CHECKOUT_TYPE.PICKUP;
  const { paymentModality, usePayOnStore } = getState().checkoutPayment;
  if (!isPickup && paymentModality === 'reserve') {
    dispatch(setPaymentModality('total'));
    tell('Apartar sólo es posible si recoges tu pedido en tienda. Revisa cómo pagas tu compra.');
  }
  if (usePayOnStore && isPickup) {
    dispatch(setPayOnStore(false));
    tell('Pagar en tienda sólo es posible con entrega a domicilio. Revisa cómo pagas tu compra.');
  } else if (usePayOnStore) await dispatch(setPayOnStoreMethod(true));
  const { creditChosen, usedCredit } = getPaymentBalanceSelector(getState());
  // Credit that waits for its code, or to be read, pays nothing yet, and isn't given up for that.
  if (!creditChosen || usedCredit > 0) await dispatch(settleTotals());
};

const tell = (text1: string) => showToast({ type: 'info', text1, isLong: true });
