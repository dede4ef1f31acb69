import { View, type ViewProps } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';

/** The browser pulses by itself, even while the page is busy. */
export const Pulse = ({ style, ...props }: ViewProps) => <View {...props} style={[style, pulse]} />;

const pulse = browserStyle({
  animationKeyframes: { '50%': { opacity: 0.5 } },
  animationDuration: '1600ms',
  animationIterationCount: 'infinite',
});
