import { createSelector } from '@reduxjs/toolkit';
import { toBalanceLists } from '@/domain/balances';
import { dividePayment, getCreditCharge, getCreditLimit, getPaymentParts } from '@/domain/payment';
import { sum } from '@/domain/prices';
import type { RootState } from '@/state/store';

/** What she has said of how she pays, what there is to pay with, and what follows: what pays how much. */
export const getPaymentBalanceSelector = createSelector(
  [({ checkoutPayment }: RootState) => checkoutPayment],
  (payment) => ({ ...payment, ...dividePayment(payment) }),
);
export const getApartadosSelector = (state: RootState) => getPaymentBalanceSelector(state).apartado;
export const getDeliveryPrice = ({ checkoutPayment }: RootState) => checkoutPayment.deliveryPrice;
export const getPaymentGatewaySelector = ({ checkoutPayment }: RootState) =>
  checkoutPayment.paymentGateway;

/** Everything that pays the order, with the amounts; they add up to what is due now. */
export const selectPaymentParts = createSelector([getPaymentBalanceSelector], getPaymentParts);

/** What is left to pay now, and what a layaway leaves for the store. */
export const selectAmountNow = (state: RootState) => getPaymentBalanceSelector(state).amountNow;
export const selectAmountAtStore = (state: RootState) => getApartadosSelector(state).amountStore;
/** What her credit line is charged for this purchase, its fee included. */
export const selectCreditCharge = (state: RootState) =>
  getCreditCharge(getPaymentBalanceSelector(state));

/** How much of her purchases her credit line can pay: wherever a limit is shown or checked. */
export const selectCreditLimit = ({ checkoutPayment }: RootState) =>
  getCreditLimit(checkoutPayment);

/** Whether she has to type a code before her credit pays anything. */
export const selectNeedsCreditCode = (state: RootState): boolean =>
  getPaymentBalanceSelector(state).needsCreditCode;

/** Only an order that uses her credit needs to prove that she confirmed it. */
export const selectOrderPaymentToken = (state: RootState): string | null => {
  const { usedCredit, orderPaymentToken } = getPaymentBalanceSelector(state);
  return usedCredit > 0 ? orderPaymentToken : null;
};

export const getUserBalanceInfoSelector = createSelector(
  [
    ({ checkoutPayment }: RootState) => checkoutPayment.partialBalances,
    ({ checkoutPayment }: RootState) => checkoutPayment.balance,
  ],
  (entries, total) => ({ ...toBalanceLists(entries), total }),
);

/** What she holds that can pay this purchase: a deposit takes neither vales nor notes. */
export const selectUsableBalance = (state: RootState): number => {
  const { paymentModality, balance } = state.checkoutPayment;
  if (paymentModality === 'total') return balance;
  return sum(getUserBalanceInfoSelector(state).balances.map((entry) => Number(entry.balance) || 0));
};

export const getUserBalanceSelector = createSelector(
  [
    ({ checkoutPayment }: RootState) => checkoutPayment.balance,
    ({ checkoutPayment }: RootState) => checkoutPayment.credit,
    ({ checkoutPayment }: RootState) => checkoutPayment.semesterActivation,
    ({ checkoutPayment }: RootState) => checkoutPayment.loading,
  ],
  (balance, credit, semesterActivation = 0, loading) => ({
    balance,
    credit,
    semesterActivation,
    loading,
  }),
);

/** The ways of paying, as the summary names them. */
export const getPaymentTypesSelectedSelector = (state: RootState): string => {
  const payment = getPaymentBalanceSelector(state);
  return [
    payment.usedBalance > 0 && 'Saldo',
    payment.usedCredit > 0 && 'Crédito',
    payment.useMercadoPago && 'MercadoPago',
    payment.useStripe && 'Stripe',
  ]
    .filter(Boolean)
    .join(', ');
};
