import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface IconButtonProps extends PressableProps {
  /** What it does, for screen readers. */
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon with room for a finger around it. */
export const IconButton = ({ label, style, ...props }: IconButtonProps) => (
  <Touchable {...props} role="button" aria-label={label} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
