import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ErrorMessageBanner } from '@/components/kit/ErrorMessageBanner/ErrorMessageBanner';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { RepeatedInput } from '@/components/kit/FormInput/RepeatedInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { openFlow } from '@/routes/places';
import { AffiliateHelper } from '@/screens/Affiliation/steps/AffiliateHelper';
import type { SignUpStepProps } from '@/screens/Affiliation/steps/ContactInformationStep';
import { NameFields } from '@/screens/Affiliation/steps/NameFields';
import { PasswordFields } from '@/screens/Affiliation/steps/PasswordFields';
import { StepTitle } from '@/screens/Affiliation/steps/StepTitle';
import { TermsAndPolicy } from '@/screens/Affiliation/steps/TermsAndPolicy';
import { isEmailTaken, validateRegularUserData } from '@/state/affiliate/affiliateOperations';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';
import { personalInfoValidators } from '@/utils/validationRules';

const emailInput: Partial<FormInputProps> = {
  keyboardType: 'email-address',
  textInputProps: { autoComplete: 'email' },
};

type Values = SignUpStepProps['affiliateFormData'];

/** Who the new customer is, and how she will sign in. */
export const RegularUserPersonalDataStep = ({
  onContinue,
  affiliateFormData,
  setAffiliateFormData,
}: SignUpStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const page = useRef<ScrollView>(null);
  const firstName = useRef<TextInput>(null);
  const fatherLastName = useRef<TextInput>(null);
  const checks = useLatest();
  const [hasFailed, setFailed] = useState(false);
  const { terms_and_conditions_accepted, ...known } = affiliateFormData;

  const submit = async (values: Values) => {
    const isAwaited = checks.begin();
    setFailed(false);
    setAffiliateFormData(values);
    const outcome = await dispatch(validateRegularUserData({ email: values.email ?? '' }));
    if (!isAwaited()) return;
    if (outcome.how === 'done') {
      // What she has typed since then was not checked.
      setAffiliateFormData(values);
      onContinue(1);
    } else if (outcome.how === 'failed' && !isEmailTaken(outcome.error)) {
      setFailed(true);
      page.current?.scrollTo({ y: 0, animated: true });
    }
  };

  const isNamed = () => {
    const { first_name, father_last_name } = affiliateFormData;
    if (first_name && father_last_name) return true;
    // Fields that are left empty say that they are needed.
    for (const input of [firstName, fatherLastName, firstName]) {
      input.current?.focus();
      input.current?.blur();
    }
    return false;
  };

  return (
    <Screen ref={page}>
      <Text category="b3">
        Proporciona tus datos para crear una cuenta en Corvessa y empezar a comprar
      </Text>
      <View style={styles.signIn}>
        <Text category="b2">¿Ya eres soci@ o tienes una cuenta? </Text>
        <LinkButton
          label="Iniciar sesión"
          underline
          onPress={() => openFlow('Login', { screen: 'Login' })}
        />
      </View>
      <StepTitle title="Crear una cuenta" />
      {hasFailed && (
        <ErrorMessageBanner errorMessage="Error al afiliar al usuario, vuelva a intentar!" />
      )}
      <Form<Values> defaultValues={known} onSubmit={submit}>
        <HeldForm />
        <NameFields
          firstName={firstName}
          fatherLastName={fatherLastName}
          onChange={(name) => setAffiliateFormData({ ...affiliateFormData, ...name })}
        />
        <FormInput
          {...emailInput}
          name="email"
          label="Correo electrónico *"
          testID="emailID"
          validateOnBlur
          validationRules={personalInfoValidators.email}
        />
        <RepeatedInput
          {...emailInput}
          name="emailConfirm"
          of="email"
          label="Confirmación de correo electrónico *"
          testID="emailConfirmationID"
          rules={personalInfoValidators.emailConfirm}
        />
        <PasswordFields />
        <TermsAndPolicy />
      </Form>
      <AffiliateHelper formValidation={isNamed} contactInformation={affiliateFormData} />
    </Screen>
  );
};

const styles = StyleSheet.create({
  signIn: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 16 },
});
