import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import {
  DOUBLE_TAP_SCALE,
  keepInFrame,
  type Point,
  WHOLE,
  type ZoomPlace,
  zoomTo,
} from './zoomPlace';
import type { ZoomableViewProps } from './zoomTypes';

const isAndroid = Platform.OS === 'android';

/** Two fingers or a double tap enlarge what is in it, one finger moves it then. */
export const ZoomableView = ({ width, height, onZoom, ref, children }: ZoomableViewProps) => {
  const [isZoomed, setZoomed] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const isLarge = useSharedValue(false);
  /** Where it was when the fingers came down, and what lay between them. */
  const start = useSharedValue<ZoomPlace & { focus?: Point }>(WHOLE);

  const tell = (next: boolean) => {
    setZoomed(next);
    onZoom?.(next);
  };
  const leave = useEffectEvent(() => {
    if (isZoomed) onZoom?.(false);
  });
  useEffect(() => () => leave(), []);

  const show = (place: ZoomPlace, isAnimated: boolean) => {
    'worklet';
    const next = keepInFrame(place, width, height);
    scale.set(isAnimated ? withTiming(next.scale) : next.scale);
    x.set(isAnimated ? withTiming(next.x) : next.x);
    y.set(isAnimated ? withTiming(next.y) : next.y);
    if (next.scale > 1 === isLarge.get()) return;
    isLarge.set(next.scale > 1);
    scheduleOnRN(tell, next.scale > 1);
  };

  const begin = (focus?: Point) => {
    'worklet';
    start.set({ scale: scale.get(), x: x.get(), y: y.get(), focus });
  };

  const pinch = Gesture.Pinch()
    .withTestId('pinch')
    .onTouchesDown(({ numberOfTouches }, gesture) => {
      // Before the fingers have moved apart, an Android list would have taken them.
      if (isAndroid && numberOfTouches > 1) gesture.activate();
    })
    .onStart(() => begin())
    .onUpdate((event) => {
      // A finger that leaves first would make the picture jump.
      if (event.numberOfPointers < 2) return;
      const focus = { x: event.focalX - width / 2, y: event.focalY - height / 2 };
      // At the start only the first finger may be known.
      if (!start.get().focus) begin(focus);
      const from = start.get();
      show(zoomTo(from, from.scale * event.scale, from.focus ?? focus, focus), false);
    });

  // A single finger scrolls the list around it, until there is something to move in here.
  const pan = Gesture.Pan()
    .withTestId('pan')
    .enabled(isZoomed)
    .maxPointers(1)
    .onStart(() => begin())
    .onUpdate(({ translationX, translationY }) => {
      const from = start.get();
      show({ ...from, x: from.x + translationX, y: from.y + translationY }, false);
    });

  const doubleTap = Gesture.Tap()
    .withTestId('doubleTap')
    .numberOfTaps(2)
    .onEnd((event) => {
      const place = { scale: scale.get(), x: x.get(), y: y.get() };
      const point = { x: event.x - width / 2, y: event.y - height / 2 };
      show(place.scale > 1 ? WHOLE : zoomTo(place, DOUBLE_TAP_SCALE, point), true);
    });

  useImperativeHandle(ref, () => ({ reset: () => show(WHOLE, true) }));

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan))}>
      <View collapsable={false} style={[styles.frame, { width, height }]}>
        <Animated.View style={[StyleSheet.absoluteFill, moved]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
