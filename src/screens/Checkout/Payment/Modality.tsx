import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { chooseModality } from '@/state/checkout/choosePayment';
import { getApartadosSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';
import { formatPrice } from '@/utils/formatting';
import { useSheet } from '@/utils/useSheet';
import { ApartadosPoliciesModal } from './ApartadosPoliciesModal';

const modalities = [
  {
    modality: 'total',
    title: 'Pagar el total',
    text: 'Paga el total de tu pedido ahora para agilizar la recolección',
  },
  {
    modality: 'reserve',
    title: 'Apartar',
    text: 'Aparta tu pedido pagando el 5% ahora y paga el resto al recogerlo en la tienda',
  },
] as const;

/** Everything now, or a deposit that keeps the goods until they are collected. */
export const Modality = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { selected, amount, amountStore, total } = useSelector(getApartadosSelector);
  const policies = useSheet();
  return (
    <View style={styles.block}>
      <Text category="b4">¿Qué modalidad de pago quieres usar?</Text>
      <View role="radiogroup" style={styles.options}>
        {modalities.map(({ modality, title, text }) => {
          const isChosen = selected === (modality === 'reserve');
          return (
            <Radio
              key={modality}
              checked={isChosen}
              framed
              onPress={() => void dispatch(chooseModality(modality))}
            >
              <View style={styles.texts}>
                <Text category="b4">{title}</Text>
                <Text category="b5">{text}</Text>
              </View>
            </Radio>
          );
        })}
      </View>
      {selected && (
        <View style={styles.payments}>
          <Text category="b4">Así serán tus pagos para apartar tu pedido</Text>
          <ValueRow label="Pago ahora para apartar tu pedido" value={formatPrice(amount)} />
          <ValueRow
            label="Pago al recoger tu pedido en la tienda"
            value={formatPrice(amountStore)}
          />
          <ValueRow category="b4" label="Total" value={formatPrice(total)} />
          <LinkButton
            label="Ver políticas de apartados"
            category="b11"
            underline
            onPress={policies.open}
          />
        </View>
      )}
      <ApartadosPoliciesModal visible={policies.isOpen} handleClose={policies.close} />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 12 },
  options: { gap: 10 },
  texts: { flex: 1, marginLeft: 12 },
  payments: { gap: 8 },
});
