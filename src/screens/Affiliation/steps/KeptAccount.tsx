import { useLayoutEffect } from 'react';
import { type FieldValues, useFormContext } from 'react-hook-form';
import { KeptForm, keepValues } from '@/components/kit/Form/KeptForm';
import { type AccountForm, keyOfAccount } from '@/utils/unsentAccount';

const allBut = ['password', 'passwordConfirm', 'terms_and_conditions_accepted'];

interface KeptAccountProps<Values> {
  form: AccountForm;
  onGiveBack: (values: Values) => void;
}

/** In such a form: the system may end the app while she reads a code or looks something up. */
export const KeptAccount = <Values extends FieldValues>({
  form,
  onGiveBack,
}: KeptAccountProps<Values>) => {
  const { getValues } = useFormContext<Values>();
  // She goes to another step, where the app may end as well.
  useLayoutEffect(() => () => keepAccount(form, getValues()), [form, getValues]);
  return (
    <KeptForm
      storageKey={keyOfAccount(form)}
      // Sent twice, it makes no second account.
      mayBeSent={false}
      allBut={allBut}
      onGiveBack={() => onGiveBack(getValues())}
    />
  );
};

/** What she has changed after its form. */
export const keepAccount = (form: AccountForm, values: FieldValues): void =>
  keepValues(keyOfAccount(form), values, { allBut });
