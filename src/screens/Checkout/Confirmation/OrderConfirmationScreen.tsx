import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Exclamation } from '@/assets/icons/Exclamation';
import { AlertContainer } from '@/components/AlertContainer/AlertContainer';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { OrderInProcess } from '@/components/ConfirmationTemplate/OrderInProcess';
import { Text } from '@/components/Text/Text';
import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { openFlow, openInShop } from '@/routes/places';
import { selectStoreById } from '@/state/checkoutStores/checkoutStoresSelectors';
import { leaveConfirmation } from '@/state/order/checkoutVisit';
import { orderCreatedSelector, selectOrderOutcome } from '@/state/order/orderSelectors';
import { getOrderCreationStatusInfo } from '@/state/order/orderStatusOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { getFormattedAddress } from '@/utils/formatting';
import { usePurchaseReport } from './usePurchaseReport';

const FIRST_QUESTION_MS = 1000;

// The checkout is cleared when the screen goes, by whatever way.
const goHome = () => openInShop('Home', 'Home');
const goToOrders = () => openFlow('Profile', { screen: 'MyOrders', initial: false });

/** What became of the order. */
export const OrderConfirmationScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const outcome = useSelector(selectOrderOutcome);
  const { deliveryMethod } = useSelector(orderCreatedSelector);
  const ask = () => void dispatch(getOrderCreationStatusInfo());
  usePurchaseReport(outcome === 'placed');

  useEffect(() => {
    const timer = setTimeout(() => void dispatch(getOrderCreationStatusInfo()), FIRST_QUESTION_MS);
    return () => {
      clearTimeout(timer);
      dispatch(leaveConfirmation());
    };
  }, [dispatch]);

  if (outcome === 'processing') {
    return <OrderInProcess action="Ver mis pedidos" onPress={goToOrders} />;
  }
  if (outcome === 'failed') return <PaymentFailurePage />;
  if (outcome === 'unknown') return <UnknownPage onRetry={ask} />;
  return deliveryMethod === DELIVERY_METHOD.PICKUP ? <PickupPage /> : <DeliveryPage />;
};

const placed = <CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />;

const Warning = () => (
  <View style={styles.warning}>
    <Exclamation width={32} height={32} />
  </View>
);

const DeliveryPage = () => {
  const { orderId, payOnStore, confirmationInfo } = useSelector(orderCreatedSelector);
  const { minimumDays, maximumDays } = { minimumDays: 0, maximumDays: 0, ...confirmationInfo };
  return (
    <ConfirmationTemplate
      icon={placed}
      title="Tu pedido ha sido confirmado con éxito"
      firstBody={
        <Text category="b5" style={styles.text}>
          Estamos procesando su pedido <Text category="b11">#{orderId}</Text>. Puede encontrar
          actualizaciones de su pedido en{' '}
          <Text category="b5" role="link" style={styles.link} onPress={goToOrders}>
            Mis pedidos
          </Text>
        </Text>
      }
      secondBody={
        payOnStore ? (
          <Text category="t0" style={styles.notice}>
            {'Una vez realizado tu pago\nconfirmaremos la fecha de entrega'}
          </Text>
        ) : (
          <View style={styles.notice}>
            <Text category="t0" style={styles.strong}>
              Su pedido llegará en los próximos
            </Text>
            <Text category="t2" style={styles.strong}>
              {minimumDays === maximumDays ? '3 a 5 días hábiles' : '4 a 7 días hábiles'}
            </Text>
            <Text category="t0" style={styles.strong}>
              desde que se procese el pago
            </Text>
          </View>
        )
      }
      buttonLabel="Ir a la página de inicio"
      onPress={goHome}
    />
  );
};

const PickupPage = () => {
  const { orderId, confirmationInfo } = useSelector(orderCreatedSelector);
  const { id, store_name } = { id: '', store_name: '', ...confirmationInfo };
  const store = useSelector(selectStoreById(id));
  return (
    <ConfirmationTemplate
      icon={placed}
      title="Tu pedido ha sido registrado con éxito"
      firstBody={
        <>
          <Text category="b3" style={styles.text}>
            Pedido <Text category="b4">#{orderId}</Text>
          </Text>
          <Text category="b4" style={styles.text}>
            Una vez que realices tu pago, regresa a nuestra página para programar tu cita de Entrega
            en Tienda
          </Text>
        </>
      }
      secondBody={
        <View style={styles.store}>
          <Text category="b4" style={styles.strong}>
            {store_name && `Tienda ${store_name}`}
          </Text>
          <Text category="b11" style={styles.strong}>
            Dirección
          </Text>
          <Text category="b5" style={styles.text}>
            {store &&
              getFormattedAddress({
                street: store.street ?? '',
                externalNumber: store.external_number,
                colony: store.colony,
                state: store.state,
                zipCode: store.postal_code,
                municipality: store.municipality,
              })}
          </Text>
          <AlertContainer
            type="info"
            message="Tu mercancía no está garantizada hasta recibir tu pago. Los pagos en efectivo pueden demorar hasta 2 días para reflejarse en Corvessa"
          />
        </View>
      }
      buttonLabel="Ir a Mis Pedidos"
      onPress={goToOrders}
    />
  );
};

const PaymentFailurePage = () => (
  <ConfirmationTemplate
    icon={<Warning />}
    title="No pudimos procesar tu pago"
    firstBody={
      <Text category="b5" style={styles.text}>
        No pudimos procesar el pago de tu pedido. Por favor, vuelve a intentarlo mas tarde.
      </Text>
    }
    buttonLabel="Ir a la página de inicio"
    onPress={goHome}
  />
);

/** Nobody knows, so nobody says that it worked, or invites her to order again. */
const UnknownPage = ({ onRetry }: { onRetry: () => void }) => (
  <ConfirmationTemplate
    icon={<Warning />}
    title="No pudimos consultar tu pedido"
    firstBody={
      <Text category="b5" style={styles.text}>
        Es posible que ya esté registrado. Antes de volver a comprar, búscalo en{' '}
        <Text category="b5" role="link" style={styles.link} onPress={goToOrders}>
          Mis pedidos
        </Text>
      </Text>
    }
    buttonLabel="Consultar de nuevo"
    onPress={onRetry}
  />
);

const styles = StyleSheet.create({
  text: { textAlign: 'center', color: Colors.GRAY_800 },
  strong: { textAlign: 'center', color: Colors.TEXT_BLACK_500 },
  notice: { marginTop: 24, textAlign: 'center', color: Colors.TEXT_BLACK_500 },
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
  store: { gap: 8, marginTop: 24 },
  warning: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: Colors.BRAND_RED_300,
  },
});
