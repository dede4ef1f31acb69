import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { AddressSheet } from '@/components/AddressSheet/AddressSheet';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { DigitalProductPaymentMethods } from '@/components/PaymentOptions/DigitalProductPaymentMethods';
import { GatewayRadio } from '@/components/PaymentOptions/GatewayRadio';
import { canBeCalled, getShippingAddress } from '@/domain/deliveryAddresses';
import type { MembershipKind } from '@/domain/purchaseKinds';
import { AlreadyMember } from '@/screens/Affiliation/AlreadyMember';
import { selectCart, selectCartId } from '@/state/cart/cartSelectors';
import { initializePaymentGateway } from '@/state/checkout/checkoutPaymentOperations';
import {
  getPaymentBalanceSelector,
  selectCreditCharge,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectDeliverySelected } from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectIsPricing, selectPurchaseResult } from '@/state/order/orderSelectors';
import {
  estimateAddress,
  makePayment,
  selectIsBaggedAlone,
  selectIsPrinted,
  selectIsUndelivered,
  setOrderCatalog,
} from '@/state/purchase/membershipVisit';
import type { AppDispatch, RootState } from '@/state/store';
import {
  selectHasJoined,
  selectUserAddresses,
  selectUserPersonalData,
} from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { useLatest } from '@/utils/useLatest';
import { useSheets } from '@/utils/useSheets';
import { ChangePhoneModal } from './ChangePhoneModal';
import {
  CheckoutDeliveryAddress,
  CheckoutPersonalData,
  DeliveryMethod,
  getDeliveryDays,
} from './SummaryCards';
import type { ProvenPhone } from './useProvenPhone';

interface MembershipPaymentProps {
  kind: MembershipKind;
  title: string;
  /** What she pays for. */
  label: string;
  fullName: string;
  /** As her account has it. */
  dob?: string;
  phone: ProvenPhone;
  /** Balances and credit may pay a part. */
  takesBalance?: boolean;
  /** The payment came to nothing. */
  onFailure?: () => void;
  /** She chooses another package. */
  onReturn: () => void;
}

