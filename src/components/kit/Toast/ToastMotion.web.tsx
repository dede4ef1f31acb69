import { View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { LEAVING_MS, type ToastMotionProps } from './toastMotionTypes';

export const ToastMotion = ({ isLeaving, style, ...props }: ToastMotionProps) => (
  <View {...props} style={[style, entering, isLeaving && leaving]} />
);

const away = { opacity: 0, transform: 'translateY(-16px)' };

const entering = browserStyle({
  animationDuration: '200ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: { from: away },
});

const leaving = browserStyle({
  opacity: 0,
  transitionProperty: 'opacity',
  transitionDuration: `${LEAVING_MS}ms`,
});
