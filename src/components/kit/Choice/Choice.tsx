import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { choiceBox, chosenBox } from '@/theme/surfaces';

export interface ChoiceProps extends Omit<PressableProps, 'children' | 'style' | 'role'> {
  checked: boolean;
  /** The label: a text, or any content. Without it, give an `accessibilityLabel`. */
  children?: ReactNode;
  disabled?: boolean;
  /** In a box of its own, which shows the choice as well. */
  framed?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** What can be ticked: a mark, with its label beside it, in one pressable row. */
export const Choice = ({
  role,
  mark,
  checked,
  children,
  disabled = false,
  framed = false,
  style,
  ...props
}: ChoiceProps & { role: 'checkbox' | 'radio' | 'switch'; mark: ReactNode }) => (
  <Pressable
    role={role}
    aria-checked={checked}
    {...props}
    disabled={disabled}
    style={[
      styles.row,
      children == null && styles.alone,
      framed && choiceBox,
      framed && checked && chosenBox,
      disabled && styles.disabled,
      style,
    ]}
  >
    {mark}
    {typeof children === 'string' ? (
      <Text category="b3" style={styles.label}>
        {children}
      </Text>
    ) : (
      children
    )}
  </Pressable>
);

const MARK = 24;
const REACH = (TOUCH_TARGET - MARK) / 2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_TARGET },
  // A mark alone takes the room of the mark, but can be touched around it.
  alone: { padding: REACH, margin: -REACH },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1, marginLeft: 10 },
});
