import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { sheetPadding } from '@/theme/sheetPadding';

interface ApartadosPoliciesModalProps {
  visible: boolean;
  handleClose: () => void;
}

const sections = [
  {
    title: 'Reprogramar cita de entrega',
    texts: [
      'Puedes cambiar la fecha de tu cita de entrega una sola vez, sin costo adicional, siempre que no haya pasado la fecha de la cita anterior.',
    ],
  },
  {
    title: 'Cancelación',
    texts: [
      'Si cancelas tu apartado, conservaremos el anticipo para cubrir los gastos de operación.',
      'Si Corvessa cancela tu apartado, te devolveremos el anticipo como saldo en tu cuenta Corvessa para que lo uses en otra compra.',
    ],
  },
  {
    title: 'Sin recolección',
    texts: [
      'Si no recoges tu pedido en la cita programada, conservaremos el anticipo para cubrir los gastos de operación.',
    ],
  },
  {
    title: 'Modificaciones al pedido',
    texts: [
      'Para cambiar productos o cancelar una parte de tu pedido es necesario hacer una devolución en una tienda física.',
    ],
  },
];

/** The rules of a layaway. */
export const ApartadosPoliciesModal = ({ visible, handleClose }: ApartadosPoliciesModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    fullScreen
    scrollable
    showCloseButton
    accessibilityLabel="Apartados"
  >
    <View style={styles.content}>
      <Text category="t2" role="heading">
        Apartados
      </Text>
      <Text category="b4">
        Cuando tu pedido esté confirmado, acude al módulo de Entrega en Tienda en la fecha y hora de
        tu cita para pagar el resto y recibir tu pedido.
      </Text>
      {sections.map(({ title, texts }, index) => (
        <Fragment key={title}>
          {index > 0 && <Divider />}
          <Text category="b4" role="heading">
            {title}
          </Text>
          {texts.map((text) => (
            <Text key={text} category="b5">
              {text}
            </Text>
          ))}
        </Fragment>
      ))}
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({ content: { ...sheetPadding, gap: 12 } });
