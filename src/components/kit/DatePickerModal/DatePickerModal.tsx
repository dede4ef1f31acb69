import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { isIos } from '@/config/constants';
import { DatePicker } from '@/platform/datePicker';
import { sheetBody } from '@/theme/sheetPadding';
import type { DatePickerModalProps } from './datePickerTypes';

/** Asks for a date with the phone's own wheels. */
export const DatePickerModal = ({
  isVisible,
  handleClose,
  title,
  value,
  ...range
}: DatePickerModalProps) => {
  const [today] = useState(() => new Date());
  const [isClosed, setClosed] = useState(false);
  // Closed by her, it opens again the next time that the owner asks for it.
  if (!isVisible && isClosed) setClosed(false);

  const picker = <DatePicker {...range} value={value ?? today} />;
  if (!isIos) return isVisible ? picker : null;
  return (
    <BottomSheetModal
      isVisible={isVisible && !isClosed}
      handleClose={() => {
        setClosed(true);
        handleClose();
      }}
      // The wheels turn under the same finger.
      swipeDirection={null}
      showCloseButton
      title={title}
    >
      <View style={styles.content}>{picker}</View>
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  content: sheetBody,
});
