import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ShieldCheck } from '@/assets/icons/ShieldCheck';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Text } from '@/components/kit/Text/Text';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { showAlert } from '@/platform/dialog';
import { CartCheckoutList } from '@/screens/Checkout/CartCheckoutList';
import { useNextAction } from '@/screens/Checkout/nextAction';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectCheckoutType } from '@/state/checkoutStores/checkoutStoresSelectors';
import { orderPaymentLoadingSelector } from '@/state/order/orderSelectors';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import type { AppDispatch } from '@/state/store';

interface CheckoutSummaryProps {
  /** Goes back to a step, which begins anew with `reset`. */
  handleEditstep: (stepNumber: number, reset?: boolean) => void;
}

const alerts = {
  unavailable: {
    title: 'Cambios en la disponibilidad de tus productos',
    message:
      'Algunos de tus productos dejaron de estar disponibles durante tu proceso de compra. Te llevaremos nuevamente a la selección del tipo de envío para obtener más información',
  },
  inconsistent: {
    title: 'Problema al validar la orden',
    message:
      'Parece que hay un problema en la información seleccionada al validar la orden. Por favor, vuelve a paso 1 para verificar los datos.',
  },
  unconfirmed: {
    title: 'Confirma otra vez tu crédito',
    message:
      'El código con el que confirmaste tu crédito ya no es válido. Te llevaremos al medio de pago para que ingreses otro.',
  },
};

/** The last look at what she buys, and at what it costs. */
export const CheckoutSummary = ({ handleEditstep }: CheckoutSummaryProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isPickup = useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP;
  const { usePayOnStore: paysAtStore } = useSelector(getPaymentBalanceSelector);
  const isCreating = useSelector(orderPaymentLoadingSelector);

  const pay = async () => {
    for (const problem of await dispatch(createOrder())) {
      if (problem === 'unread' || problem === 'changed' || problem === 'tooLittle') continue;
      const goBack = () =>
        problem === 'unconfirmed' ? handleEditstep(2) : handleEditstep(1, true);
      const buttons = [{ text: 'Entendido', onPress: goBack }];
      showAlert({ ...alerts[problem], buttons });
    }
  };

  useNextAction(3, {
    label: !isPickup && paysAtStore ? 'Confirmar pedido' : 'Pagar',
    isLoading: isCreating,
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
      {!isPickup && paysAtStore && (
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
