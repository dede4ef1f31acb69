import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { sheetPadding } from '@/theme/sheetPadding';

interface ContactModalProps {
  isVisible: boolean;
  /** Closes the sheet. */
  toggleVisible: () => void;
  /** Takes the proven value; without it, the value is saved to the customer's account. */
  onChangeValue?: (value: string) => void;
}

export interface ContactStepsProps extends Pick<ContactModalProps, 'onChangeValue'> {
  onDone: () => void;
}

/** A sheet in which she proves a new number or address, from the first step at each opening. */
export const contactModal =
  (label: string, Steps: ComponentType<ContactStepsProps>) =>
  ({ isVisible, toggleVisible, onChangeValue }: ContactModalProps) => (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={toggleVisible}
      showCloseButton
      accessibilityLabel={label}
    >
      <CustomScrollView contentContainerStyle={styles.content}>
        <Steps onDone={toggleVisible} onChangeValue={onChangeValue} />
      </CustomScrollView>
    </BottomSheetModal>
  );

const styles = StyleSheet.create({
  content: sheetPadding,
});
