import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { isMotionReduced } from '@/platform/calmMotion';
import { Colors } from '@/theme/colors';
import { Frozen } from './Frozen';
import { listenToSwipes } from './listenToSwipes';
import { MOTION, SHEET_WIDTH, type SheetProps } from './sheetTypes';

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
  const [isDrawn, setDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setDrawn(true);
  if (!isDrawn) return null;
  return (
    <Overlay {...props} isLeaving={!isVisible} onClose={onBack}>
      <Moving
        isLeaving={!isVisible}
        fullScreen={fullScreen}
        onSwipe={onSwipe}
        onBackdropPress={onBackdropPress}
        onGone={() => setDrawn(false)}
      >
        <Frozen isFrozen={!isVisible}>{children}</Frozen>
      </Moving>
    </Overlay>
  );
};

interface MovingProps
  extends Pick<SheetProps, 'fullScreen' | 'onSwipe' | 'onBackdropPress' | 'children'> {
  isLeaving: boolean;
  onGone: () => void;
}

const Moving = ({
  isLeaving,
  fullScreen,
  onSwipe,
  onBackdropPress,
  onGone,
  children,
}: MovingProps) => {
  const ground = useRef<HTMLDivElement>(null);
  const panel = useRef<HTMLDivElement>(null);
  const latest = useRef({ onSwipe, onGone });
  const canSwipe = Boolean(onSwipe);

  useEffect(() => {
    latest.current = { onSwipe, onGone };
  });

  useLayoutEffect(() => {
    if (!panel.current || !ground.current) return;
    // A finger may have moved it.
    const { transform } = getComputedStyle(panel.current);
    const options: KeyframeAnimationOptions = {
      duration: isMotionReduced() ? 0 : MOTION[isLeaving ? 'leaving' : 'arriving'],
      easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
      fill: isLeaving ? 'forwards' : 'none',
    };
    if (!isLeaving) {
      ground.current.animate([{ opacity: 0 }, { opacity: 1 }], options);
      panel.current.animate([{ transform: AWAY }, { transform: 'none' }], options);
      return;
    }
    const fading = ground.current.animate([{ opacity: 1 }, { opacity: 0 }], options);
    const leaving = panel.current.animate([{ transform }, { transform: AWAY }], options);
    leaving.onfinish = () => latest.current.onGone();
    // Opened again before it was gone.
    return () => {
      leaving.cancel();
      fading.cancel();
    };
  }, [isLeaving]);

  useEffect(() => {
    if (!panel.current || !canSwipe) return;
    return listenToSwipes(panel.current, () => latest.current.onSwipe?.());
  }, [canSwipe]);

  return (
    <>
      <div ref={ground} style={dimmed}>
        <View
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onBackdropPress}
        />
      </div>
      <div
        ref={panel}
        style={fullScreen ? { ...place, height: '100%' } : { ...place, maxWidth: SHEET_WIDTH }}
      >
        {children}
      </div>
    </>
  );
};

const AWAY = 'translateY(100%)';

const dimmed: CSSProperties = {
  position: 'absolute',
  inset: 0,
  background: Colors.BLACK_TRANSPARENT_50,
};

const place: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  maxHeight: '100%',
  margin: 'auto auto 0',
};
