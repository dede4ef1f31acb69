import { useLonePurchase } from '@/components/PaymentOptions/useLonePurchase';
import { getSubscriptionSku, type SubscriptionPeriod } from '@/domain/catalogs';
import { asSubscription } from '@/state/purchase/subscriptionVisit';

export interface ChoiceStepProps {
  /** Opens a step by its number. */
  onContinue: (step: number) => void;
  onGoBack: () => void;
}

/** Takes the subscriptions that she chose to the payment. */
export const useBagSubscriptions = (onContinue: ChoiceStepProps['onContinue']) => {
  const { isBusy, proceed } = useLonePurchase(() => onContinue(2));
  return {
    isBusy,
    proceed: (chosen: SubscriptionPeriod[]) =>
      proceed(asSubscription(chosen.map(getSubscriptionSku))),
  };
};
