import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { ShieldCheck } from '@/assets/icons/ShieldCheck';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Text } from '@/components/kit/Text/Text';
import type { CartLine } from '@/domain/cart';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { showAlert } from '@/platform/dialog';
import { CartCheckoutList } from '@/screens/Checkout/CartCheckoutList';
import { useNextAction } from '@/screens/Checkout/nextAction';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectCheckoutType } from '@/state/checkoutStores/checkoutStoresSelectors';
import {
  orderLogInformationSelector,
  orderPaymentLoadingSelector,
  validateOrderInformationSelector,
} from '@/state/order/orderSelectors';
import { findUnavailableLines } from '@/state/order/orderStock';
import type { AppDispatch, RootState } from '@/state/store';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';

interface CheckoutSummaryProps {
  /** Everything is in order: the order can be sent. */
  onFinishStep: () => void;
  /** Goes back to a step, which begins anew with `reset`. */
  handleEditstep: (stepNumber: number, reset?: boolean) => void;
}

/** The last look at what she buys, and the last check that it can be had. */
export const CheckoutSummary = ({ onFinishStep, handleEditstep }: CheckoutSummaryProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const isPickup = useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP;
  const { usePayOnStore: isPaidAtStore } = useSelector(getPaymentBalanceSelector);
  const isCreating = useSelector(orderPaymentLoadingSelector);
  const [isChecking, setChecking] = useState(false);
  const checks = useLatest();

  const sendBack = (title: string, message: string) =>
    showAlert({
      title,
      message,
      buttons: [{ text: 'Entendido', onPress: () => handleEditstep(1, true) }],
    });

  const isInStock = (missing: CartLine[]) => {
    if (missing.length === 0) return true;
    sendBack(
      'Cambios en la disponibilidad de tus productos',
      'Algunos de tus productos dejaron de estar disponibles durante tu proceso de compra. Te llevaremos nuevamente a la selección del tipo de envío para obtener más información',
    );
    return false;
  };

  const isConsistent = () => {
    const { valid, error } = validateOrderInformationSelector(getState());
    if (valid) return true;
    logWarning({
      message: 'Order validation error',
      step: ORDER.VALIDATION,
      error,
      orderInfo: orderLogInformationSelector(getState()),
    });
    sendBack(
      'Problema al validar la orden',
      'Parece que hay un problema en la información seleccionada al validar la orden. Por favor, vuelve a paso 1 para verificar los datos.',
    );
    return false;
  };

  const pay = async () => {
    if (isChecking || isCreating) return;
    const isAwaited = checks.begin();
    setChecking(true);
    try {
      const missing = await dispatch(findUnavailableLines());
      // Whoever has left the checkout meanwhile neither orders nor hears of it.
      if (!isAwaited()) return;
      // She hears of both, whatever the first one says.
      const checked = [isInStock(missing), isConsistent()];
      if (!checked.includes(false)) onFinishStep();
    } catch {
      if (isAwaited()) showToastError(NOT_COMPLETED_MESSAGE);
    }
    setChecking(false);
  };

  useNextAction(3, {
    label: !isPickup && isPaidAtStore ? 'Confirmar pedido' : 'Pagar',
    isLoading: isChecking || isCreating,
    testID: 'pay-button-testID',
    onPress: () => void pay(),
  });

  return (
    <View style={styles.step}>
      <CartCheckoutList />
      {isPickup && (
        <AlertContainer
          type="info"
          message="Una vez que realices tu pago recibirás una notificación para programar tu cita de Entrega en Tienda"
        />
      )}
      {!isPickup && isPaidAtStore && (
        <AlertContainer
          type="info"
          message={
            'Una vez que realices el pago en caja enviaremos tu pedido a domicilio.\n\n' +
            'Tu mercancía no está garantizada hasta recibir tu pago. Recuerda que tienes 3 días para realizar el pago de tu pedido. '
          }
        />
      )}
      <View style={styles.promise}>
        <ShieldCheck width={18} height={18} />
        <Text category="b5">Transacción 100% segura</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  step: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
  promise: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
