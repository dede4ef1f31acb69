import { StyleSheet, View } from 'react-native';
import { Peso } from '@/assets/icons/Peso';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';

interface AmountInfoModalProps {
  isVisible: boolean;
  handleClose: () => void;
  /** Her balance; otherwise her credit line. */
  isSaldo: boolean;
  amount: number;
  /** She wants to pay with it. */
  onPress: () => void;
  /** Why she can't. */
  disabledInfo?: string;
}

const about = {
  balance:
    'Podrás utilizarlo en cualquier compra en línea de acuerdo a su fecha de vencimiento. Si eliges usar tu saldo, automáticamente nuestro sistema le dará prioridad a las notas de cambio y vales con fecha de expiración próxima',
  credit: 'El monto seleccionado será descontado del disponible de tu crédito Finavel',
};

/** What a balance or a credit line is, and how much of it there is. */
export const AmountInfoModal = ({
  isVisible,
  handleClose,
  isSaldo,
  amount,
  onPress,
  disabledInfo,
}: AmountInfoModalProps) => {
  const name = isSaldo ? 'Saldo' : 'Crédito';
  return (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={handleClose}
      showCloseButton
      accessibilityLabel={`Mi ${name}`}
    >
      <View style={styles.content}>
        <View style={styles.icon}>
          <Peso width={56} height={56} />
        </View>
        <Text category="t2" role="heading">
          Mi {name}
        </Text>
        <Text category="b3" style={styles.text}>
          {isSaldo
            ? `Tienes un saldo de $${amount} en tu cuenta`
            : `Tienes disponible $${amount} en tu crédito Finavel`}
        </Text>
        <Text category="b2" style={styles.text}>
          {disabledInfo ?? (isSaldo ? about.balance : about.credit)}
        </Text>
        <Button
          size="large"
          style={styles.button}
          disabled={amount <= 0 || disabledInfo !== undefined}
          onPress={() => {
            onPress();
            handleClose();
          }}
        >
          Usar mi {name}
        </Button>
      </View>
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, alignItems: 'center', gap: 12 },
  icon: { padding: 8, borderRadius: 40, backgroundColor: Colors.BRAND_PINK_300 },
  text: { textAlign: 'center', color: Colors.GRAY_800 },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
