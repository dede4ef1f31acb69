import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { choosePayOnStore } from '@/state/checkout/choosePayment';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';

/** She pays at the till of any store. */
export const PayInStoreRadio = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { usePayOnStore } = useSelector(getPaymentBalanceSelector);
  return (
    <Radio framed checked={usePayOnStore} onPress={() => void dispatch(choosePayOnStore())}>
      <View style={styles.texts}>
        <Text category="b4">Pagar en tienda Corvessa</Text>
        <Text category="b3">
          Para pagar acude al área de cajas de tu tienda Corvessa con tu número de soci@ y pedido.
        </Text>
      </View>
    </Radio>
  );
};

const styles = StyleSheet.create({ texts: { flex: 1, marginLeft: 12 } });
