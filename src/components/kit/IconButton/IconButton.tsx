import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface IconButtonProps extends PressableProps {
  /** What it does, for screen readers. */
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon with room for a finger around it. */
export const IconButton = ({ label, style, ...props }: IconButtonProps) => (
  <Pressable
    {...props}
    role="button"
    aria-label={label}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
  />
);

const styles = StyleSheet.create({
  button: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
