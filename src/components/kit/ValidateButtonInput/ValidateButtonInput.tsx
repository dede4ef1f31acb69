import { useFormContext } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';

interface ValidateButtonInputProps
  extends Pick<
    FormInputProps,
    'name' | 'label' | 'validationRules' | 'keyboardType' | 'defaultValue' | 'onChangeText'
  > {
  /** Gets the text, once it is valid. */
  onPress: (text: string) => void;
  maxLength?: number;
  isLoading?: boolean;
  inputTestID?: string;
  buttonTestID?: string;
}

/** A text that has to be looked up before the form can go on. */
export const ValidateButtonInput = ({
  onPress,
  maxLength,
  isLoading = false,
  inputTestID,
  buttonTestID,
  ...field
}: ValidateButtonInputProps) => {
  const { name } = field;
  const { getValues, trigger } = useFormContext();
  const validate = async () => {
    if (!isLoading && (await trigger(name))) onPress(String(getValues(name)));
  };

  return (
    <FormInput
      {...field}
      testID={inputTestID}
      textInputProps={{ maxLength, autoComplete: 'postal-code', onSubmitEditing: validate }}
      beside={
        <Button
          appearance="filled-inv-2"
          size="large"
          style={styles.button}
          testID={buttonTestID}
          isLoading={isLoading}
          onPress={validate}
        >
          Validar
        </Button>
      }
    />
  );
};

const styles = StyleSheet.create({ button: { minWidth: '30%' } });
