import { StyleSheet, View } from 'react-native';
import { CalendarCircle } from '@/assets/icons/CalendarCircle';
import { CubeCircle } from '@/assets/icons/CubeCircle';
import type { Icon } from '@/assets/icons/drawing';
import { XCloseCircle } from '@/assets/icons/XCloseCircle';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { RETURNS_STORE_NAME } from '@/config/buildSettings';
import { Colors } from '@/theme/colors';

interface ReturnsInfoModalProps {
  isVisible: boolean;
  toggleModal: () => void;
}

const MEASURES = ['25 cm de alto', '25 cm de ancho', '25 cm de fondo', '', '5kg de peso bruto'];

/** What can be returned, and until when. */
export const ReturnsInfoModal = ({ isVisible, toggleModal }: ReturnsInfoModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={toggleModal}
    accessibilityLabel="Info de devoluciones"
    showCloseButton
  >
    <CustomScrollView testID="returnsInfoID" contentContainerStyle={styles.content}>
      <Text category="t2" role="heading" style={styles.heading}>
        Info de devoluciones
      </Text>
      <Condition
        icon={CalendarCircle}
        title="Plazo de devoluciones"
        text="Los pedidos realizados durante la contingencia COVID o previos a la contingencia COVID pero cuyo plazo de devolución terminaba durante la contingencia, se podrán devolver durante 30 días siguientes a la apertura de tiendas."
      />
      <Divider style={styles.line} />
      <Condition
        icon={CubeCircle}
        title="Medidas máximas para devoluciones"
        text={MEASURES.join('\n')}
      />
      <Divider style={styles.line} />
      <Condition
        icon={XCloseCircle}
        title="Devoluciones rechazadas"
        text={`Los productos que no se encuentren en buen estado o que no coincidan con la compra original, su devolución será rechazada. Si quiere volver a disponer del producto, tendrá que recogerlo presencialmente en la tienda ${RETURNS_STORE_NAME} (tras su apertura post-covid).`}
      />
    </CustomScrollView>
  </BottomSheetModal>
);

interface ConditionProps {
  icon: Icon;
  title: string;
  text: string;
}

const Condition = ({ icon: Picture, title, text }: ConditionProps) => (
  <View style={styles.condition}>
    <Picture width={48} height={48} color={Colors.PINK} />
    <View style={styles.words}>
      <Text category="b4">{title}</Text>
      <Text category="b6" style={styles.text}>
        {text}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingVertical: 24, paddingHorizontal: 16 },
  heading: { marginBottom: 24 },
  line: { marginVertical: 24, backgroundColor: Colors.GRAY_400 },
  condition: { flexDirection: 'row', gap: 16 },
  words: { flex: 1, gap: 8 },
  text: { lineHeight: 20, color: Colors.GRAY_800 },
});
