import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { customAppearance } from '@/components/ModalStripeOxxoPayment/customAppearance';
import { ModalStripeOxxoPayment } from '@/components/ModalStripeOxxoPayment/ModalStripeOxxoPayment';
import { payAtOxxo, payByCard } from '@/platform/cardPaymentSheet';
import type { TakePayment } from '@/platform/cardPaymentsTypes';
import { openForeignWindow } from '@/platform/windowTurns';
import { handToSheet } from '@/state/payment/takePayment';
import { getPaymentRecord } from '@/state/purchase/checkoutRecords';
import type { AppDispatch, RootState } from '@/state/store';
import { type StripeState, StripeStatus } from '@/state/stripe/stripeInitialState';
import { selectStripeInfo } from '@/state/stripe/stripeSelectors';
import { finishStripeFlow } from '@/state/stripe/stripeSlice';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { logAnalyticsAddPaymentInfo } from '@/utils/analytics';
import { useIsInSight } from '@/utils/useIsInSight';

/**
 * Shows the card sheet when `takePayment` asks for it, and tells it how that ended. A flow holds it
 * once, above its steps.
 */
export const CardPayment = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { flowStatus, paymentIntent, isWithProvider } = useSelector(selectStripeInfo);
  const {
    firstName = '',
    fatherLastName = '',
    motherLastName = '',
    email = '',
  } = useSelector(selectUserPersonalData) ?? {};
  const name = [firstName, fatherLastName, motherLastName].join(' ').trim();

  const isAsked = (intent?: string) => selectStripeInfo(getState()).paymentIntent === intent;
  const answer = (intent: string | undefined, result: StripeState['paymentResult']) => {
    if (isAsked(intent)) dispatch(finishStripeFlow(result));
  };

  // A message may open another page over an order's, whose chooser would lie over the next payment.
  const isInSight = useIsInSight();
  useEffect(() => {
    const { flowStatus, isWithProvider } = selectStripeInfo(getState());
    if (isInSight || flowStatus !== StripeStatus.OPEN || isWithProvider) return;
    dispatch(finishStripeFlow({ code: 'user_cancelled' }));
  }, [isInSight, dispatch, getState]);

  // Whoever leaves the flow leaves the payment, too.
  useEffect(
    () => () => {
      if (selectStripeInfo(getState()).flowStatus === StripeStatus.OPEN) {
        dispatch(finishStripeFlow({}));
      }
    },
    [dispatch, getState],
  );

  const pay = async (take: TakePayment, paymentType: 'card' | 'oxxo') => {
    if (!paymentIntent) return;
    if (!(await dispatch(handToSheet()))) return answer(paymentIntent, {});
    void logAnalyticsAddPaymentInfo(getPaymentRecord(getState(), paymentType));
    const failure = await openForeignWindow(async () => {
      // She may have left while the chooser closed.
      if (!isAsked(paymentIntent)) return undefined;
      return take({
        clientSecret: paymentIntent,
        payer: { name, email: email ?? '' },
        appearance: customAppearance,
      });
    });
    answer(paymentIntent, failure ?? (paymentType === 'oxxo' ? 'voucher' : 'success'));
  };

  return (
    <ModalStripeOxxoPayment
      isVisible={flowStatus === StripeStatus.OPEN && !isWithProvider}
      name={name}
      email={email ?? ''}
      handleCardPayment={() => void pay(payByCard, 'card')}
      handleOxxoPayment={() => void pay(payAtOxxo, 'oxxo')}
      cancelStripePayment={(failure) => answer(paymentIntent, failure)}
    />
  );
};
