import { Modal, StyleSheet, View } from 'react-native';
import { Page } from '@/components/kit/CustomScrollView/showField';
import { KeyboardRoom } from '@/components/kit/KeyboardRoom/KeyboardRoom';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { passBackKeyOn } from '@/platform/backKey';
import { useLayer } from '@/platform/layers';
import { SafeWindow } from '@/platform/safeArea';
import { arrive, useWindowTurn, WindowAround } from '@/platform/windowTurns';
import { useIsInSight } from '@/utils/useIsInSight';
import type { OverlayProps } from './overlayTypes';

/**
 * A layer over the whole app, for as long as it is drawn and no other page lies over its own. What it
 * holds stands above the keyboard. It has toasts of its own, or they would lie below.
 */
export const Overlay = ({
  onClose,
  fades = false,
  isLeaving = false,
  accessibilityLabel,
  testID,
  children,
}: OverlayProps) => {
  const isWanted = useIsInSight() || isLeaving;
  useLayer(isWanted);
  const window = useWindowTurn({ isWanted, isLeaving, fades });
  if (!window) return null;
  return (
    <Modal
      visible
      transparent
      animationType={fades ? 'fade' : 'none'}
      statusBarTranslucent
      navigationBarTranslucent
      // Without them, an iPhone turns upright as soon as something opens.
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      aria-label={accessibilityLabel}
      testID={testID}
      onShow={() => arrive(window)}
      onRequestClose={isLeaving ? passBackKeyOn : onClose}
    >
      <WindowAround value={window}>
        <SafeWindow>
          {/* A field in here doesn't move the page below. */}
          <Page value={undefined}>
            <KeyboardRoom>
              {/* VoiceOver's gesture for going back, which iPhones have instead of a key. */}
              <View
                // Else iPhones leave it out, and nobody takes the gesture.
                collapsable={false}
                style={styles.all}
                onAccessibilityEscape={isLeaving ? undefined : onClose}
              >
                {children}
              </View>
            </KeyboardRoom>
          </Page>
          <ToastHost />
        </SafeWindow>
      </WindowAround>
    </Modal>
  );
};

const styles = StyleSheet.create({ all: { flex: 1 } });
