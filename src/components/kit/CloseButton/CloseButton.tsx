import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Close } from '@/assets/icons/Close';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';

interface CloseButtonProps {
  onPress?: () => void;
  iconSize?: number;
  color?: string;
  /** How far around the icon it can be touched. */
  hitSlop?: number;
  /** What it closes or ends, for screen readers. */
  label?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export const CloseButton = ({
  onPress,
  iconSize = 16,
  color = Colors.GRAY_700,
  hitSlop = 20,
  label = 'Cerrar',
  testID = 'closeButtonID',
  style,
}: CloseButtonProps) => (
  <Touchable
    role="button"
    aria-label={label}
    testID={testID}
    hitSlop={hitSlop}
    style={[styles.button, style]}
    onPress={onPress}
  >
    <TouchMargin size={hitSlop} />
    <Close width={iconSize} height={iconSize} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { zIndex: 10 },
});
