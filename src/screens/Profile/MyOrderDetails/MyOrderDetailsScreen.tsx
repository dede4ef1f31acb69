import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Info } from '@/assets/icons/Info';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { remoteConfigs } from '@/config/remoteConfig';
import { tellRecipient } from '@/domain/deliveryAddresses';
import { getOrderKind, isCreditFee } from '@/domain/orderAmounts';
import type { OrderDetails, OrderKind } from '@/domain/orderHistory';
import { isBrokenOff, isHandedOver, isHomeDelivery, isPaid } from '@/domain/orderProgress';
import { ORDER_LISTS } from '@/routes/places';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { OrderSurveyLink } from '@/screens/Profile/OrderSurveyLink';
import { StorePickupHelpModal } from '@/screens/Profile/StorePickupHelpModal/StorePickupHelpModal';
import { BoughtForClients } from '@/screens/WebStore/BoughtForClients';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import {
  selectOrderStoreSelected,
  selectSelectedOrder,
  selectStatus,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import { type PaymentDoubt, payOrder, readPaymentDoubt } from '@/state/payment/payOrder';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { DAY_MS, formatGMT_0StringDate, readGMT_0Date } from '@/utils/dates';
import { FLOATING_HEIGHT_WITHOUT_TABS } from '@/utils/floatingRoom';
import { upperCapitalLetters } from '@/utils/formatting';
import { useAppReturn } from '@/utils/useAppReturn';
import { useSheet } from '@/utils/useSheet';
import { ApartadoPoliciesModal } from './ApartadoPoliciesModal';
import { OrderBarcode } from './OrderBarcode';
import { OrderPayments } from './OrderPayments';
import { OrderPickup } from './OrderPickup';
import { OrderProductItem } from './OrderProductItem';
import { OrderSection } from './OrderSection';
import { OrderState } from './OrderState';
import { OrderSummary } from './OrderSummary';
import { PickupScheduleModal } from './PickupScheduleModal';
import { writeAddress } from './writeAddress';

/** What she has bought for her clients by then, she has marked, or never will. */
const MARKED_WITHIN = 14 * DAY_MS;

const isNewlyPaid = (order: OrderDetails): boolean =>
  isPaid(order) &&
  !isHandedOver(order) &&
  Date.now() - (readGMT_0Date(order.order_date)?.getTime() ?? 0) < MARKED_WITHIN;

type Props = FlowScreenProps<ProfileRoutes, 'MyOrderDetails'>;

/** Where an order is, when she gets it, what she has paid, and what is left to pay. */
export const MyOrderDetailsScreen = ({ navigation, route }: Props) => {
  const { orderNumber } = route.params;
  const dispatch = useDispatch<AppDispatch>();
  const order = useSelector(selectSelectedOrder);
  const status = useSelector(selectStatus);
  const load = () => void dispatch(fetchOrderDetails(orderNumber));

  // Before the first draw, which would show the order of an earlier visit.
  useLayoutEffect(() => void dispatch(fetchOrderDetails(orderNumber)), [dispatch, orderNumber]);

  const readAgain = useCallback(
    () => void dispatch(fetchOrderDetails(orderNumber, { isTold: false })),
    [dispatch, orderNumber],
  );
  // The till may have taken her voucher meanwhile, or her bank's app the payment. On Android the card sheet
  // is an app of its own.
  useAppReturn(() => navigation.isFocused() && readAgain());
  useEffect(() => {
    let wasLeft = false;
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => wasLeft && readAgain()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation, readAgain]);

  return (
    <View style={whiteContainerStyles.container}>
      <Loadable
        status={status}
        data={order}
        failure="No se pudo recuperar la información del pedido."
        onRetry={load}
      >
        {(data) => <Order order={data} navigation={navigation} route={route} />}
      </Loadable>
    </View>
  );
};

const Order = ({ order, navigation, route: { params } }: Props & { order: OrderDetails }) => {
  const { orderNumber, orderItem, tabIndex } = params;
  const dispatch = useDispatch<AppDispatch>();
  const store = useSelector(selectOrderStoreSelected);
  const [isPaying, setPaying] = useState(false);
  const [doubt, setDoubt] = useState<PaymentDoubt>();
  const policies = useSheet();
  const scheduling = useSheet();
  const list = useRef<FlatList>(null);
  const isToShowPayment = useRef(params.isToPay && !isPaid(order));

  const kind = getOrderKind(order, tabIndex === undefined ? undefined : ORDER_LISTS[tabIndex]);
  const isLayaway = kind === 'apartado';
  const isOver = isHandedOver(order);

  // Each time the order is read anew, and after a payment, when that may not be possible.
  useEffect(() => {
    if (isPaying) return undefined;
    let isAwaited = true;
    void dispatch(readPaymentDoubt(orderNumber)).then(
      (found) => isAwaited && setDoubt(isPaid(order) ? undefined : found),
    );
    return () => {
      isAwaited = false;
    };
  }, [dispatch, order, orderNumber, isPaying]);

  const pay = async () => {
    const preferenceId = order.mercado_pago_preference_id;
    setPaying(true);
    const { how } = await dispatch(
      payOrder({ orderId: orderNumber, preferenceId, isWanted: navigation.isFocused }),
    );
    setPaying(false);
    if (how === 'paid' && navigation.isFocused()) navigation.goBack();
  };

  const showPayment = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!isToShowPayment.current) return;
    isToShowPayment.current = false;
    list.current?.scrollToOffset({ offset: layout.y, animated: false });
  };

  return (
    <>
      <CardPayment />
      <CustomFlatList
        ref={list}
        data={order.products.filter((line) => !isCreditFee(line))}
        keyExtractor={(_line, index) => String(index)}
        renderItem={({ item }) => <OrderProductItem item={item} />}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <View style={[styles.sections, styles.header]}>
            <ValueRow
              isLabelQuiet
              label="Fecha del pedido"
              value={upperCapitalLetters(formatGMT_0StringDate(order.order_date))}
            />
            <OrderState order={order} kind={kind} />
            {isNewlyPaid(order) && <BoughtForClients />}
            <Divider />
            {isHomeDelivery(order) ? (
              <>
                <Destination order={order} kind={kind} />
                <Divider />
              </>
            ) : (
              !isOver &&
              !isBrokenOff(order) && (
                <>
                  <OrderPickup order={order} kind={kind} onSchedule={scheduling.open} />
                  <Divider />
                </>
              )
            )}
            {!isOver && (
              <>
                <View onLayout={showPayment}>
                  <OrderPayments
                    order={order}
                    kind={kind}
                    doubt={doubt}
                    isPaying={isPaying}
                    onPay={() => void pay()}
                    onShowReference={(paymentRefURL) =>
                      navigation.navigate(Routes.OrderPaymentReference, { paymentRefURL })
                    }
                  />
                </View>
                <Divider />
              </>
            )}
            <OrderSection title="Productos" />
          </View>
        }
        ListFooterComponent={
          <View style={[styles.sections, styles.footer]}>
            <Divider />
            <OrderSummary order={order} kind={kind} />
            <View style={styles.policies}>
              <LinkButton
                label={isLayaway ? 'Políticas de apartados' : 'Políticas de Entrega en Tienda'}
                testID={isLayaway ? 'apartadosHelpPoliciesID' : 'storePickupPoliciesID'}
                category="b1"
                underline
                onPress={policies.open}
              />
              <Info width={20} height={20} color={Colors.BRAND_BLUE_500} />
            </View>
            {isHomeDelivery(order) && isOver && order.receipt_id && (
              <>
                <Divider />
                <OrderBarcode receiptId={order.receipt_id} />
              </>
            )}
            <OrderSurveyLink order={orderItem} />
          </View>
        }
      />
      {isLayaway ? (
        <ApartadoPoliciesModal isVisible={policies.isOpen} setIsVisible={policies.close} />
      ) : (
        <StorePickupHelpModal isVisible={policies.isOpen} setIsVisible={policies.close} />
      )}
      <PickupScheduleModal
        isVisible={scheduling.isOpen}
        setIsVisible={scheduling.close}
        data={order}
        shownNumber={orderItem.orvale_id}
        storeData={store}
        // She may look at another order by now.
        onUnsure={() =>
          navigation.isFocused() && void dispatch(fetchOrderDetails(orderNumber, { isTold: false }))
        }
      />
    </>
  );
};

const Destination = ({ order, kind }: { order: OrderDetails; kind: OrderKind }) => {
  const { firstname, lastname } = order.shipping_address ?? {};
  const point = remoteConfigs.pickitServiceName()?.singular;
  return (
    <OrderSection title={(kind === 'pickit' && point) || 'Dirección de envío'}>
      <View>
        {firstname && lastname && (
          <Text category="b2">{tellRecipient({ firstname, lastname })}</Text>
        )}
        <Text category="b2" style={styles.quiet}>
          {writeAddress(order.shipping_address)}
        </Text>
      </View>
    </OrderSection>
  );
};

const styles = StyleSheet.create({
  content: {
    ...column,
    padding: 16,
    paddingBottom: FLOATING_HEIGHT_WITHOUT_TABS,
  },
  sections: { gap: 20 },
  header: { marginBottom: 8 },
  footer: { marginTop: 12 },
  quiet: { color: Colors.GRAY_800 },
  policies: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
