import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { MyOrdersLink } from '@/components/ConfirmationTemplate/MyOrdersLink';
import { OrderCharged } from '@/components/ConfirmationTemplate/OrderCharged';
import { OrderInProcess } from '@/components/ConfirmationTemplate/OrderInProcess';
import { OrderUnknown, Warning } from '@/components/ConfirmationTemplate/OrderUnknown';
import { PaymentDue } from '@/components/ConfirmationTemplate/PaymentDue';
import { useOrderEnd } from '@/components/ConfirmationTemplate/useOrderEnd';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Text } from '@/components/kit/Text/Text';
import { formatDays } from '@/domain/delivery';
import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { CASH_TAKES_TIME } from '@/domain/payment';
import { holdBackKey } from '@/platform/backKey';
import { openBag, openInShop, openOrders } from '@/routes/places';
import type { CheckoutRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { BoughtForClients } from '@/screens/WebStore/BoughtForClients';
import { selectStoreById } from '@/state/checkoutStores/checkoutStoresSelectors';
import {
  orderCreatedSelector,
  orderLogInformationSelector,
  selectIsChargedInVain,
  selectOrderList,
  selectOrderOutcome,
  selectPaymentDue,
} from '@/state/order/orderSelectors';
import { leaveConfirmation } from '@/state/purchase/checkoutVisit';
import { Colors } from '@/theme/colors';
import { getFormattedAddress } from '@/utils/formatting';

// The checkout is cleared when the screen goes, by whatever way.
const goHome = () => openInShop('Home', 'Home');

/** What became of the order. */
export const OrderConfirmationScreen = ({
  navigation,
  route,
}: FlowScreenProps<CheckoutRoutes, 'OrderConfirmation'>) => {
  const outcome = useSelector(selectOrderOutcome);
  const { deliveryMethod, magentoOrderId } = useSelector(orderCreatedSelector);
  const list = useSelector(selectOrderList);
  const isCharged = useSelector(selectIsChargedInVain);
  const ask = useOrderEnd(leaveConfirmation);

  // She may have filled her bag in her profile, or with the scanner: the way back leads past them.
  useEffect(() => {
    const flow = navigation.getParent();
    if (!flow || flow.getState().routes[1]?.name === Routes.CheckoutFlow) return;
    // An iPhone's swipe would stop there.
    navigation.setOptions({ gestureEnabled: false });
    const letGo = holdBackKey(() => (navigation.isFocused() ? goHome() : false));
    return () => {
      navigation.setOptions({ gestureEnabled: true });
      letGo();
    };
  }, [navigation]);

  // A link can open the bag from here. It takes this page's place: the next order begins afresh.
  useEffect(
    () =>
      navigation.addListener('state', ({ data: { state } }) => {
        const routes = state.routes.filter(({ key }) => key !== route.key);
        if (routes.length > 0) navigation.reset({ ...state, routes, index: routes.length - 1 });
      }),
    [navigation, route.key],
  );

  if (isCharged) return <OrderCharged />;
  if (outcome === 'processing') {
    return <OrderInProcess action="Ver mis pedidos" onPress={() => openOrders(list)} />;
  }
  if (outcome === 'failed') {
    return magentoOrderId === undefined ? <NotOrderedPage /> : <PaymentFailurePage />;
  }
  if (outcome === 'unknown') return <OrderUnknown onRetry={ask} />;
  return deliveryMethod === DELIVERY_METHOD.PICKUP ? <PickupPage /> : <DeliveryPage />;
};

const placed = <CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />;
const REGISTERED = 'Tu pedido ha sido registrado con éxito';

/** While her bank reviews her payment, there is nothing for her to do. The paid order's page says it then. */
const ForClients = () => {
  const due = useSelector(selectPaymentDue);
  return !due?.isInReview && <BoughtForClients isDue={due !== undefined} style={styles.notice} />;
};

const DeliveryPage = () => {
  const { orderId, confirmationInfo } = useSelector(orderCreatedSelector);
  const due = useSelector(selectPaymentDue);
  const promised =
    confirmationInfo && 'deliveryMethod' in confirmationInfo ? confirmationInfo : undefined;
  return (
    <ConfirmationTemplate
      icon={placed}
      title={due ? REGISTERED : 'Tu pedido ha sido confirmado con éxito'}
      firstBody={
        <Text category="b5" style={styles.text}>
          Estamos procesando su pedido <Text category="b11">#{orderId}</Text>. Puede encontrar
          actualizaciones de su pedido en <MyOrdersLink />
        </Text>
      }
      secondBody={
        <>
          <PaymentDue />
          {due?.isAtTill ? (
            <Text category="t0" style={styles.notice}>
              {'Una vez realizado tu pago\nconfirmaremos la fecha de entrega'}
            </Text>
          ) : (
            <View style={styles.notice}>
              <Text category="t0" style={styles.strong}>
                Su pedido llegará en los próximos
              </Text>
              <Text category="t2" style={styles.strong}>
                {formatDays(promised) ?? '3 a 5 días hábiles'}
              </Text>
              <Text category="t0" style={styles.strong}>
                desde que se procese el pago
              </Text>
            </View>
          )}
          <ForClients />
        </>
      }
      buttonLabel="Ir a la página de inicio"
      onPress={goHome}
    />
  );
};

const PickupPage = () => {
  const { orderId, confirmationInfo } = useSelector(orderCreatedSelector);
  const list = useSelector(selectOrderList);
  const isDue = useSelector(selectPaymentDue) !== undefined;
  const { id, store_name } = { id: '', store_name: '', ...confirmationInfo };
  const store = useSelector(selectStoreById(id));
  const ordered = useSelector(orderLogInformationSelector).deliveryInfo?.shipping_address;
  // Since a restart nobody has looked for stores: the order knows where it goes as well.
  const place =
    store ?? (ordered && { ...ordered, municipality: ordered.city, postal_code: ordered.postcode });
  return (
    <ConfirmationTemplate
      icon={placed}
      title={REGISTERED}
      firstBody={
        <>
          <Text category="b3" style={styles.text}>
            Pedido <Text category="b4">#{orderId}</Text>
          </Text>
          <Text category="b4" style={styles.text}>
            {isDue
              ? 'Una vez que realices tu pago, regresa a nuestra página para programar tu cita de Entrega en Tienda'
              : 'Recibimos tu pago. Regresa a Mis pedidos para programar tu cita de Entrega en Tienda: en cuanto apartemos tu mercancía tendrás 3 días para hacerlo'}
          </Text>
        </>
      }
      secondBody={
        <View style={styles.store}>
          <PaymentDue />
          <Text category="b4" style={styles.strong}>
            {store_name && `Tienda ${store_name}`}
          </Text>
          <Text category="b11" style={styles.strong}>
            Dirección
          </Text>
          <Text category="b5" style={styles.text}>
            {place &&
              getFormattedAddress({
                street: place.street ?? '',
                externalNumber: place.external_number,
                colony: place.colony,
                state: place.state,
                zipCode: place.postal_code,
                municipality: place.municipality,
              })}
          </Text>
          {isDue && (
            <AlertContainer
              type="info"
              message={`Tu mercancía no está garantizada hasta recibir tu pago. ${CASH_TAKES_TIME}`}
            />
          )}
          <ForClients />
        </View>
      }
      buttonLabel="Ir a Mis Pedidos"
      onPress={() => openOrders(list)}
    />
  );
};

/** The order's answer was lost, and nobody has asked her for money yet. */
const NotOrderedPage = () => (
  <ConfirmationTemplate
    icon={<Warning />}
    title="No pudimos completar tu pedido"
    firstBody={
      <Text category="b5" style={styles.text}>
        No se realizó ningún cobro. Tus productos siguen en tu bolsa: vuelve a intentarlo desde ahí.
      </Text>
    }
    buttonLabel="Volver a mi bolsa"
    onPress={openBag}
  />
);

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

const styles = StyleSheet.create({
  text: { textAlign: 'center', color: Colors.GRAY_800 },
  strong: { textAlign: 'center', color: Colors.TEXT_BLACK_500 },
  notice: { marginTop: 24, textAlign: 'center', color: Colors.TEXT_BLACK_500 },
  store: { gap: 8, marginTop: 24 },
});
