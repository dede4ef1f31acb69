import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, type View } from 'react-native';
import { AppStatusBar } from '@/components/kit/AppStatusBar/AppStatusBar';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { isMotionReduced } from '@/platform/calmMotion';
import { beginPlace } from '@/platform/doubleTap';
import { openKeyboardIn } from '@/platform/keyboard';
import { SafeArea } from '@/platform/safeArea';
import { Colors } from '@/theme/colors';
import { Frozen } from './Frozen';
import { movesByItself } from './movesByItself';
import { isSwipe, MOTION, SHEET_WIDTH, type SheetProps } from './sheetTypes';

/** What carries the panel: the layer over the app, the dimmed ground, and the way in and out. */
export const Sheet = ({
  isVisible,
  fullScreen,
  onBack,
  onSwipe,
  onBackdropPress,
  children,
  ...props
}: SheetProps) => {
  const [isDrawn, setDrawn] = useState(false);
  if (!isVisible && !isDrawn) return null;
  return (
    <Overlay {...props} isLeaving={!isVisible} onClose={onBack}>
      <Moving
        isLeaving={!isVisible}
        fullScreen={fullScreen}
        onSwipe={onSwipe}
        onBackdropPress={onBackdropPress}
        onDrawn={setDrawn}
      >
        {children}
      </Moving>
    </Overlay>
  );
};

interface MovingProps
  extends Pick<SheetProps, 'fullScreen' | 'onSwipe' | 'onBackdropPress' | 'children'> {
  isLeaving: boolean;
  /** Whether there is anything to be seen of it. */
  onDrawn: (isDrawn: boolean) => void;
}

const Moving = ({
  isLeaving,
  fullScreen,
  onSwipe,
  onBackdropPress,
  onDrawn,
  children,
}: MovingProps) => {
  const panel = useRef<View>(null);
  const [height, setHeight] = useState(0);
  // How far it is from its place, as a share of its height.
  const [away] = useState(() => new Animated.Value(1));
  const latest = useRef({ isLeaving, onSwipe, height });
  useEffect(() => {
    latest.current = { isLeaving, onSwipe, height };
  });

  useEffect(() => {
    onDrawn(true);
    return () => onDrawn(false);
  }, [onDrawn]);

  const isMeasured = height > 0;
  useEffect(() => {
    if (isMeasured) {
      move(away, isLeaving ? 1 : 0, () => {
        if (isLeaving && latest.current.isLeaving) onDrawn(false);
      });
    } else if (isLeaving) {
      onDrawn(false);
    }
  }, [away, isLeaving, isMeasured, onDrawn]);

  // What it has been closed with may still be under her finger.
  useEffect(() => {
    if (isLeaving) beginPlace();
  }, [isLeaving]);

  useEffect(() => {
    if (!isMeasured || isLeaving) return;
    const timer = setTimeout(() => openKeyboardIn(panel.current), MOTION.arriving);
    return () => clearTimeout(timer);
  }, [isLeaving, isMeasured]);

  // A finger may still hold it when it goes, and must not stop it.
  const pull = (share: number) => latest.current.isLeaving || away.setValue(share);
  const letGo = () => latest.current.isLeaving || move(away, 0);
  const [swipes] = useState(() => {
    let canPull = false;
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ target }) => {
        canPull = Boolean(latest.current.onSwipe) && !movesByItself(target, panel.current);
        return false;
      },
      // What nobody takes now goes to the window for good.
      onStartShouldSetPanResponder: () => canPull,
      // A button lets go of a finger that pulls.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => canPull && dy > 16 && dy > 2 * Math.abs(dx),
      onPanResponderMove: (_, { dy }) => pull(Math.max(0, dy) / latest.current.height),
      onPanResponderRelease: (_, { dy, vy }) => {
        letGo();
        if (isSwipe(dy, vy, latest.current.height)) latest.current.onSwipe?.();
      },
      onPanResponderTerminate: letGo,
    });
  });

  return (
    <>
      {fullScreen && <AppStatusBar />}
      <SafeArea
        edges={fullScreen ? [] : ['top']}
        // A second tap would do again what the first has done.
        pointerEvents={isLeaving ? 'none' : 'auto'}
        style={styles.layer}
      >
        <Animated.View
          onStartShouldSetResponder={() => true}
          onResponderRelease={onBackdropPress}
          style={[
            styles.ground,
            { opacity: away.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) },
          ]}
        />
        <Animated.View
          ref={panel}
          {...swipes.panHandlers}
          style={[
            styles.place,
            fullScreen && styles.full,
            {
              opacity: isMeasured ? 1 : 0,
              transform: [{ translateY: Animated.multiply(away, height) }],
            },
          ]}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          <Frozen isFrozen={isLeaving}>{children}</Frozen>
        </Animated.View>
      </SafeArea>
    </>
  );
};

const move = (away: Animated.Value, toValue: number, onEnd?: () => void) =>
  Animated.timing(away, {
    toValue,
    duration: isMotionReduced() ? 0 : MOTION[toValue ? 'leaving' : 'arriving'],
    easing: Easing.out(Easing.cubic),
    useNativeDriver: true,
  }).start(onEnd);

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK_TRANSPARENT_50 },
  place: { alignSelf: 'center', width: '100%', maxWidth: SHEET_WIDTH, maxHeight: '100%' },
  full: { maxWidth: '100%', height: '100%' },
});