/** What she buys, who she is, where it goes, and the payment: the same for all who become or stay members. */
export const MembershipPayment = ({
  kind,
  title,
  label,
  fullName,
  dob,
  phone,
  takesBalance = false,
  onFailure,
  onReturn,
}: MembershipPaymentProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const visits = useLatest();
  const address = getShippingAddress(useSelector(selectUserAddresses));
  const { email = '', mobileTelephone } = useSelector(selectUserPersonalData) ?? {};
  const { subtotalWithDiscount, shippingAmount, customTotals } = useSelector(selectCart);
  const delivery = useSelector(selectDeliverySelected);
  const isPrinted = useSelector((state: RootState) => selectIsPrinted(state, kind));
  const isUndelivered = useSelector((state: RootState) => selectIsUndelivered(state, kind));
  const payment = useSelector(getPaymentBalanceSelector);
  const usedCredit = useSelector(selectCreditCharge);
  const isPricing = useSelector(selectIsPricing);
  const hasJoined = useSelector(selectHasJoined);
  const isPaying = useSelector(selectPurchaseResult) === 'paying';
  const { sheet, showSheet, closeSheet } = useSheets<'phone' | 'address'>();
  const [step, setStep] = useState<'preparing' | 'ready' | 'failed'>('preparing');
  const [isMoving, setMoving] = useState(false);
  const isBusy = isPricing || isPaying || isMoving || phone.isSaving;

  const prepare = async () => {
    const isAwaited = visits.begin();
    setStep('preparing');
    const canPay = await dispatch(setOrderCatalog(kind));
    if (isAwaited()) setStep(canPay ? 'ready' : 'failed');
  };
  const open = useEffectEvent(() => void prepare());
  useEffect(() => open(), []);

  useEffect(() => {
    if (payment.total > 0) dispatch(initializePaymentGateway(payment.total));
  }, [dispatch, payment.total]);

  // An order that was still on its way has taken the bag along.
  const cartId = useSelector(selectCartId);
  const preparedCart = useRef(cartId);
  // What she puts there on another phone would be paid along.
  const isOther = !useSelector((state: RootState) => selectIsBaggedAlone(state, kind));
  // Where a failed payment has no page of its own, it is looked at again after each.
  const isSettled = onFailure !== undefined || !isPaying;
  const isChanged = isOther && isSettled;
  const renew = useEffectEvent(() => {
    const isPrepared = cartId === preparedCart.current && !isChanged;
    if (step === 'ready' && !isPaying && !isPrepared) void prepare();
    preparedCart.current = cartId;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each cart is prepared once
  useEffect(() => renew(), [cartId, isChanged]);

  const pay = async () => {
    // No order is taken without one.
    if (address && !canBeCalled(address)) {
      showSheet('address');
      return;
    }
    const problems = await dispatch(makePayment(kind));
    // She sees anew what she pays for, before she does.
    if (problems.length > 0) await prepare();
    else if (['failed', 'unconfirmed'].includes(selectPurchaseResult(getState()))) onFailure?.();
  };

  const sendElsewhere = async () => {
    setMoving(true);
    const isKnown = await dispatch(estimateAddress(kind));
    setMoving(false);
    if (!isKnown) setStep('failed');
  };

  const alsoInProfile = (
    <Text category="b3">También cambia en tu perfil, para tus próximos pedidos.</Text>
  );
  // iPhones have no key that leads back.
  const another = <LinkButton label="Elegir otro paquete" disabled={isPaying} onPress={onReturn} />;

  if (step === 'preparing') {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator />
      </View>
    );
  }
  if (step === 'failed' && kind === 'membership' && hasJoined) return <AlreadyMember />;
  if (step === 'failed') {
    return (
      <Screen contentStyle={styles.waiting}>
        {isUndelivered && (
          <Message
            title="No llegamos a tu dirección"
            text="Desafortunadamente, no tenemos envíos a tu código postal por ahora."
            action="Cambiar dirección"
            onPress={() => showSheet('address')}
          />
        )}
        {!isUndelivered && address && (
          <>
            <Message
              title="No pudimos preparar tu compra"
              text="Aún no se realizó ningún cobro."
              action="Intentar de nuevo"
              onPress={() => void prepare()}
            />
            {/* Her postal code may not exist any more. */}
            <LinkButton label="Cambiar dirección" onPress={() => showSheet('address')} />
          </>
        )}
        {!address && (
          <Message
            title="Nos falta tu dirección"
            text="Para registrar tu compra necesitamos una dirección tuya."
            action="Añadir una nueva dirección"
            onPress={() => showSheet('address')}
          />
        )}
        {another}
        <AddressSheet
          isVisible={sheet === 'address'}
          address={address}
          isOnlyNamed={!isPrinted}
          onSave={() => void prepare()}
          onClose={() => closeSheet('address')}
        >
          {address && alsoInProfile}
        </AddressSheet>
      </Screen>
    );
  }
  return (
    <Screen
      contentStyle={styles.page}
      footer={
        <Button size="large" isLoading={isBusy} onPress={() => void pay()}>
          Pagar
        </Button>
      }
    >
      <View style={styles.summary}>
        <Text category="h6" role="heading">
          {title}
        </Text>
        <Amount label={label} amount={subtotalWithDiscount} />
        {delivery && (
          <Amount
            label={delivery.maximumDays ? `Envío (Llega ${getDeliveryDays(delivery)})` : 'Envío'}
            amount={shippingAmount}
          />
        )}
        {usedCredit > 0 && <Amount label="Crédito utilizado" amount={-usedCredit} />}
        {payment.usedBalance > 0 && (
          <Amount label="Saldo utilizado" amount={-payment.usedBalance} />
        )}
        <Amount
          label="Total a pagar ahora"
          amount={customTotals?.grand_total && payment.total}
          isTotal
        />
        {another}
      </View>
      <CheckoutPersonalData
        fullName={fullName}
        email={email ?? ''}
        dob={dob}
        mobileTelephone={removeCountryNumber(mobileTelephone)}
        isVerified={phone.isProven(mobileTelephone)}
        showUpdatePhoneModal={() => showSheet('phone')}
      />
      {delivery && address && (
        <>
          <CheckoutDeliveryAddress
            address={address}
            disabled={isBusy}
            toggleUpdateAddressVisible={() => showSheet('address')}
          />
          <DeliveryMethod delivery={delivery} />
        </>
      )}
      <Text category="t2" role="heading">
        Selecciona tu forma de pago
      </Text>
      {takesBalance ? <DigitalProductPaymentMethods disabled={isBusy} /> : <GatewayRadio isOnly />}
      <ChangePhoneModal
        isVisible={sheet === 'phone'}
        toggleVisible={() => closeSheet('phone')}
        onChangeValue={phone.change}
      />
      <AddressSheet
        title="Editar dirección del envío"
        formButtonLabel="Guardar"
        isVisible={sheet === 'address'}
        address={address}
        isOnlyNamed={!isPrinted}
        onSave={() => void sendElsewhere()}
        onClose={() => closeSheet('address')}
      >
        {alsoInProfile}
      </AddressSheet>
    </Screen>
  );
};

interface AmountProps {
  label: string;
  amount?: number;
  isTotal?: boolean;
}

const Amount = ({ label, amount, isTotal = false }: AmountProps) => (
  <ValueRow
    category={isTotal ? 'b4' : 'b3'}
    label={label}
    value={amount === undefined ? '$-' : `${amount < 0 ? '-' : ''}$${Math.abs(amount)}`}
    valueStyle={amount !== undefined && amount < 0 && styles.less}
  />
);

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { gap: 16 },
  summary: { ...panel, gap: 12 },
  less: { color: Colors.BRAND_RED_700 },
});
