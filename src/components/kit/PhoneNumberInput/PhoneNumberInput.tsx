import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFill } from '@/components/kit/Form/useField';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { renderMexicanFlag } from './mexicanFlag';
import { toNationalNumber } from './nationalNumber';

interface PhoneNumberInputProps
  extends Pick<
    FormInputProps,
    | 'name'
    | 'label'
    | 'defaultValue'
    | 'updatedValue'
    | 'validationRules'
    | 'validateOnBlur'
    | 'disabled'
    | 'pointerEvents'
    | 'onChangeText'
    | 'accessoryRight'
    | 'testID'
    | 'refInput'
    | 'textInputProps'
  > {
  placeholder?: string;
  containerStyle?: FormInputProps['customContainerStyle'];
}

/** A Mexican mobile number. Whatever goes in, the form holds its ten national digits. */
export const PhoneNumberInput = ({
  label = 'Número de celular *',
  placeholder = '888 888 8888',
  defaultValue,
  updatedValue,
  containerStyle,
  textInputProps,
  ...props
}: PhoneNumberInputProps) => {
  useEmptyDefault(props.name, defaultValue);
  return (
    <FormInput
      {...props}
      label={label}
      // A number that is pushed in wins over the one to start with.
      defaultValue={updatedValue === undefined ? defaultValue : undefined}
      updatedValue={updatedValue}
      clean={toNationalNumber}
      keyboardType="number-pad"
      accessoryLeft={
        <View style={styles.country}>
          {renderMexicanFlag()}
          <Text category="b1">(52)</Text>
        </View>
      }
      customContainerStyle={containerStyle}
      textInputProps={{
        placeholder,
        autoComplete: 'tel-national',
        textContentType: 'telephoneNumber',
        ...textInputProps,
      }}
    />
  );
};

/** Somebody without a number takes the place of somebody with one: hers must not stay. */
const useEmptyDefault = (name: string, defaultValue?: string | null) => {
  const fill = useFill();
  const empty = useEffectEvent(() => fill(name, ''));
  const last = useRef(defaultValue);
  useEffect(() => {
    if (last.current && !defaultValue) empty();
    last.current = defaultValue;
  }, [defaultValue]);
};

const styles = StyleSheet.create({
  country: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
