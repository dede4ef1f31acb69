import { createSelector } from '@reduxjs/toolkit';
import { BALANCE_TYPE, sortByBalance, sortByDate, sortById } from '@/domain/balances';
import { Gateway, getPaymentParts } from '@/domain/payment';
import type { RootState } from '@/state/store';

export const getPaymentBalanceSelector = ({ checkoutPayment }: RootState) => checkoutPayment;
export const getApartadosSelector = ({ checkoutPayment }: RootState) => checkoutPayment.apartado;
export const getDeliveryPrice = ({ checkoutPayment }: RootState) => checkoutPayment.deliveryPrice;
export const getPaymentGatewaySelector = ({ checkoutPayment }: RootState) =>
  checkoutPayment.paymentGateway;

/** Everything that pays the order, with the amounts; they add up to what is due now. */
export const selectPaymentParts = createSelector([getPaymentBalanceSelector], getPaymentParts);

/** What a provider has to charge now; without it the order needs none. */
export const selectGatewayPayment = (state: RootState) =>
  selectPaymentParts(state).find(
    ({ payment_method }) =>
      payment_method === Gateway.MERCADOPAGO || payment_method === Gateway.STRIPE,
  );

/** Only an order that uses her balances or credit needs to prove that she confirmed it. */
export const selectOrderPaymentToken = (state: RootState): string | null => {
  const { orderPaymentToken, usedBalance, usedCredit } = state.checkoutPayment;
  return usedBalance > 0 || usedCredit > 0 ? orderPaymentToken : null;
};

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
