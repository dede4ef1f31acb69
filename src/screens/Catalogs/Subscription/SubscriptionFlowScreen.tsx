import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { SUBSCRIPTION_TYPES, type SubscriptionType } from '@/domain/catalogs';
import type { FlowScreenProps, SubscriptionRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { setSubscriptionType } from '@/state/catalogs/catalogsSlice';
import { selectSentKind } from '@/state/order/orderSelectors';
import type { LonePurchase } from '@/state/purchase/purchaseBag';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { IndividualCatalogsStep } from './IndividualCatalogsStep';
import { SubscriptionPaymentStep } from './SubscriptionPaymentStep';
import { SubscriptionPeriodStep } from './SubscriptionPeriodStep';

/** A member subscribes to catalogs with her prices: what she wants, then how she pays it. */
export const SubscriptionFlowScreen = ({
  navigation,
  route,
}: FlowScreenProps<SubscriptionRoutes, 'SubscriptionFlow'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { subscriptionType, step: firstStep } = route.params ?? {};
  const isSent = useSelector(selectSentKind) === 'subscription';
  const isFull = subscriptionType === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  const [step, setStep] = useState(firstStep || 1);
  const [chosen, setChosen] = useState<LonePurchase>();
  const Choice = isFull ? SubscriptionPeriodStep : IndividualCatalogsStep;

  useEffect(() => {
    const type = (subscriptionType ?? null) as SubscriptionType | null;
    dispatch(setSubscriptionType(type));
  }, [dispatch, subscriptionType]);

  // The order is on its way, or she has paid it before.
  useEffect(() => {
    if (isSent) navigation.replace(Routes.SubscriptionConfirmation);
  }, [isSent, navigation]);

  return (
    <View style={styles.page}>
      <FlowHeader
        title={isFull ? 'Suscripción Todo Incluido' : 'Suscripción Individual'}
        current={step}
        stepsTitles={[
          '',
          isFull ? 'Duración de suscripción' : 'Selección de catálogo',
          'Método de pago',
        ]}
        onClose={navigation.goBack}
      />
      {step === 1 || !chosen ? (
        <Choice
          onContinue={(next, purchase) => {
            setChosen(purchase);
            setStep(next);
          }}
          onGoBack={navigation.goBack}
        />
      ) : (
        <SubscriptionPaymentStep purchase={chosen} onContinue={setStep} />
      )}
      <CardPayment />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
});
