import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { DigitalProductPaymentMethods } from '@/components/PaymentOptions/DigitalProductPaymentMethods';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { canBeCalled, getShippingAddress } from '@/domain/deliveryAddresses';
import { OrderType } from '@/domain/orderCodes';
import type { SubscriptionDetails } from '@/domain/orderDocument';
import { showAlert } from '@/platform/dialog';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getCartItemsList } from '@/state/cart/cartReading';
import { cartItemsSelector, selectCart } from '@/state/cart/cartSelectors';
import {
  selectSelectedSubscriptionPeriod,
  selectSelectedSubscriptionType,
} from '@/state/catalogs/catalogsSelectors';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import {
  getPaymentBalanceSelector,
  selectCreditCharge,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectShippingInfoLoading } from '@/state/checkoutStores/checkoutStoresSelectors';
import { orderPaymentLoadingSelector, selectIsPricing } from '@/state/order/orderSelectors';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import { lookAfterOrders } from '@/state/payment/followOrder';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { bagAlone, holdsOnly, type LonePurchase } from '@/state/purchase/purchaseBag';
import {
  giveSubscriptionAddress,
  leaveSubscriptionPayment,
  openSubscriptionPayment,
} from '@/state/purchase/subscriptionVisit';
import type { AppDispatch, RootState } from '@/state/store';
import { selectUserAddresses, selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { logAnalyticsEvent } from '@/utils/analytics';
import { formatPrice } from '@/utils/formatting';
import { showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { useLatest } from '@/utils/useLatest';
import { useSheet } from '@/utils/useSheet';
import { confirmOwnedCatalogs } from './confirmOwnedCatalogs';

interface SubscriptionPaymentStepProps {
  /** What she chose, and nothing else. */
  purchase: LonePurchase;
  /** Opens a step by its number. */
  onContinue: (step: number) => void;
}

const selectLines = cartItemsSelector();

/** What she subscribes to, what it costs, and how she pays it. */
export const SubscriptionPaymentStep = ({ purchase, onContinue }: SubscriptionPaymentStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const lines = useSelector(selectLines);
  const isMember = useSelector(selectUserIsSocia);
  const isPricing = useSelector(selectIsPricing);
  const isSending = useSelector(selectShippingInfoLoading);
  const isCreating = useSelector(orderPaymentLoadingSelector);
  const period = useSelector(selectSelectedSubscriptionPeriod);
  const isFull =
    useSelector(selectSelectedSubscriptionType) === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  const payment = useSelector(getPaymentBalanceSelector);
  const usedCredit = useSelector(selectCreditCharge);
  const address = getShippingAddress(useSelector(selectUserAddresses));
  const [isReady, setReady] = useState(false);
  const [isOpening, setOpening] = useState(true);
  const [isPaying, setPaying] = useState(false);
  const addressSheet = useSheet();
  const visits = useLatest();
  const isBusy = isOpening || isPricing || isSending || isCreating || isPaying;

  useEffect(() => {
    let isThere = true;
    void dispatch(openSubscriptionPayment()).then((hasAddress) => {
      if (!isThere) return;
      setReady(hasAddress);
      setOpening(false);
    });
    return () => {
      isThere = false;
      dispatch(leaveSubscriptionPayment());
    };
  }, [dispatch]);

  // What she puts there on another phone would be paid along.
  const isChanged = !useSelector((state: RootState) => holdsOnly(state, purchase.skus));
  const bagAnew = useEffectEvent(async () => {
    const isStillHere = visits.begin();
    setPaying(true);
    // Paid on a page that was closed too early, it is confirmed instead.
    const isOrdered = await dispatch(confirmBoughtBag());
    if (isOrdered || !isStillHere()) return;
    // An order that was still on its way has taken the bag along: the next one gets what she chose.
    await dispatch(lookAfterOrders());
    await dispatch(getCartItemsList());
    const isEmpty = selectCart(getState()).items.length === 0;
    const isWhole = !isEmpty && (await dispatch(bagAlone(purchase, isStillHere)));
    if (!isStillHere()) return;
    if (isWhole) {
      setReady(false);
      setPaying(false);
      return;
    }
    if (isEmpty) {
      // It only said that the bag is empty.
      toastBoard.hide();
      showAlert({
        title: 'Tu suscripción ya no está en tu bolsa',
        message:
          'Si la compraste en otro dispositivo, la encuentras en tus pedidos. Si no, elígela de nuevo.',
        buttons: [{ text: 'Entendido' }],
      });
    }
    onContinue(1);
  });
  useEffect(() => {
    if (isChanged && !isBusy) void bagAnew();
  }, [isChanged, isBusy]);

  const edit = async () => {
    setPaying(true);
    await dispatch(dropFromBag());
    setPaying(false);
    onContinue(1);
  };

  const pay = async () => {
    // No order is taken without one.
    if (!address || !canBeCalled(address)) {
      addressSheet.open();
      return;
    }
    // The order names single catalogs by what only their products tell, which may have been slow.
    const areNamed = () => isFull || selectCart(getState()).items.every(({ model }) => model);
    if (!areNamed()) {
      setPaying(true);
      await dispatch(getCartItemsList());
      setPaying(false);
    }
    if (!areNamed()) return showToastError(NOT_COMPLETED_MESSAGE);
    if (!isFull && !(await confirmOwnedCatalogs(getState()))) return;
    setPaying(true);
    if (!isFull) void logAnalyticsEvent('catalog_buy_other_add_payment_info');
    if (isReady || (await dispatch(giveSubscriptionAddress()))) {
      setReady(true);
      const details: SubscriptionDetails = isFull
        ? { type: 'full', period: period?._source.subscription_period ?? '' }
        : { type: 'individual', catalogs: selectCart(getState()).items.map(({ model }) => model) };
      await dispatch(createOrder(OrderType.SUBSCRIPTION, details));
    }
    setPaying(false);
  };

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        !address ? (
          <Button size="large" onPress={addressSheet.open}>
            Añadir una nueva dirección
          </Button>
        ) : (
          <Button size="large" isLoading={isBusy} onPress={() => void pay()}>
            Continuar con pago
          </Button>
        )
      }
    >
      <View style={styles.summary}>
        <Text category="t1" role="heading">
          Ya casi terminamos, solo nos falta la información de pago
        </Text>
        <Text category="b6">
          Por favor verifica el detalle de tu suscripción y selecciona la forma de pago
        </Text>
        <Row
          label={
            isFull && period?._source.name ? (
              <Text category="b3">{`Suscripción Todo incluido - ${period._source.name}`}</Text>
            ) : (
              <Text category="b4">Catálogo individual - Plus</Text>
            )
          }
        >
          <LinkButton label="Editar" disabled={isBusy} onPress={() => void edit()} />
        </Row>
        {lines.map((line) => (
          <Row key={line.sku} label={<Text category="b3">{line.name}</Text>}>
            <Text category="b3">
              {`$${(isMember ? line.priceMember : line.priceCustomer) || line.price}`}
            </Text>
          </Row>
        ))}
        {usedCredit > 0 && <Deduction label="Crédito utilizado" amount={usedCredit} />}
        {payment.usedBalance > 0 && (
          <Deduction label="Saldo utilizado" amount={payment.usedBalance} />
        )}
        {usedCredit > 0 && payment.pendingSemesterItem && payment.pendingSemesterTotalValue > 0 && (
          <Row label={<Text category="b3">{payment.pendingSemesterItem.name}</Text>}>
            <Text category="b3">{formatPrice(payment.pendingSemesterTotalValue)}</Text>
          </Row>
        )}
        <Row label={<Text category="b4">Total a pagar</Text>}>
          {isPricing ? (
            <ActivityIndicator size={6} />
          ) : (
            <Text category="b4">{formatPrice(payment.total)}</Text>
          )}
        </Row>
      </View>
      {!address && (
        <Text category="b5" role="alert">
          Para registrar tu compra necesitamos una dirección tuya.
        </Text>
      )}
      {/* Her postal code may not exist any more. */}
      {address && !isReady && !isBusy && (
        <LinkButton label="Cambiar dirección" onPress={addressSheet.open} />
      )}
      <Text category="b4" role="heading">
        Selecciona el medio de pago
      </Text>
      <DigitalProductPaymentMethods disabled={isBusy} />
      <AddressSheet
        isVisible={addressSheet.isOpen}
        address={address}
        isOnlyNamed
        onSave={() => setReady(false)}
        onClose={addressSheet.close}
      />
    </Screen>
  );
};

const Row = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.label}>{label}</View>
    {children}
  </View>
);

const Deduction = ({ label, amount }: { label: string; amount: number }) => (
  <Row label={<Text category="b3">{label}</Text>}>
    <Text category="b3" style={styles.deducted}>{`-${formatPrice(amount)}`}</Text>
  </Row>
);

const styles = StyleSheet.create({
  content: { gap: 16 },
  summary: { ...panel, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  deducted: { color: Colors.BRAND_RED_700 },
});
