import { type ReactNode, type Ref, use, useEffect, useEffectEvent, useState } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { describedBy, Field } from '@/components/kit/Form/Field';
import { SubmitForm } from '@/components/kit/Form/submitForm';
import { type FieldOptions, useField } from '@/components/kit/Form/useField';
import { Input, type InputProps } from '@/components/kit/Input/Input';
import { mergeRefs } from '@/utils/mergeRefs';
import { PasswordVisibilityToggle } from './PasswordVisibilityToggle';

export interface FormInputProps
  extends FieldOptions<string>,
    Pick<TextInputProps, 'testID' | 'keyboardType' | 'multiline' | 'contextMenuHidden'> {
  label?: string;
  validateOnBlur?: boolean;
  validateOnChange?: boolean;
  /** Off where the screen shows the message itself. */
  showError?: boolean;
  /** The text starts hidden. */
  secureTextEntry?: boolean;
  /** Adds the eye that shows and hides the text. */
  secureInput?: boolean;
  accessoryLeft?: ReactNode;
  accessoryRight?: ReactNode;
  /** Stands to the right of the box. */
  beside?: ReactNode;
  /** Starts sentences with a capital: all but addresses, unless told. */
  autoCapitalize?: boolean;
  /** "none" leaves the field to whatever lies around it. */
  pointerEvents?: ViewStyle['pointerEvents'];
  /** What the field keeps of a text, wherever it comes from. */
  clean?: (text: string) => string;
  onChangeText?: (text: string) => void;
  refInput?: Ref<TextInput>;
  styleText?: StyleProp<TextStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
  /** Placeholder, autofill and the like; they win over everything else. */
  textInputProps?: Partial<InputProps>;
}

/** A text field of the enclosing form. */
export const FormInput = ({
  name,
  label = '',
  validationRules,
  validateOnBlur = false,
  validateOnChange = false,
  showError = true,
  defaultValue,
  updatedValue,
  secureTextEntry = false,
  secureInput = false,
  disabled = false,
  accessoryRight,
  beside,
  keyboardType,
  autoCapitalize = keyboardType !== 'email-address',
  pointerEvents,
  clean = keyboardType === 'email-address' ? dropBlanks : keepAll,
  onChangeText,
  refInput,
  styleText,
  customContainerStyle,
  textInputProps,
  ...input
}: FormInputProps) => {
  // Cleaned later, the value would look like her change.
  const options = { defaultValue: clean(defaultValue ?? ''), updatedValue, disabled };
  const field = useField({ name, validationRules, ...options }, !textInputProps?.readOnly);
  const { error, push, validate } = field;
  const submit = use(SubmitForm);
  const [isShown, setShown] = useState(!secureTextEntry);
  const [isEmptied, setEmptied] = useState(false);

  const held = typeof field.value === 'string' ? field.value : '';
  const text = clean(held);
  const keepClean = useEffectEvent(() => push(text));
  useEffect(() => {
    if (text !== held) keepClean();
  }, [text, held]);

  const change = (typed: string) => {
    const next = clean(typed);
    if (next === held) return;
    field.onChange(next);
    onChangeText?.(next);
    setEmptied(!typed && Boolean(validationRules?.required));
    if (error || (next && validateOnChange)) void validate();
  };

  const submitsOnReturn = Platform.OS === 'web' || textInputProps?.returnKeyType === 'go';

  return (
    <Field
      id={field.id}
      label={label}
      message={showError ? error?.message : undefined}
      pointerEvents={pointerEvents}
      style={customContainerStyle}
    >
      <View style={styles.row}>
        <View style={styles.box}>
          <Input
            {...input}
            {...describedBy(field.id)}
            keyboardType={keyboardType}
            ref={mergeRefs(field.ref, refInput)}
            label={label}
            value={text}
            status={error || (isEmptied && !text) ? 'danger' : 'primary'}
            secureTextEntry={!isShown}
            disabled={disabled}
            autoCapitalize={autoCapitalize ? 'sentences' : 'none'}
            // Only what she tells in sentences has words to correct, names have none.
            autoCorrect={input.multiline ?? false}
            accessoryRight={
              secureInput ? (
                <PasswordVisibilityToggle
                  showPassword={isShown}
                  onPress={() => setShown(!isShown)}
                />
              ) : (
                accessoryRight
              )
            }
            style={styleText}
            onChangeText={change}
            onBlur={() => {
              field.onBlur();
              if (validateOnBlur) void validate();
            }}
            onSubmitEditing={submitsOnReturn ? submit : undefined}
            {...textInputProps}
          />
        </View>
        {beside}
      </View>
    </Field>
  );
};

const keepAll = (text: string) => text;
export const dropBlanks = (text: string) => text.replace(/\s/g, '');
export const keepDigits = (text: string) => text.replace(/\D/g, '');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  box: { flex: 1 },
});
