import { useEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { customAppearance } from '@/components/ModalStripeOxxoPayment/customAppearance';
import { ModalStripeOxxoPayment } from '@/components/ModalStripeOxxoPayment/ModalStripeOxxoPayment';
import { payAtOxxo, payByCard } from '@/platform/cardPaymentSheet';
import type { CardPaymentFailure, TakePayment } from '@/platform/cardPaymentsTypes';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { selectMercadoPagoOpenInfo } from '@/state/mercadopago/mercadopagoSelectors';
import { getPaymentRecord } from '@/state/order/checkoutRecords';
import { endCardPayment, endMercadoPagoPayment } from '@/state/order/orderPaymentOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { selectStripeInfo } from '@/state/stripe/stripeSelectors';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { logAnalyticsAddPaymentInfo } from '@/utils/analytics';

/** Takes the payment of an order that has been created, whichever provider takes it. */
export const CardPayment = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { flowStatus, paymentIntent } = useSelector(selectStripeInfo);
  const webCheckoutStatus = useSelector(selectMercadoPagoOpenInfo).flowStatus;
  const {
    firstName = '',
    fatherLastName = '',
    motherLastName = '',
    email = '',
  } = useSelector(selectUserPersonalData) ?? {};
  // The provider's own interface takes the chooser's place.
  const [openIntent, setOpenIntent] = useState<string>();

  useEffect(() => {
    if (webCheckoutStatus === MPStatus.FINISHED) void dispatch(endMercadoPagoPayment());
  }, [dispatch, webCheckoutStatus]);

  const name = [firstName, fatherLastName, motherLastName].join(' ').trim();

  const pay = async (take: TakePayment, paymentType: 'card' | 'oxxo') => {
    if (!paymentIntent) return;
    setOpenIntent(paymentIntent);
    void logAnalyticsAddPaymentInfo(getPaymentRecord(getState(), paymentType));
    const payer = { name, email: email ?? '' };
    const failure = await take({
      clientSecret: paymentIntent,
      payer,
      appearance: customAppearance,
    });
    await dispatch(endCardPayment(paymentIntent, failure));
    setOpenIntent(undefined);
  };

  const cancel = (failure: CardPaymentFailure) =>
    void dispatch(endCardPayment(paymentIntent, failure));

  return (
    <ModalStripeOxxoPayment
      isVisible={flowStatus === StripeStatus.OPEN && openIntent !== paymentIntent}
      name={name}
      email={email ?? ''}
      handleCardPayment={() => void pay(payByCard, 'card')}
      handleOxxoPayment={() => void pay(payAtOxxo, 'oxxo')}
      cancelStripePayment={cancel}
    />
  );
};
