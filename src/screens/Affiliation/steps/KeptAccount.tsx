import { type FieldValues, useFormContext } from 'react-hook-form';
import { KeptForm, keepValues } from '@/components/kit/Form/KeptForm';
import { type AccountForm, keyOfAccount } from '@/utils/unsentAccount';

const except = ['password', 'passwordConfirm', 'terms_and_conditions_accepted'];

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
  return (
    <KeptForm
      storageKey={keyOfAccount(form)}
      isAllHers
      except={except}
      onGiveBack={() => onGiveBack(getValues())}
    />
  );
};

/** She goes on to the next step, where the app may end as well. */
export const keepAccount = (form: AccountForm, values: FieldValues): void =>
  keepValues(keyOfAccount(form), values, { except });
