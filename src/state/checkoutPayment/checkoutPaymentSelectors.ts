import { createSelector } from '@reduxjs/toolkit';
import { BALANCE_TYPE, sortByBalance, sortByDate, sortById } from '@/domain/balances';
import {
  getAmountDue,
  getAmountLeft,
  getCreditCharge,
  getCreditLimit,
  getPaymentParts,
  needsCreditCode,
} from '@/domain/payment';
import { subtract, sum } from '@/domain/prices';
import type { RootState } from '@/state/store';

export const getPaymentBalanceSelector = ({ checkoutPayment }: RootState) => checkoutPayment;
export const getApartadosSelector = ({ checkoutPayment }: RootState) => checkoutPayment.apartado;
export const getDeliveryPrice = ({ checkoutPayment }: RootState) => checkoutPayment.deliveryPrice;
export const getPaymentGatewaySelector = ({ checkoutPayment }: RootState) =>
  checkoutPayment.paymentGateway;

/** Everything that pays the order, with the amounts; they add up to what is due now. */
export const selectPaymentParts = createSelector([getPaymentBalanceSelector], getPaymentParts);

/** What is left to pay now, and what a layaway leaves for the store. */
export const selectAmountNow = ({ checkoutPayment }: RootState) => getAmountLeft(checkoutPayment);
export const selectAmountAtStore = ({ checkoutPayment }: RootState) =>
  checkoutPayment.apartado.amountStore;
/** What her credit line is charged for this purchase, its fee included. */
export const selectCreditCharge = ({ checkoutPayment }: RootState) =>
  getCreditCharge(checkoutPayment);

/** How much of her purchases her credit line can pay: wherever a limit is shown or checked. */
export const selectCreditLimit = ({ checkoutPayment }: RootState) =>
  getCreditLimit(checkoutPayment);
/** The part of this purchase that balances, or credit, could pay beside the other. */
export const selectBalanceTarget = (state: RootState) => {
  const { usedCredit, creditWish, balancePart, ...payment } = state.checkoutPayment;
  const due = getAmountDue(payment);
  // Credit that only waits for its code keeps its part, and leaves them theirs.
  const awaited = selectNeedsCreditCode(state)
    ? Math.min(creditWish, getCreditLimit(payment), subtract(due, Math.min(due, balancePart)))
    : 0;
  return subtract(due, Math.min(due, Math.max(usedCredit, awaited)));
};
export const selectCreditTarget = ({ checkoutPayment }: RootState) =>
  subtract(getAmountDue(checkoutPayment), checkoutPayment.usedBalance);

/** Whether she has to type a code before her credit pays anything. */
export const selectNeedsCreditCode = ({ checkoutPayment }: RootState): boolean =>
  checkoutPayment.creditChosen &&
  checkoutPayment.orderPaymentToken === null &&
  needsCreditCode(checkoutPayment, checkoutPayment.orderTokenConfig);

/** Only an order that uses her credit needs to prove that she confirmed it. */
export const selectOrderPaymentToken = ({ checkoutPayment }: RootState): string | null =>
  checkoutPayment.usedCredit > 0 ? checkoutPayment.orderPaymentToken : null;

export const getUserBalanceInfoSelector = createSelector(
  [
    ({ checkoutPayment }: RootState) => checkoutPayment.partialBalances,
    ({ checkoutPayment }: RootState) => checkoutPayment.balance,
  ],
  (entries, total) => {
    const ofType = (wanted: string) => entries.filter(({ type }) => type === wanted);
    return {
      balances: ofType(BALANCE_TYPE.BALANCES).sort(sortByBalance),
      vales: ofType(BALANCE_TYPE.VOUCHERS).sort(sortById),
      changeNotes: ofType(BALANCE_TYPE.EXCHANGE_NOTES).sort(sortByDate),
      total,
    };
  },
);

/** What she holds that can pay this purchase: a deposit takes neither vales nor notes. */
export const selectUsableBalance = (state: RootState): number => {
  const { apartado, balance } = state.checkoutPayment;
  if (!apartado.selected) return balance;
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
export const getPaymentTypesSelectedSelector = ({ checkoutPayment }: RootState): string =>
  [
    checkoutPayment.usedBalance > 0 && 'Saldo',
    checkoutPayment.usedCredit > 0 && 'Crédito',
    checkoutPayment.useMercadoPago && 'MercadoPago',
    checkoutPayment.useStripe && 'Stripe',
  ]
    .filter(Boolean)
    .join(', ');
