import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { describedBy, Field, labelId } from '@/components/kit/Form/Field';
import { type FieldOptions, useField } from '@/components/kit/Form/useField';
import { Text } from '@/components/kit/Text/Text';

interface FormCheckboxProps extends FieldOptions<boolean> {
  /** The label: a text, or any content, links included. */
  children?: ReactNode;
  setCheckboxValue?: (isTicked: boolean) => void;
  testID?: string;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** A checkbox of the enclosing form. */
export const FormCheckbox = ({
  children,
  setCheckboxValue,
  disabled = false,
  testID,
  customContainerStyle,
  defaultValue = false,
  ...options
}: FormCheckboxProps) => {
  const { id, value, error, ref, onChange } = useField({ defaultValue, disabled, ...options });
  const isTicked = value === true;

  const change = (next: boolean) => {
    onChange(next);
    setCheckboxValue?.(next);
  };

  return (
    <Field id={id} message={error?.message} style={customContainerStyle}>
      <View style={styles.row}>
        <View style={styles.checkbox}>
          <Checkbox
            {...describedBy(id)}
            ref={ref}
            accessibilityLabel="Casilla de verificación"
            testID={testID}
            checked={isTicked}
            disabled={disabled}
            onChange={change}
          />
        </View>
        <Pressable
          id={labelId(id)}
          tabIndex={-1}
          accessible={false}
          disabled={disabled}
          style={styles.label}
          onPress={() => change(!isTicked)}
        >
          {typeof children === 'string' ? <Text category="b2">{children}</Text> : children}
        </Pressable>
      </View>
    </Field>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: 16 },
  checkbox: { marginTop: 3, marginRight: 14 },
  label: { flex: 1, minHeight: 30, justifyContent: 'center' },
});
