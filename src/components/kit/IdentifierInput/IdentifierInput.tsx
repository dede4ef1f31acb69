import { useFormContext } from 'react-hook-form';
import { dropBlanks, FormInput } from '@/components/kit/FormInput/FormInput';
import type { InputProps } from '@/components/kit/Input/Input';
import { emailOrIdVal, maxEmailOrIdVal } from '@/utils/validationRules';

interface IdentifierInputProps {
  name: string;
  testID: string;
  textInputProps?: Partial<InputProps>;
}

/** Takes what names an account: a member's number or an e-mail address. */
export const IdentifierInput = ({ name, testID, textInputProps }: IdentifierInputProps) => {
  const { getValues } = useFormContext();
  return (
    <FormInput
      name={name}
      testID={testID}
      validationRules={emailOrIdVal}
      showError={false}
      keyboardType="email-address"
      // Spoken or pasted, it has blanks in it. A text that is too long is refused as a whole: part of an
      // address names somebody else.
      clean={(text) => {
        const identifier = dropBlanks(text);
        return maxEmailOrIdVal(identifier) ? identifier : getValues(name);
      }}
      customContainerStyle={{ marginBottom: 0 }}
      textInputProps={{
        'aria-label': 'Ingresa ID Socia o Correo electrónico',
        autoComplete: 'username',
        textContentType: 'username',
        returnKeyType: 'go',
        ...textInputProps,
      }}
    />
  );
};
