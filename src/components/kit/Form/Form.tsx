import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  FormProvider,
  type UseFormProps,
  useForm,
  useFormState,
} from 'react-hook-form';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { useIsKeyboardOpen } from '@/utils/useIsKeyboardOpen';
import { useIsLow } from '@/utils/useIsLow';
import { FormArea } from './FormArea';
import { SubmitForm } from './submitForm';
import { trimText } from './trimText';

export interface FormProps<Values extends FieldValues> {
  /** The fields' first values, by name. */
  defaultValues?: DefaultValues<Values>;
  /** When fields are checked; without it at the first submit, and from then on at every change. */
  mode?: UseFormProps['mode'];
  /** Called with all values once every field is valid. A promise keeps the form busy until it ends. */
  onSubmit: (values: Values) => unknown;
  /** Gets what the fields hold when the form goes, before whatever lies around it has ended. */
  onLeave?: (values: Values) => void;
  onBack?: () => void;
  isLoading?: boolean;
  disabled?: boolean;
  formButtonLabel?: string;
  submitButtonStyle?: StyleProp<ViewStyle>;
  submitButtonTestID?: string;
  formSecondaryButtonLabel?: string;
  onSecondaryButtonPress?: () => void;
  children?: ReactNode;
  /** Draws the form's screen around its fields, with the buttons where they stay in reach. */
  frame?: (fields: ReactNode, buttons: ReactNode) => ReactNode;
}

/** Owns the values of the fields in it, which bind themselves by name, and draws its buttons. */
export const Form = <Values extends FieldValues>({
  defaultValues,
  mode,
  onSubmit,
  onLeave,
  onBack,
  isLoading = false,
  disabled = false,
  formButtonLabel = 'Continuar',
  submitButtonStyle,
  submitButtonTestID = 'acceptFormButtonID',
  formSecondaryButtonLabel,
  onSecondaryButtonPress,
  children,
  frame,
}: FormProps<Values>) => {
  const form = useForm<Values>({ defaultValues, mode });
  const { isSubmitting } = useFormState({ control: form.control });
  const isBusy = isLoading || isSubmitting;
  const isKeyboardOpen = useIsKeyboardOpen();
  const isLow = useIsLow();
  // Over the keyboard of a phone that lies there is room for a field alone.
  const areButtonsBelow = !frame || (isLow && isKeyboardOpen);

  const leave = useEffectEvent(() => onLeave?.(form.getValues()));
  useLayoutEffect(() => () => leave(), []);

  const submit = () => {
    if (!isBusy && !disabled) void form.handleSubmit((values) => onSubmit(trimTexts(values)))();
  };

  const fields = (
    <>
      {children}
      {formSecondaryButtonLabel && (
        <Button
          appearance="filled-inv"
          size="large"
          style={styles.secondary}
          onPress={onSecondaryButtonPress}
        >
          {formSecondaryButtonLabel}
        </Button>
      )}
    </>
  );
  const buttons = (
    <View style={styles.buttons}>
      {onBack && (
        <Button
          appearance="filled-inv"
          size="large"
          testID="backFormButtonID"
          style={[styles.button, !frame && styles.below]}
          disabled={isBusy}
          onPress={onBack}
        >
          Volver
        </Button>
      )}
      <Button
        size="large"
        testID={submitButtonTestID}
        style={[styles.button, !frame && styles.below, submitButtonStyle]}
        disabled={disabled}
        isLoading={isBusy}
        onPress={submit}
      >
        {formButtonLabel}
      </Button>
    </View>
  );

  const content = (
    <>
      {fields}
      {areButtonsBelow && buttons}
    </>
  );

  return (
    <FormProvider {...form}>
      <SubmitForm value={submit}>
        <FormArea>{frame ? frame(content, !areButtonsBelow && buttons) : content}</FormArea>
      </SubmitForm>
    </FormProvider>
  );
};

const trimTexts = <Values extends FieldValues>(values: Values): Values => ({
  ...values,
  ...Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, trimText(name, value)]),
  ),
});

const styles = StyleSheet.create({
  secondary: { marginTop: 16 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  below: { marginTop: 16 },
});
