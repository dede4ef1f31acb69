import { View, type ViewProps } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';

/** Shows its content softly as it appears. */
export const FadeIn = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[style, fading]} />
);

const fading = browserStyle({
  animationKeyframes: { from: { opacity: 0 } },
  animationDuration: '300ms',
});
