import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { BirthDateInput } from '@/components/kit/BirthDateInput/BirthDateInput';
import { Form } from '@/components/kit/Form/Form';
import { FormDropDownInput } from '@/components/kit/FormDropDownInput/FormDropDownInput';
import { Screen } from '@/components/kit/Screen/Screen';
import type { AffiliateData } from '@/domain/onboarding';
import { isMemberAlready, validateRFCThunk } from '@/state/personalData/personalDataOperations';
import { personalDataReset } from '@/state/personalData/personalDataSlice';
import type { AppDispatch } from '@/state/store';
import { useLatest } from '@/utils/useLatest';
import { personalInfoValidators } from '@/utils/validationRules';
import { AffiliateHelper } from './AffiliateHelper';
import { affiliationOnboardingSteps } from './affiliationSteps';
import type { SignUpStepProps } from './ContactInformationStep';
import { ExistingAccountView } from './ExistingAccountView';
import { NameFields } from './NameFields';
import { PasswordFields } from './PasswordFields';
import { StepTitle } from './StepTitle';
import { TermsAndPolicy } from './TermsAndPolicy';

const genders = { male: 'Masculino', female: 'Femenino' };

const codeOf = (gender: string) => (gender === genders.male ? 'male' : 'female');

interface PersonalDataValues extends Omit<AffiliateData, 'gender'> {
  gender: string;
}

/** Who she is, and with which password she will sign in. */
export const PersonalDataStep = ({
  onContinue,
  affiliateFormData,
  setAffiliateFormData,
}: SignUpStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const checks = useLatest();
  const isSent = useRef(false);
  const [isMember, setMember] = useState(false);
  const { email, mobile_telephone, terms_and_conditions_accepted, ...known } = affiliateFormData;
  const { first_name, father_last_name, gender } = known;

  useEffect(() => {
    dispatch(personalDataReset());
  }, [dispatch]);

  const leave = ({ gender: chosen, ...values }: PersonalDataValues) => {
    if (isSent.current) return;
    setAffiliateFormData({
      ...affiliateFormData,
      ...values,
      ...(chosen && { gender: codeOf(chosen) }),
    });
  };

  const submit = async (values: PersonalDataValues) => {
    const isAwaited = checks.begin();
    const code = codeOf(values.gender);
    const data: AffiliateData = { ...affiliateFormData, ...values, gender: code };
    setAffiliateFormData(data);
    isSent.current = true;
    const { first_name = '', father_last_name = '', mother_last_name = '', dob = '' } = data;
    const person = { first_name, father_last_name, mother_last_name, gender: code, dob } as const;
    const outcome = await dispatch(validateRFCThunk(person));
    if (!isAwaited()) return;
    isSent.current = outcome.how === 'done';
    if (outcome.how === 'failed' && isMemberAlready(outcome.error)) setMember(true);
    if (outcome.how !== 'done') return;
    // What she has typed since then was not checked.
    setAffiliateFormData(data);
    onContinue(affiliationOnboardingSteps.address.stepNumber);
  };

  if (isMember) return <ExistingAccountView />;
  return (
    <Screen>
      <StepTitle title="Afíliate y comienza a cumplir tus sueños" />
      <Form<PersonalDataValues>
        defaultValues={{
          ...known,
          gender: gender ? genders[gender] : '',
        }}
        onSubmit={submit}
        onLeave={leave}
      >
        <NameFields onChange={(name) => setAffiliateFormData({ ...affiliateFormData, ...name })} />
        <FormDropDownInput
          name="gender"
          label="Género *"
          options={Object.values(genders).map((name) => ({ name }))}
          validationRules={personalInfoValidators.gender}
        />
        <BirthDateInput
          name="dob"
          label="Fecha de nacimiento *"
          validationRules={personalInfoValidators.birthDay}
        />
        <PasswordFields />
        <TermsAndPolicy />
      </Form>
      <AffiliateHelper
        formValidation={() => Boolean(first_name && father_last_name)}
        contactInformation={affiliateFormData}
      />
    </Screen>
  );
};
