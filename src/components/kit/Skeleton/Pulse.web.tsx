import { View } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';
import type { PulseProps } from './pulseTypes';

/** The browser pulses by itself, even while the page is busy. */
export const Pulse = ({ isDeep = false, style, ...props }: PulseProps) => (
  <View {...props} style={[style, isDeep ? deep : shallow]} />
);

const fadeTo = (opacity: number) =>
  browserStyle({
    animationKeyframes: { '50%': { opacity } },
    animationDuration: '1600ms',
    animationIterationCount: 'infinite',
  });
const shallow = fadeTo(0.5);
const deep = fadeTo(0.3);
