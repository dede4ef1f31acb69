import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { sirvSpinUrl } from '@/config/buildSettings';
import { Colors } from '@/theme/colors';

interface SpinProductModalProps {
  /** Where the view lies on the service that turns products. */
  spinItem: string;
  isVisible: boolean;
  handleClose: () => void;
}

/** The product from all sides. */
export const SpinProductModal = ({ spinItem, isVisible, handleClose }: SpinProductModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    fullScreen
    showCloseButton
    closeButtonColor={Colors.BLACK}
    accessibilityLabel="Vista de 360 grados"
  >
    <EmbeddedPage
      url={`${sirvSpinUrl}${encodeURI(spinItem)}?fullscreen=false`}
      title="Vista de 360 grados del producto"
      isPrivate
    />
  </BottomSheetModal>
);
