import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { SingleInputForm, type SingleInputFormProps } from './SingleInputForm';

interface SingleInputModalProps extends Omit<SingleInputFormProps, 'children'> {
  visible: boolean;
  handleClose: () => void;
}

/** A sheet that asks for one short text. */
export const SingleInputModal = ({ visible, handleClose, ...content }: SingleInputModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    accessibilityLabel={content.title}
    showCloseButton
  >
    <SingleInputForm {...content} />
  </BottomSheetModal>
);
