import type { ViewProps } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';

export const ToastMotion = (props: ViewProps) => (
  <Animated.View {...props} entering={FadeInUp.duration(200)} exiting={FadeOutUp.duration(150)} />
);
