import { useLonePurchase } from '@/components/PaymentOptions/useLonePurchase';
import { getSubscriptionSku, type SubscriptionPeriod } from '@/domain/catalogs';
import type { LonePurchase } from '@/state/purchase/purchaseBag';

export interface ChoiceStepProps {
  /** Opens a step by its number, for what she chose. */
  onContinue: (step: number, purchase: LonePurchase) => void;
  onGoBack: () => void;
}

/** Takes the subscriptions that she chose to the payment. */
export const useBagSubscriptions = (onContinue: ChoiceStepProps['onContinue']) => {
  const { isBusy, proceed } = useLonePurchase((purchase) => onContinue(2, purchase));
  return {
    isBusy,
    proceed: (chosen: SubscriptionPeriod[]) => proceed({ skus: chosen.map(getSubscriptionSku) }),
  };
};
