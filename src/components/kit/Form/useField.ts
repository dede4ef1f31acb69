import { use, useEffect, useEffectEvent, useId } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import type { HostInstance } from 'react-native';
import { Page, showField } from '@/components/kit/CustomScrollView/showField';
import type { RuleSet } from '@/utils/validationRules';
import { trimText } from './trimText';

export interface FieldOptions<Value> {
  /** The field's name in the enclosing form. */
  name: string;
  validationRules?: RuleSet;
  /** Goes into the field when it is drawn first and whenever it changes, unless it is empty. */
  defaultValue?: Value | null;
  /** Goes into the field each time it changes to a given value. */
  updatedValue?: Value;
  /** Nobody can mend a value that is locked, so it has no rules and holds no form up. */
  disabled?: boolean;
}

/** Binds a control to the enclosing form by name, and takes the values that its owner pushes in. */
export const useField = <Value extends string | boolean>(
  { name, validationRules, defaultValue, updatedValue, disabled = false }: FieldOptions<Value>,
  isTyped = false,
) => {
  const id = useId();
  const { trigger } = useFormContext();
  const fill = useFill();
  const rules = disabled ? undefined : validationRules && checkTrimmed(name, validationRules);
  const { field, fieldState } = useController({ name, rules, defaultValue });

  const push = (value: Value) => fill(name, value);
  const follow = useEffectEvent(push);
  useEffect(() => {
    if (updatedValue !== undefined) follow(updatedValue);
  }, [updatedValue]);
  useEffect(() => {
    if (defaultValue) follow(defaultValue);
  }, [defaultValue]);

  const page = use(Page);
  const ref = (element: HostInstance | null) =>
    field.ref(element && { focus: () => showField(page?.current, element, isTyped) });

  const value: unknown = field.value;
  const error = disabled ? undefined : fieldState.error;
  return { ...field, ref, id, value, error, push, validate: () => trigger(name) };
};

/** What is checked is what the form hands on. */
const checkTrimmed = (name: string, { required, minLength, maxLength, validate }: RuleSet) => ({
  required,
  validate: (value: string) => {
    const text = trimText(name, value);
    if (!text) return required || (validate?.(text) ?? true);
    if (maxLength && text.length > maxLength.value) return maxLength.message;
    if (minLength && text.length < minLength.value) return minLength.message;
    return validate?.(text) ?? true;
  },
});

/** Fills fields of the enclosing form without her. A message that shows goes with its reason. */
export const useFill = () => {
  const { setValue, getFieldState } = useFormContext();
  return (name: string, value: string | boolean) =>
    setValue(name, value, { shouldValidate: Boolean(getFieldState(name).error) });
};
