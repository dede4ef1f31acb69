import { useFormContext, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { FormArea } from '@/components/kit/Form/FormArea';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { SubmitForm } from '@/components/kit/Form/submitForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { RepeatedInput } from '@/components/kit/FormInput/RepeatedInput';
import { passwordConfirm, passwordVal } from '@/utils/validationRules';
import { LengthMark } from './LengthMark';
import { newPasswordInput } from './newPasswordInput';

export interface NewPassword {
  password: string;
  passwordRepeat: string;
}

interface PasswordFormProps {
  firstInputLabel: string;
  secondInputLabel: string;
  buttonLabel?: string;
  loading?: boolean;
  onSubmit?: (values: NewPassword) => void;
  /** false where the screen has a button of its own. */
  useSubmitButton?: boolean;
}

/** A new password, typed twice. It works on `password` and `passwordRepeat` of the form around it. */
export const PasswordForm = ({
  firstInputLabel,
  secondInputLabel,
  buttonLabel,
  loading = false,
  onSubmit,
  useSubmitButton = true,
}: PasswordFormProps) => {
  const { control, handleSubmit } = useFormContext<NewPassword>();
  const { errors } = useFormState({ control });
  const [password = '', repeated = ''] = useWatch({
    control,
    name: ['password', 'passwordRepeat'],
  });

  const canSubmit =
    !errors.password && !errors.passwordRepeat && password !== '' && password === repeated;
  const submit = () => {
    if (!canSubmit || loading) return;
    void handleSubmit((values) => {
      Keyboard.dismiss();
      onSubmit?.(values);
    })();
  };

  return (
    <SubmitForm value={submit}>
      <FormArea>
        <HeldForm />
        <FormInput
          {...newPasswordInput}
          name="password"
          label={firstInputLabel}
          validationRules={passwordVal}
          customContainerStyle={styles.first}
        />
        {password !== '' && !errors.password && <LengthMark password={password} />}
        <RepeatedInput
          {...newPasswordInput}
          name="passwordRepeat"
          of="password"
          label={secondInputLabel}
          rules={passwordConfirm}
          customContainerStyle={styles.second}
        />
        {useSubmitButton && (
          <Button size="large" disabled={!canSubmit} isLoading={loading} onPress={submit}>
            {buttonLabel}
          </Button>
        )}
      </FormArea>
    </SubmitForm>
  );
};

const styles = StyleSheet.create({
  first: { marginBottom: 8 },
  second: { marginTop: 12, marginBottom: 24 },
});
