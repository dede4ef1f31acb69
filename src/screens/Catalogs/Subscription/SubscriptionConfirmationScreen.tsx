import { useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { XCircle } from '@/assets/icons/XCircle';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { OrderCharged } from '@/components/ConfirmationTemplate/OrderCharged';
import { OrderInProcess } from '@/components/ConfirmationTemplate/OrderInProcess';
import { OrderUnknown } from '@/components/ConfirmationTemplate/OrderUnknown';
import { PaymentDue } from '@/components/ConfirmationTemplate/PaymentDue';
import { useOrderEnd } from '@/components/ConfirmationTemplate/useOrderEnd';
import { Text } from '@/components/kit/Text/Text';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import type { FlowScreenProps, SubscriptionRoutes } from '@/routes/routeParams';
import { selectSelectedSubscriptionType } from '@/state/catalogs/catalogsSelectors';
import {
  selectIsChargedInVain,
  selectOrderOutcome,
  selectPaymentDue,
} from '@/state/order/orderSelectors';
import { leaveSubscriptionConfirmation } from '@/state/purchase/subscriptionVisit';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';

/** What became of the subscription's order. */
export const SubscriptionConfirmationScreen = ({
  navigation,
}: FlowScreenProps<SubscriptionRoutes, 'SubscriptionConfirmation'>) => {
  const outcome = useSelector(selectOrderOutcome);
  const isFull =
    useSelector(selectSelectedSubscriptionType) === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  const isDue = useSelector(selectPaymentDue) !== undefined;
  const { firstName = '' } = useSelector(selectUserPersonalData) ?? {};
  const isCharged = useSelector(selectIsChargedInVain);
  const ask = useOrderEnd(leaveSubscriptionConfirmation);

  if (isCharged) return <OrderCharged />;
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
          : `Tu compra del catálogo personalizado ha sido ${isDue ? 'registrada' : 'confirmada'}`
      }
      firstBody={
        <Body
          text={
            isDue
              ? 'Una vez realizado el pago confirmaremos tu suscripción. La confirmación puede tomar hasta 15 minutos en verse reflejada.'
              : `La confirmación de tu ${isFull ? 'suscripción' : 'compra'} puede tomar hasta 15 minutos en verse reflejada.`
          }
        />
      }
      secondBody={<PaymentDue />}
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
