import { View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import { DELAYS, type TurningProps, type UnfoldingProps } from './unfoldingTypes';

const EASING = 'cubic-bezier(0.2, 0.8, 0.2, 1)';

/** Makes room for itself, and gives it back. */
export const Unfolding = ({ isOpen, height, style, children }: UnfoldingProps) => (
  <View style={[style, { height }, isOpen ? unfolding : folded]}>{children}</View>
);

export const Turning = ({ isOpen, children }: TurningProps) => (
  <View style={isOpen && turning}>{children}</View>
);

const unfolding = browserStyle({
  animationDuration: '350ms',
  animationTimingFunction: EASING,
  animationKeyframes: { from: { height: 0 } },
});

const folded = browserStyle({
  height: 0,
  // Out of reach of keyboard and screen reader, once it is gone.
  visibility: 'hidden',
  transitionProperty: 'height, visibility',
  transitionDuration: '250ms',
  transitionDelay: `${DELAYS.closing}ms`,
  transitionTimingFunction: EASING,
});

const turning = browserStyle({
  animationDuration: '350ms',
  animationDelay: `${DELAYS.turning}ms`,
  animationFillMode: 'backwards',
  animationTimingFunction: EASING,
  animationKeyframes: { from: { transform: [{ scale: 0 }, { rotate: '45deg' }] } },
});
