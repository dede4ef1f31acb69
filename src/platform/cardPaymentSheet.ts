import {
  confirmPayment,
  initPaymentSheet,
  presentPaymentSheet,
  type StripeError,
} from '@stripe/stripe-react-native';
import app from './appIdentity.json';
import type { CardPayment, CardPaymentFailure, TakePayment } from './cardPaymentsTypes';

const prepareSheet = ({ clientSecret, payer, appearance }: CardPayment) =>
  initPaymentSheet({
    merchantDisplayName: 'Corvessa Móvil',
    paymentIntentClientSecret: clientSecret,
    // The bank's page closes by itself.
    returnURL: `${app.scheme}://card-payment`,
    // A cash voucher is paid later.
    allowsDelayedPaymentMethods: true,
    appearance,
    defaultBillingDetails: { ...payer, address: { country: 'MX' } },
  });

const failureOf = (error?: StripeError<string>): CardPaymentFailure | undefined =>
  error && {
    code: error.code,
    message: error.message,
    declineCode: error.declineCode ?? undefined,
  };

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
