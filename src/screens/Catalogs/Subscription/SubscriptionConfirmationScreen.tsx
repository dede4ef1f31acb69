import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { XCircle } from '@/assets/icons/XCircle';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { OrderInProcess } from '@/components/ConfirmationTemplate/OrderInProcess';
import { OrderUnknown } from '@/components/ConfirmationTemplate/OrderUnknown';
import { Text } from '@/components/kit/Text/Text';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import type { FlowScreenProps, SubscriptionRoutes } from '@/routes/routeParams';
import { selectSelectedSubscriptionType } from '@/state/catalogs/catalogsSelectors';
import { selectIsPaidOnline, selectOrderOutcome } from '@/state/order/orderSelectors';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { leaveSubscriptionConfirmation } from '@/state/purchase/subscriptionVisit';
import type { AppDispatch } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';

const FIRST_QUESTION_MS = 1000;

/** What became of the subscription's order. */
export const SubscriptionConfirmationScreen = ({
  navigation,
}: FlowScreenProps<SubscriptionRoutes, 'SubscriptionConfirmation'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const outcome = useSelector(selectOrderOutcome);
  const isFull =
    useSelector(selectSelectedSubscriptionType) === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  const isPaidOnline = useSelector(selectIsPaidOnline);
  const { firstName = '' } = useSelector(selectUserPersonalData) ?? {};
  const isReported = useRef(false);
  const ask = () => void dispatch(getOrderCreationStatusInfo());

  useEffect(() => {
    const timer = setTimeout(() => void dispatch(getOrderCreationStatusInfo()), FIRST_QUESTION_MS);
    return () => {
      clearTimeout(timer);
      dispatch(leaveSubscriptionConfirmation());
    };
  }, [dispatch]);

  useEffect(() => {
    if (outcome !== 'placed' || isReported.current) return;
    isReported.current = true;
    logAnalyticsEvent(isFull ? 'catalog_buy_all_inclusive_purchase' : 'catalog_buy_other_purchase');
  }, [outcome, isFull]);

  if (outcome === 'processing') {
    return <OrderInProcess action="Volver a catálogos" onPress={navigation.goBack} />;
  }
  if (outcome === 'failed') {
    return (
      <ConfirmationTemplate
        icon={<XCircle width={72} height={72} color={Colors.BRAND_RED_700} />}
        title={`¡Lo sentimos ${firstName}!\nTu pago no se realizó`}
        firstBody={<Body text="El pago no pudo ser procesado, vuelve a intentarlo" />}
        buttonLabel="Reintentar pago"
        onPress={navigation.goBack}
      />
    );
  }
  if (outcome === 'unknown') return <OrderUnknown onRetry={ask} />;
  return (
    <ConfirmationTemplate
      icon={<CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />}
      title={
        isFull
          ? 'Recibimos tu solicitud para la suscripción de catálogos personalizados'
          : 'Tu compra del catálogo personalizado ha sido confirmada'
      }
      firstBody={
        <Body
          text={
            isPaidOnline
              ? 'Una vez realizado el pago confirmaremos tu suscripción. La confirmación puede tomar hasta 15 minutos en verse reflejada.'
              : `La confirmación de tu ${isFull ? 'suscripción' : 'compra'} puede tomar hasta 15 minutos en verse reflejada.`
          }
        />
      }
      buttonLabel="Volver a catálogos"
      onPress={navigation.goBack}
    />
  );
};

const Body = ({ text }: { text: string }) => (
  <Text category="b6" style={{ textAlign: 'center' }}>
    {text}
  </Text>
);
