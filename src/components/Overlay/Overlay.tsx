import { Modal } from 'react-native';
import { ToastHost } from '@/components/Toast/ToastHost';
import type { OverlayProps } from './overlayTypes';

/** A layer over the whole app, for as long as it is drawn. It has toasts of its own, or they would lie below. */
export const Overlay = ({
  onClose,
  fades = false,
  accessibilityLabel,
  testID,
  children,
}: OverlayProps) => {
  return (
    <Modal
      visible
      transparent
      animationType={fades ? 'fade' : 'none'}
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={accessibilityLabel}
      testID={testID}
      onRequestClose={onClose}
    >
      {children}
      <ToastHost />
    </Modal>
  );
};
