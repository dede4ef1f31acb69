import type { ReactNode } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn, useFormState } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CorvessaLogo } from '@/assets/icons/CorvessaLogo';
import { Button } from '@/components/kit/Button/Button';
import { FormArea } from '@/components/kit/Form/FormArea';
import { SubmitForm } from '@/components/kit/Form/submitForm';
import { KeyboardAvoidingView } from '@/components/kit/KeyboardAvoidingView/KeyboardAvoidingView';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { useButtonInSight } from './useButtonInSight';

interface SignInStepProps<Values extends FieldValues> {
  form: UseFormReturn<Values>;
  /** Called with valid values; the step is busy until it ends. */
  onSubmit: (values: Values) => Promise<void>;
  /** Stays busy longer than that. */
  isBusy?: boolean;
  title?: string;
  submitLabel?: string;
  submitTestID: string;
  /** false below a header. */
  hasLogo?: boolean;
  children: ReactNode;
  /** The other ways on, at the bottom of the screen. */
  footer: ReactNode;
}

/** One question on the way into an account. */
export const SignInStep = <Values extends FieldValues>({
  form,
  onSubmit,
  isBusy = false,
  title = 'Ingresar a mi cuenta',
  submitLabel = 'Siguiente',
  submitTestID,
  hasLogo = true,
  children,
  footer,
}: SignInStepProps<Values>) => {
  const { isSubmitting, errors } = useFormState({ control: form.control });
  const { page, follow, measurePage, measureForm, measureFooter } = useButtonInSight();
  const isWaiting = isSubmitting || isBusy;

  const submit = () => {
    if (isWaiting) return;
    void form.handleSubmit((values) => {
      Keyboard.dismiss();
      return onSubmit(values);
    })();
  };

  return (
    <KeyboardAvoidingView
      ref={page}
      style={styles.screen}
      contentContainerStyle={styles.content}
      onLayout={measurePage}
      onScroll={follow}
      scrollEventThrottle={16}
    >
      <View onLayout={measureForm}>
        {hasLogo && (
          <View style={styles.logo}>
            <CorvessaLogo width={104} height={64} />
          </View>
        )}
        <Text category="t1" role="heading" style={[styles.title, !hasLogo && styles.first]}>
          {title}
        </Text>
        <FormProvider {...form}>
          <SubmitForm value={submit}>
            <FormArea>{children}</FormArea>
          </SubmitForm>
        </FormProvider>
        <Button
          size="large"
          testID={submitTestID}
          disabled={Object.keys(errors).length > 0}
          isLoading={isWaiting}
          style={styles.submit}
          onPress={submit}
        >
          {submitLabel}
        </Button>
      </View>
      <View onLayout={measureFooter}>{footer}</View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE },
  content: {
    width: '100%',
    // On a tablet no line or button gets too long.
    maxWidth: 480,
    alignSelf: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  logo: { alignItems: 'center', marginTop: 13, marginBottom: 28 },
  title: { color: Colors.BLACK, marginBottom: 36 },
  first: { marginTop: 32 },
  submit: { marginTop: 12, marginBottom: 25 },
});
