import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ErrorMessageBanner } from '@/components/kit/ErrorMessageBanner/ErrorMessageBanner';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { AffiliateData } from '@/domain/onboarding';
import { openFlow } from '@/routes/places';
import { Routes } from '@/routes/routes';
import { isEmailTaken, validateSociaEmail } from '@/state/affiliate/affiliateOperations';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';
import { personalInfoValidators } from '@/utils/validationRules';
import { AffiliateHelper } from './AffiliateHelper';
import { affiliationOnboardingSteps } from './affiliationSteps';
import { StepTitle } from './StepTitle';

export interface SignUpStepProps {
  /** Shows the step with this number. */
  onContinue: (step: number) => void;
  affiliateFormData: AffiliateData;
  setAffiliateFormData: (data: AffiliateData) => void;
}

interface ContactInformationStepProps extends SignUpStepProps {
  /** Somebody has opened an account with her address since it was checked. */
  isTaken?: boolean;
}

/** How to reach her, with an e-mail address that no account uses yet. */
export const ContactInformationStep = ({
  isTaken = false,
  onContinue,
  affiliateFormData,
  setAffiliateFormData,
}: ContactInformationStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const page = useRef<ScrollView>(null);
  const checks = useLatest();
  const [problem, setProblem] = useState(isTaken ? TAKEN : undefined);
  const { email = '', mobile_telephone = '' } = affiliateFormData;

  const check = async (values: AffiliateData) => {
    const isAwaited = checks.begin();
    setProblem(undefined);
    const outcome = await dispatch(validateSociaEmail(values.email ?? ''));
    if (!isAwaited()) return;
    if (outcome.how === 'done') {
      // What she has typed since then was not checked.
      setAffiliateFormData(values);
      onContinue(affiliationOnboardingSteps.verification.stepNumber);
    } else if (outcome.how === 'failed') {
      setProblem(isEmailTaken(outcome.error) ? TAKEN : NOT_CHECKED);
      page.current?.scrollTo({ y: 0, animated: true });
    }
  };

  return (
    <Screen ref={page}>
      <StepTitle title="Afíliate y comienza a cumplir tus sueños" />
      {problem && <ErrorMessageBanner testID="error-email-in-use" errorMessage={problem} />}
      {problem === TAKEN && <SignInLink />}
      <Form<AffiliateData> defaultValues={{ email, mobile_telephone }} onSubmit={check}>
        <FormInput
          name="email"
          label="Correo electrónico *"
          testID="emailID"
          keyboardType="email-address"
          validateOnBlur
          validationRules={personalInfoValidators.email}
          textInputProps={{
            placeholder: 'Ej: ana@correo.com',
            autoComplete: 'email',
          }}
          onChangeText={(text) => setAffiliateFormData({ ...affiliateFormData, email: text })}
        />
        <PhoneNumberInput
          name="mobile_telephone"
          testID="mobilePhoneID"
          validateOnBlur
          validationRules={personalInfoValidators.phone}
          onChangeText={(text) =>
            setAffiliateFormData({ ...affiliateFormData, mobile_telephone: text })
          }
        />
      </Form>
      <AffiliateHelper
        formValidation={() => email !== '' && mobile_telephone !== ''}
        contactInformation={affiliateFormData}
      />
    </Screen>
  );
};

/** It may be her own: a customer's account can become a member's, and a member hears that she is one. */
const SignInLink = () => (
  <View style={styles.signIn}>
    <Text category="b2">¿Es tu cuenta? </Text>
    <LinkButton
      label="Iniciar sesión"
      underline
      onPress={() =>
        openFlow('Login', { screen: 'Login', params: { previousScreen: Routes.Onboarding } })
      }
    />
  </View>
);

const styles = StyleSheet.create({ signIn: { flexDirection: 'row', marginBottom: 16 } });

const TAKEN = '¡El email ingresado ya está en uso!';
export const NOT_CHECKED = 'No pudimos verificar tus datos. Inténtalo de nuevo en unos momentos.';
