import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Input } from '@/components/kit/Input/Input';
import { isIos } from '@/config/constants';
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
}: EditAmountModalProps) => {
  const field = useRef<TextInput>(null);
  return (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={handleConfirmAmount}
      swipeDirection={null}
      showCloseButton
      title="Editar importe"
    >
      <View style={styles.content}>
        <Input
          ref={field}
          label="importe"
          // Clients pay cents, too.
          keyboardType="decimal-pad"
          returnKeyType="done"
          autoFocus
          selectTextOnFocus
          // An iPhone selects nothing in a field that takes the focus by itself.
          onFocus={() => isIos && field.current?.setSelection(0, amountValue.length)}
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
};

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 16 },
});
