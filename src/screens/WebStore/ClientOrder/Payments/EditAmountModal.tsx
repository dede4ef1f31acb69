import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Input } from '@/components/kit/Input/Input';
import { sheetBody } from '@/theme/sheetPadding';

interface EditAmountModalProps {
  isVisible: boolean;
  /** As it is typed. */
  amountValue: string;
  onChangeAmount: (text: string) => void;
  /** Called however the sheet is closed. */
  handleConfirmAmount: () => void;
}

/** The amount that a client really paid. */
export const EditAmountModal = ({
  isVisible,
  amountValue,
  onChangeAmount,
  handleConfirmAmount,
}: EditAmountModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleConfirmAmount}
    swipeDirection={null}
    showCloseButton
    title="Editar importe"
  >
    <View style={styles.content}>
      <Input
        label="importe"
        // Clients pay cents, too.
        keyboardType="decimal-pad"
        returnKeyType="done"
        autoFocus
        selectTextOnFocus
        value={amountValue}
        onChangeText={onChangeAmount}
        onSubmitEditing={handleConfirmAmount}
      />
      {/* Number pads have no key for it. */}
      <Button size="large" onPress={handleConfirmAmount}>
        Listo
      </Button>
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 16 },
});
