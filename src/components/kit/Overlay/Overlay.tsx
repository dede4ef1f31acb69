import { Modal } from 'react-native';
import { Page } from '@/components/kit/CustomScrollView/showField';
import { KeyboardRoom } from '@/components/kit/KeyboardRoom/KeyboardRoom';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { passBackKeyOn } from '@/platform/backKey';
import { useLayer } from '@/platform/layers';
import { SafeWindow } from '@/platform/safeArea';
import { useWindowTurn } from '@/platform/windowTurns';
import type { OverlayProps } from './overlayTypes';

/**
 * A layer over the whole app, for as long as it is drawn. What it holds stands above the keyboard.
 * It has toasts of its own, or they would lie below.
 */
export const Overlay = ({
  onClose,
  fades = false,
  isLeaving = false,
  accessibilityLabel,
  testID,
  children,
}: OverlayProps) => {
  useLayer();
  const turn = useWindowTurn(fades, isLeaving);
  if (turn === 0) return null;
  return (
    <Modal
      key={turn}
      visible
      transparent
      animationType={fades ? 'fade' : 'none'}
      statusBarTranslucent
      navigationBarTranslucent
      // Without them, an iPhone turns upright as soon as something opens.
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      aria-label={accessibilityLabel}
      testID={testID}
      onRequestClose={isLeaving ? passBackKeyOn : onClose}
    >
      <SafeWindow>
        {/* A field in here doesn't move the page below. */}
        <Page value={undefined}>
          <KeyboardRoom>{children}</KeyboardRoom>
        </Page>
        <ToastHost />
      </SafeWindow>
    </Modal>
  );
};
