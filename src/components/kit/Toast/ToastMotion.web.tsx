import { StyleSheet, View, type ViewProps } from 'react-native';
import { browserStyle } from '@/theme/browserStyle';

export const ToastMotion = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[style, styles.entering]} />
);

const styles = StyleSheet.create({
  entering: browserStyle({
    animationDuration: '200ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: { from: { opacity: 0, transform: 'translateY(-16px)' } },
  }),
});
