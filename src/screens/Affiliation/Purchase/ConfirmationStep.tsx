import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { XCircle } from '@/assets/icons/XCircle';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { OrderCharged } from '@/components/ConfirmationTemplate/OrderCharged';
import { OrderUnknown, Warning } from '@/components/ConfirmationTemplate/OrderUnknown';
import { PaymentDue } from '@/components/ConfirmationTemplate/PaymentDue';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Text } from '@/components/kit/Text/Text';
import { CASH_TAKES_TIME } from '@/domain/payment';
import type { MembershipKind } from '@/domain/purchaseKinds';
import {
  orderCreatedSelector,
  selectIsChargedInVain,
  selectPurchaseResult,
} from '@/state/order/orderSelectors';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import { retryPayment } from '@/state/purchase/membershipVisit';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId, selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';

interface ConfirmationStepProps {
  kind: MembershipKind;
  /** "Empezar" */
  onStartPress: () => void;
  /** What she would pay for has changed: she sees it anew. */
  onReview: () => void;
}

const texts = {
  joined: {
    greeting: '¡Bienvenid@',
    paid: {
      title: 'Tu pago se realizó con éxito',
      body: [
        'El pago ha sido exitoso y todo está listo para que comiences a cumplir tus sueños con Corvessa.',
        'Ya puedes utilizar tu número de soci@ y contraseña para ingresar a todos nuestros canales de venta.',
      ],
    },
    registered: {
      title: 'Tu cuenta de soci@ ha sido creada',
      body: [
        'Una vez que realices tu pago, recibirás un correo electrónico para comenzar a utilizar tu número de soci@ y contraseña para ingresar a todos nuestros canales de venta.',
        // What she joined for may lie in her bag.
        'Tus precios de soci@ empiezan cuando se refleje tu pago.',
      ],
    },
  },
  renewed: {
    greeting: '¡Felicitaciones',
    paid: {
      title: 'Tu pago se realizó con éxito',
      body: ['Ya puedes utilizar todos los beneficios de ser soci@ Corvessa nuevamente.'],
    },
    registered: {
      title: 'Hemos registrado tu orden con éxito',
      body: [
        'Una vez que realices tu pago, podrás empezar a recibir los beneficios de ser soci@ Corvessa nuevamente.',
      ],
    },
  },
};

const NOT_GUARANTEED = `Tu mercancía no está garantizada hasta recibir tu pago.\n${CASH_TAKES_TIME}`;

/** What became of her purchase, and what she can do now. */
export const ConfirmationStep = ({ kind, onStartPress, onReview }: ConfirmationStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const result = useSelector(selectPurchaseResult);
  const isCharged = useSelector(selectIsChargedInVain);
  const customerId = useSelector(selectUserCustomerId);
  const { firstName = '' } = useSelector(selectUserPersonalData) ?? {};
  const isAsking = useSelector(orderCreatedSelector).orderStatusLoading === Status.LOADING;
  const isRenewal = kind === 'renewal';
  const isBought = result === 'paid' || result === 'registered';

  useEffect(() => {
    if (!isBought) return;
    // The bank may refuse it in the end.
    void dispatch(getOrderCreationStatusInfo());
  }, [dispatch, isBought]);

  const retry = async () => {
    const problems = await dispatch(retryPayment(kind));
    if (problems.length > 0) onReview();
  };

  if (isCharged) return <OrderCharged />;
  if (result === 'unknown' && !isAsking) {
    return <OrderUnknown onRetry={() => void dispatch(getOrderCreationStatusInfo())} />;
  }
  if (result === 'failed') {
    return (
      <ConfirmationTemplate
        icon={<XCircle width={72} height={72} color={Colors.BRAND_RED_700} />}
        title={`¡Lo sentimos ${firstName}!\nTu pago no se realizó`}
        firstBody={<Body text="El pago no pudo ser procesado, vuelve a intentarlo" />}
        buttonLabel="Reintentar pagar"
        onPress={() => void retry()}
      />
    );
  }
  if (result === 'unconfirmed') {
    return (
      <ConfirmationTemplate
        icon={<Warning />}
        title="Aún no podemos confirmar tu pago"
        firstBody={
          <Body text="Si ya pagaste, te lo confirmaremos aquí. Si no, puedes pagar ahora." />
        }
        buttonLabel="Reintentar pagar"
        onPress={() => void retry()}
      />
    );
  }
  if (!isBought) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator />
      </View>
    );
  }
  const { greeting, [result]: told } = texts[isRenewal ? 'renewed' : 'joined'];
  return (
    <ConfirmationTemplate
      icon={<CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />}
      title={`${greeting} ${firstName}!\n${told.title}`}
      firstBody={told.body.map((paragraph) => <Body key={paragraph} text={paragraph} />)}
      secondBody={
        <>
          <Text category="b4" style={styles.text}>
            {`${result === 'paid' ? 'Tu número de Soci@: ' : 'Tu número Soci@: '}${customerId}`}
          </Text>
          <PaymentDue />
          {result === 'registered' && !isRenewal && (
            <AlertContainer type="info" message={NOT_GUARANTEED} style={styles.alert} />
          )}
        </>
      }
      buttonLabel="Empezar"
      onPress={onStartPress}
    />
  );
};

const Body = ({ text }: { text: string }) => (
  <Text category="b2" style={styles.text}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginBottom: 12, lineHeight: 20, textAlign: 'center' },
  alert: { marginTop: 8 },
});
