import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MercadoPago } from '@/assets/icons/MercadoPago';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { CASH_TAKES_TIME, Gateway } from '@/domain/payment';
import { chooseGateway } from '@/state/checkout/choosePayment';
import {
  getPaymentBalanceSelector,
  selectAmountNow,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';

/** The payment provider that the shop offers for this amount. `isOnly`: there is nothing to choose. */
export const GatewayRadio = ({ isOnly = false }: { isOnly?: boolean }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { useMercadoPago, useStripe, paymentGateway } = useSelector(getPaymentBalanceSelector);
  const isNothingLeft = useSelector(selectAmountNow) === 0;
  const isChosen = useMercadoPago || useStripe;
  const isWebCheckout = paymentGateway === Gateway.MERCADOPAGO;
  return (
    <>
      <Radio
        checked={isChosen}
        disabled={!isChosen && isNothingLeft}
        framed
        style={!isChosen && isNothingLeft && styles.unavailable}
        onPress={isOnly ? undefined : () => void dispatch(chooseGateway())}
      >
        <View style={styles.texts}>
          <View style={styles.text}>
            <Text category="b3">
              {isWebCheckout
                ? 'Tarjeta de crédito, débito, efectivo o transferencia'
                : 'Tarjeta de crédito, débito y pago en OXXO'}
            </Text>
            <Text category="b12">{CASH_TAKES_TIME}</Text>
          </View>
          {isWebCheckout && <MercadoPago />}
        </View>
      </Radio>
      {isChosen && (
        <Text category="b2">
          Después de la revisión de tu pedido, serás redirigido a{' '}
          {useMercadoPago ? 'Mercado Pago' : 'Stripe'} para completar tu compra de forma segura. No
          es necesario tener cuenta.
        </Text>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 12 },
  text: { flex: 1 },
  unavailable: { backgroundColor: Colors.GRAY_300 },
});
