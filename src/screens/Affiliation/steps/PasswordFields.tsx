import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { personalInfoValidators } from '@/utils/validationRules';
import { RepeatedInput } from './RepeatedInput';

const secret: Partial<FormInputProps> = {
  secureTextEntry: true,
  secureInput: true,
  autoCapitalize: false,
  textInputProps: {
    autoComplete: 'new-password',
    textContentType: 'newPassword',
    autoCorrect: false,
  },
};

/** The password of a new account, typed twice. */
export const PasswordFields = () => (
  <>
    <FormInput
      {...secret}
      name="password"
      label="Crear contraseña *"
      testID="passwordNameID"
      validateOnBlur
      validationRules={personalInfoValidators.password}
    />
    <RepeatedInput
      {...secret}
      name="passwordConfirm"
      of="password"
      label="Reingrese la contraseña *"
      testID="passwordConfirmNameID"
      rules={personalInfoValidators.passwordConfirm}
    />
  </>
);
