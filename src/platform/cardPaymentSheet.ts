import { confirmPayment, initPaymentSheet, presentPaymentSheet } from '@stripe/stripe-react-native';
import type { CardPayment, CardPaymentFailure, TakePayment } from './cardPaymentsTypes';

const prepareSheet = ({ clientSecret, payer, appearance }: CardPayment) =>
  initPaymentSheet({
    merchantDisplayName: 'Corvessa Móvil',
    paymentIntentClientSecret: clientSecret,
    // A cash voucher is paid later.
    allowsDelayedPaymentMethods: true,
    appearance,
    defaultBillingDetails: { ...payer, address: { country: 'MX' } },
  });

const failureOf = (error?: CardPaymentFailure): CardPaymentFailure | undefined =>
  error && { code: error.code, message: error.message };

export const payByCard: TakePayment = async (payment) => {
  const { error } = await prepareSheet(payment);
  return failureOf(error ?? (await presentPaymentSheet()).error);
};

/** Shows the voucher with which the customer pays in cash. */
export const payAtOxxo: TakePayment = async (payment) => {
  const { error } = await prepareSheet(payment);
  if (error) return failureOf(error);
  const answer = await confirmPayment(payment.clientSecret, {
    paymentMethodType: 'Oxxo',
    paymentMethodData: { billingDetails: payment.payer },
  });
  return failureOf(answer.error);
};
