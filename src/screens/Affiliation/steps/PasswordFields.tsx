import { FormInput } from '@/components/kit/FormInput/FormInput';
import { RepeatedInput } from '@/components/kit/FormInput/RepeatedInput';
import { newPasswordInput } from '@/components/PasswordForm/newPasswordInput';
import { personalInfoValidators } from '@/utils/validationRules';

/** The password of a new account, typed twice. */
export const PasswordFields = () => (
  <>
    <FormInput
      {...newPasswordInput}
      name="password"
      label="Crear contraseña *"
      testID="passwordNameID"
      validateOnBlur
      validationRules={personalInfoValidators.password}
    />
    <RepeatedInput
      {...newPasswordInput}
      name="passwordConfirm"
      of="password"
      label="Reingrese la contraseña *"
      testID="passwordConfirmNameID"
      rules={personalInfoValidators.passwordConfirm}
    />
  </>
);
