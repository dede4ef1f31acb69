import { StripeProvider } from '@stripe/stripe-react-native';
import type { CardPaymentSettings } from './cardPaymentsTypes';

export const CardPaymentProvider = (settings: CardPaymentSettings) => (
  <StripeProvider {...settings} />
);
