import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Divider } from '@/components/kit/Divider/Divider';
import { Lock } from '@/components/kit/Lock/Lock';
import { BalanceAndCredit } from '@/components/PaymentOptions/BalanceAndCredit';
import { GatewayRadio } from '@/components/PaymentOptions/GatewayRadio';
import { PayInStoreRadio } from '@/components/PaymentOptions/PayInStoreRadio';
import { remoteConfigs } from '@/config/remoteConfig';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { useNextAction } from '@/screens/Checkout/nextAction';
import { initializePaymentGateway } from '@/state/checkout/checkoutPaymentOperations';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  selectCheckoutType,
  selectShippingInfoLoading,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { assembleOrder } from '@/state/purchase/orderOperations';
import type { AppDispatch } from '@/state/store';
import { useCanPayInStore } from '@/state/user/useCanPayInStore';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { useRemoteValue } from '@/utils/remoteValue';
import { Status } from '@/utils/status';
import { Modality } from './Modality';

interface PaymentMethodsProps {
  /** The order is put together with what she chose. */
  onFinishStep: () => void;
}

/** With what the order is paid. */
export const PaymentMethods = ({ onFinishStep }: PaymentMethodsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const payment = useSelector(getPaymentBalanceSelector);
  const checkoutType = useSelector(selectCheckoutType);
  const isSending = useSelector(selectShippingInfoLoading);
  const canPayInStore = useCanPayInStore();
  const hasBalanceAndCredit = useRemoteValue(remoteConfigs.balanceFinavelFlag);
  const [isAssembling, setAssembling] = useState(false);
  const { total, usePayOnStore, apartado } = payment;

  useEffect(() => {
    dispatch(initializePaymentGateway(total));
  }, [dispatch, total]);

  const finish = async () => {
    logInfo({
      message: 'Order step 2 - payment methods',
      step: ORDER.VALIDATION,
      selectTypeOfCheckout: checkoutType,
      mercadoChecked: payment.useMercadoPago,
      stripeChecked: payment.useStripe,
      selectedPaymentMethod: apartado.selected ? 1 : 0,
      payOnStoreChecked: usePayOnStore,
      apartados: apartado,
    });
    setAssembling(true);
    const isReady = await dispatch(assembleOrder());
    setAssembling(false);
    if (isReady) onFinishStep();
  };

  useNextAction(2, {
    label: 'Continuar con la revisión del pedido',
    isLoading: isAssembling,
    disabled: payment.loading === Status.LOADING || isSending,
    onPress: () => void finish(),
  });

  return (
    // What is tapped while the order is put together would be shown, and not be in it.
    <Lock isLocked={isAssembling} style={styles.step}>
      {checkoutType === CHECKOUT_TYPE.PICKUP && (
        <>
          <Modality />
          <Divider />
        </>
      )}
      {hasBalanceAndCredit && <BalanceAndCredit />}
      <GatewayRadio />
      {checkoutType === CHECKOUT_TYPE.DELIVERY && canPayInStore && <PayInStoreRadio />}
    </Lock>
  );
};

const styles = StyleSheet.create({
  step: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
});
