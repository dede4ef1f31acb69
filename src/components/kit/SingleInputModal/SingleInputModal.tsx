import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { SingleInputForm, type SingleInputFormProps } from './SingleInputForm';

interface SingleInputModalProps extends SingleInputFormProps {
  title: string;
  visible: boolean;
  handleClose: () => void;
}

/** A sheet that asks for one short text. */
export const SingleInputModal = ({
  visible,
  handleClose,
  title,
  ...form
}: SingleInputModalProps) => (
  <BottomSheetModal isVisible={visible} handleClose={handleClose} title={title} showCloseButton>
    <SingleInputForm {...form} />
  </BottomSheetModal>
);
