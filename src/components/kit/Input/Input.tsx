import { type ReactNode, type Ref, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { isIos } from '@/config/constants';
import { appTheme } from '@/theme/appTheme';
import { browserStyle } from '@/theme/browserStyle';
import { Colors } from '@/theme/colors';
import { type ControlSize, controlSizes } from '@/theme/controlSizes';
import { textCategories } from '@/theme/textCategories';
import { mergeRefs } from '@/utils/mergeRefs';

export interface InputProps extends Omit<TextInputProps, 'editable' | 'accessibilityLabel'> {
  /** What the field asks for, "Correo electrónico" for instance. Spoken, not drawn. */
  label: string;
  size?: ControlSize;
  status?: 'primary' | 'danger';
  disabled?: boolean;
  accessoryLeft?: ReactNode;
  accessoryRight?: ReactNode;
  /** The box around the text; `style` is the text's own. */
  boxStyle?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

export const Input = ({
  label,
  size = 'large',
  status = 'primary',
  disabled = false,
  accessoryLeft,
  accessoryRight,
  boxStyle,
  ref,
  maxLength,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...props
}: InputProps) => {
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInput>(null);
  return (
    <View
      style={[
        styles.box,
        styles[size],
        props.multiline && styles.multiline,
        isFocused && styles.focused,
        status === 'danger' && styles.danger,
        disabled && styles.disabled,
        boxStyle,
      ]}
    >
      {accessoryLeft && <View style={styles.accessory}>{accessoryLeft}</View>}
      <TextInput
        ref={mergeRefs(field, ref)}
        // What is typed is read out after it.
        accessibilityLabel={`Ingresar ${label}`.trim()}
        accessibilityHint="Presiona 2 veces para escribir"
        aria-disabled={disabled}
        aria-invalid={status === 'danger'}
        allowFontScaling={false}
        // An iPhone's page may take a finger back that scrolls it.
        rejectResponderTermination={false}
        placeholderTextColor={appTheme.placeholder}
        selectionColor={appTheme.primary.default}
        // The key above an iPhone's number pad. Every field names it: iPhones use fields again, and one
        // that loses the name keeps the bar, with an empty key.
        inputAccessoryViewButtonLabel={props.returnKeyType === 'search' ? 'Buscar' : 'Listo'}
        // A text of several lines grows. An iPhone keeps the line in use above the keyboard only where the
        // field itself doesn't scroll: then the page does.
        scrollEnabled={props.multiline ? false : undefined}
        {...props}
        editable={!disabled}
        onChangeText={(text) => onChangeText?.(cut(text, props.value, maxLength))}
        onFocus={(event) => {
          setFocused(true);
          // An iPhone selects it only where a script has moved the focus.
          if (isIos && props.selectTextOnFocus)
            field.current?.setSelection(0, props.value?.length ?? 0);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.text, inBrowser, textCategories[size === 'large' ? 'u1' : 'u2'], style]}
      />
      {accessoryRight && <View style={styles.accessory}>{accessoryRight}</View>}
    </View>
  );
};

/** The blanks around a pasted text take no room from it; what is typed into a full field is left out. */
const cut = (text: string, held = '', longest = Number.POSITIVE_INFINITY): string => {
  if (text.length <= longest) return text;
  const isFull = held.length === longest && text.length === longest + 1;
  return isFull ? held : text.trim().slice(0, longest);
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: appTheme.border,
    backgroundColor: Colors.WHITE,
  },
  medium: { minHeight: controlSizes.medium, paddingHorizontal: 8 },
  large: { minHeight: controlSizes.large, paddingHorizontal: 8, borderRadius: 4 },
  // Lines that don't fit scroll away inside the border.
  multiline: { paddingVertical: 16 },
  focused: { borderColor: appTheme.borderFocus },
  danger: { borderColor: appTheme.borderDanger },
  disabled: {
    borderColor: Colors.INPUT_BORDER_DISABLED,
    backgroundColor: Colors.INPUT_BACKGROUND_DISABLED,
  },
  accessory: { marginHorizontal: 8 },
  text: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: 8,
    paddingVertical: 0,
    color: appTheme.text,
    // The box shows the focus.
    outlineWidth: 0,
  },
});

// When a form sends the focus to a field, its label and its message come into sight as well.
const inBrowser = browserStyle({ textOverflow: 'ellipsis', scrollMargin: 64 });
