import { useEffect } from 'react';
import { useFormContext, useFormState, useWatch } from 'react-hook-form';
import type { RuleSet } from '@/utils/validationRules';
import { FormInput, type FormInputProps } from './FormInput';

interface RepeatedInputProps extends Omit<FormInputProps, 'validationRules'> {
  /** The field that it must repeat. */
  of: string;
  rules: (original: string) => RuleSet;
}

/** A second look at what must not be mistyped. */
export const RepeatedInput = ({ of, rules, ...input }: RepeatedInputProps) => {
  const { trigger } = useFormContext();
  const original: unknown = useWatch({ name: of });
  const { touchedFields, isSubmitted } = useFormState();
  const text = typeof original === 'string' ? original : '';
  const isChecked = isSubmitted || Boolean(touchedFields[input.name]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another original makes it right or wrong
  useEffect(() => {
    if (isChecked) void trigger(input.name);
  }, [text, trigger]);

  // Before she has left it, it is only half typed.
  return (
    <FormInput {...input} showError={isChecked} validateOnBlur validationRules={rules(text)} />
  );
};
