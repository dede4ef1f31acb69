import { type ReactNode, use, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { SafeArea } from '@/platform/safeArea';
import { Colors } from '@/theme/colors';
import { askToLeave, useHeldSheet } from '@/utils/useHeldPage';
import { ClosedPlace } from './closedPlace';
import { HoldSheet } from './holdSheet';
import { Sheet } from './Sheet';

export interface BottomSheetModalProps {
  isVisible: boolean;
  /** Called by the close button, the back button, a swipe and the timer. */
  handleClose: () => void;
  onSwipeComplete?: () => void;
  /** null: the sheet can't be swiped away. */
  swipeDirection?: 'down'[] | null;
  /** A press beside the sheet does nothing without it. */
  onBackdropPress?: () => void;
  showCloseButton?: boolean;
  closeButtonStyle?: StyleProp<ViewStyle>;
  closeButtonColor?: string;
  closeButtonTestID?: string;
  /** Closes by itself after five seconds. */
  autoClose?: boolean;
  fullScreen?: boolean;
  /** Only together with `fullScreen`. */
  scrollable?: boolean;
  /** What the sheet is about. It stays in sight while the content scrolls. */
  title?: string;
  /** For screen readers, where the content has a heading of its own. */
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
}

const AUTO_CLOSE_MS = 5000;

/** The sheet that rises from the bottom edge. Its content is made anew each time it opens. */
export const BottomSheetModal = ({
  isVisible,
  handleClose,
  onSwipeComplete = handleClose,
  swipeDirection,
  onBackdropPress,
  showCloseButton = false,
  closeButtonStyle,
  closeButtonColor,
  closeButtonTestID,
  autoClose = false,
  fullScreen = false,
  scrollable = false,
  title,
  accessibilityLabel = title,
  testID,
  children,
}: BottomSheetModalProps) => {
  const canSwipe = swipeDirection === undefined || Boolean(swipeDirection?.length);
  const closeByItself = useEffectEvent(() => handleClose());
  useEffect(() => {
    if (!autoClose || !isVisible) return;
    const timer = setTimeout(closeByItself, AUTO_CLOSE_MS);
    return () => clearTimeout(timer);
  }, [autoClose, isVisible]);

  // Each happens by mistake, and what she has filled in would be gone.
  const [isHeld, setHeld] = useState(false);
  useHeldSheet(isHeld);
  const ask = (close: () => void) => (isHeld ? () => askToLeave(close) : close);

  const isPlaceClosed = use(ClosedPlace);
  useEffect(() => {
    if (isPlaceClosed && isVisible) closeByItself();
  }, [isPlaceClosed, isVisible]);
  if (isPlaceClosed) return null;

  return (
    <Sheet
      isVisible={isVisible}
      fullScreen={fullScreen}
      onBack={ask(handleClose)}
      onSwipe={canSwipe ? ask(onSwipeComplete) : undefined}
      onBackdropPress={onBackdropPress}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      <SafeArea
        edges={fullScreen ? ['top', 'right', 'bottom', 'left'] : ['bottom']}
        style={[styles.panel, fullScreen && styles.full]}
      >
        {/* What is placed by its edges would take no notice of the safe area's. */}
        <View style={fullScreen ? styles.full : styles.content}>
          {title && (
            <Text category="t2" role="heading" style={styles.title}>
              {title}
            </Text>
          )}
          <HoldSheet value={setHeld}>
            {fullScreen && scrollable ? <CustomScrollView>{children}</CustomScrollView> : children}
          </HoldSheet>
          {canSwipe && !fullScreen && <View style={styles.handle} />}
          {showCloseButton && (
            <CloseButton
              iconSize={14}
              color={closeButtonColor}
              hitSlop={15}
              testID={closeButtonTestID}
              style={[styles.close, closeButtonStyle]}
              onPress={ask(handleClose)}
            />
          )}
        </View>
      </SafeArea>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: Colors.WHITE,
  },
  full: { flex: 1 },
  content: { flexShrink: 1 },
  handle: {
    position: 'absolute',
    top: 6,
    alignSelf: 'center',
    width: 36,
    height: 4,
    borderRadius: 2,
    backgroundColor: Colors.GRAY_400,
  },
  // Beside the button that closes the sheet.
  title: { marginTop: 24, marginBottom: 12, marginLeft: 16, marginRight: 56 },
  // Beside the middle of a heading.
  close: { position: 'absolute', top: 30, right: 16 },
});
