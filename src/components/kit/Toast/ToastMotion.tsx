import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { LEAVING_MS, type ToastMotionProps } from './toastMotionTypes';

/** Every start of the app draws the place for toasts, so nothing heavy moves them. */
export const ToastMotion = ({ isLeaving, style, ...props }: ToastMotionProps) => {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(presence, {
      toValue: isLeaving ? 0 : 1,
      duration: isLeaving ? LEAVING_MS : 200,
      useNativeDriver: true,
    }).start();
  }, [presence, isLeaving]);
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });
  return (
    <Animated.View {...props} style={[style, { opacity: presence, transform: [{ translateY }] }]} />
  );
};
