import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { SubscriptionPeriod } from '@/domain/catalogs';
import { showAlert } from '@/platform/dialog';
import { bagSubscriptions } from '@/state/order/subscriptionVisit';
import type { AppDispatch } from '@/state/store';

export interface ChoiceStepProps {
  /** Opens a step by its number. */
  onContinue: (step: number) => void;
  onGoBack: () => void;
}

/** Takes what she chose to the payment. Until all of it can be paid, she stays where she is. */
export const useBagSubscriptions = (onContinue: ChoiceStepProps['onContinue']) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isBusy, setBusy] = useState(false);
  const proceed = async (chosen: SubscriptionPeriod[]) => {
    if (isBusy) return;
    setBusy(true);
    const canPay = await dispatch(bagSubscriptions(chosen, askToEmpty));
    setBusy(false);
    if (canPay) onContinue(2);
  };
  return { isBusy, proceed };
};

const askToEmpty = () =>
  new Promise<boolean>((resolve) =>
    showAlert({
      title: 'Tu bolsa tiene productos',
      message: 'Para comprar tu suscripción vaciaremos tu bolsa. ¿Quieres continuar?',
      buttons: [
        { text: 'Cancelar', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Vaciar y continuar', onPress: () => resolve(true) },
      ],
    }),
  );
