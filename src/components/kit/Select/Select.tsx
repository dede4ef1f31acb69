import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { Text } from '@/components/kit/Text/Text';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';
import { controlSizes } from '@/theme/controlSizes';

export interface SelectProps extends Omit<PressableProps, 'children' | 'style'> {
  ref?: Ref<View>;
  /** The chosen option's text. */
  value?: string;
  placeholder?: string;
  /** "ghost" is for coloured grounds: white on nothing. */
  appearance?: 'default' | 'ghost';
  status?: 'basic' | 'danger';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The field that shows a choice. What a press opens is its owner's business. */
export const Select = ({
  value,
  placeholder,
  appearance = 'default',
  status = 'basic',
  disabled = false,
  style,
  ...props
}: SelectProps) => {
  const color = appearance === 'ghost' ? Colors.WHITE : appTheme.text;
  return (
    <Pressable
      role="button"
      accessibilityHint="Presiona 2 veces para mostrar las opciones"
      {...props}
      disabled={disabled}
      style={({ pressed }) => [
        styles.box,
        styles[appearance],
        pressed && appearance === 'default' && styles.pressed,
        status === 'danger' && styles.danger,
        disabled && styles.disabled,
        style,
      ]}
    >
      <Text
        category="b5"
        numberOfLines={1}
        style={[styles.text, { color }, !value && appearance === 'default' && styles.placeholder]}
      >
        {value || placeholder}
      </Text>
      <ArrowDown width={14} height={9} color={disabled ? appTheme.textDisabled : color} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: controlSizes.large,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
  },
  default: { borderColor: appTheme.border, backgroundColor: Colors.WHITE },
  ghost: { borderColor: Colors.WHITE },
  pressed: { borderColor: appTheme.borderFocus },
  danger: { borderColor: appTheme.borderDanger },
  disabled: {
    borderColor: Colors.INPUT_BORDER_DISABLED,
    backgroundColor: Colors.INPUT_BACKGROUND_DISABLED,
  },
  text: { flex: 1, marginRight: 8 },
  placeholder: { color: appTheme.placeholder },
});
