import type { FormInputProps } from '@/components/kit/FormInput/FormInput';

/** What every field for a new password has in common. */
export const newPasswordInput: Partial<FormInputProps> = {
  secureTextEntry: true,
  secureInput: true,
  autoCapitalize: false,
  textInputProps: {
    autoComplete: 'new-password',
    textContentType: 'newPassword',
    autoCorrect: false,
    returnKeyType: 'go',
  },
};
