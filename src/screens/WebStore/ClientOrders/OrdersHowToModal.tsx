/*
 * Puts the how-to content in a full-screen bottom sheet; the parent owns isVisible and
 * handleClose, which are spread before the fixed settings, so those would win over a prop of the
 * same name.
 */
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Colors } from '@/theme/colors';
import { OrdersHowToContent } from './OrdersHowToContent';

interface OrdersHowToModalProps {
  isVisible: boolean;
  handleClose: () => void;
}

export const OrdersHowToModal = (props: OrdersHowToModalProps) => (
  <BottomSheetModal
    {...props}
    fullScreen
    showCloseButton
    closeButtonColor={Colors.BLACK}
    closeButtonTestID="app-tutorial-modal-close-button"
    testID="app-tutorial-modal"
    accessibilityLabel="¿Cómo usar la funcionalidad de órdenes de clientes?"
  >
    <OrdersHowToContent />
  </BottomSheetModal>
);
