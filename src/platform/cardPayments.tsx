import {
  handleURLCallback,
  resetPaymentSheetCustomer,
  StripeProvider,
} from '@stripe/stripe-react-native';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import type { CardPaymentSettings } from './cardPaymentsTypes';

export const CardPaymentProvider = (settings: CardPaymentSettings) => {
  // A bank's page leads back by a link. The navigation has none like it, and lets it pass.
  useEffect(() => {
    const follow = ({ url }: { url: string }) => void handleURLCallback(url).catch(() => {});
    const subscription = Linking.addEventListener('url', follow);
    return () => subscription.remove();
  }, []);
  return <StripeProvider {...settings} />;
};

/** The card sheet remembers by itself who has signed in there. It needs no provider for this. */
export const forgetCardCustomer = (): void => void resetPaymentSheetCustomer().catch(() => {});
