import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { SubscriptionPeriod } from '@/domain/catalogs';
import { showAlert } from '@/platform/dialog';
import { bagSubscriptions, emptyBag } from '@/state/order/subscriptionVisit';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';

export interface ChoiceStepProps {
  /** Opens a step by its number. */
  onContinue: (step: number) => void;
  onGoBack: () => void;
}

/** Takes what she chose to the payment. Until all of it can be paid, she stays where she is. */
export const useBagSubscriptions = (onContinue: ChoiceStepProps['onContinue']) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isBusy, setBusy] = useState(false);
  const visits = useLatest();
  const proceed = async (chosen: SubscriptionPeriod[]) => {
    if (isBusy) return;
    const isStillHere = visits.begin();
    setBusy(true);
    const canPay = await dispatch(bagSubscriptions(chosen, askToEmpty));
    setBusy(false);
    if (canPay && isStillHere()) onContinue(2);
    else if (canPay) await dispatch(emptyBag());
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
