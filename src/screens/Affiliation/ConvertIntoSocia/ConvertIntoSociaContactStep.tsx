import { useDispatch, useSelector } from 'react-redux';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { BirthDateInput } from '@/components/kit/BirthDateInput/BirthDateInput';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { Screen } from '@/components/kit/Screen/Screen';
import type { ProvenPhone } from '@/screens/Affiliation/Purchase/useProvenPhone';
import { AffiliateHelper } from '@/screens/Affiliation/steps/AffiliateHelper';
import { StepTitle } from '@/screens/Affiliation/steps/StepTitle';
import { updateUserPersonalDataThunk } from '@/state/personalData/personalDataOperations';
import type { AppDispatch } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { personalInfoValidators } from '@/utils/validationRules';

interface ConvertIntoSociaContactStepProps {
  phone: ProvenPhone;
  onContinue: () => void;
}

/** What her account knows already, and the date of birth that a member's needs. */
export const ConvertIntoSociaContactStep = ({
  phone,
  onContinue,
}: ConvertIntoSociaContactStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const {
    firstName = '',
    fatherLastName = '',
    email,
    mobileTelephone,
    dob,
  } = useSelector(selectUserPersonalData) ?? {};

  const submit = (values: { dob: string }) => {
    // Nobody waits for it: the membership doesn't depend on it.
    if (values.dob !== dob) void dispatch(updateUserPersonalDataThunk({ dob: values.dob }));
    onContinue();
  };

  return (
    <Screen testID="viewAffiliate">
      <StepTitle title="Afíliate y comienza a cumplir tus sueños" />
      <AlertContainer
        type="info"
        message="Comprueba si tus datos son correctos y actualízalos si es necesario"
        style={{ marginBottom: 16 }}
      />
      <Form<{ dob: string }>
        defaultValues={{ dob: dob ?? '' }}
        isLoading={phone.isSaving}
        onSubmit={submit}
      >
        <HeldForm />
        <EditableContactField type="email" name="email" defaultValue={email ?? ''} />
        <EditableContactField
          type="phone"
          name="mobile_telephone"
          defaultValue={mobileTelephone}
          onChangeValue={phone.change}
        />
        <BirthDateInput
          name="dob"
          label="Fecha de nacimiento *"
          validationRules={personalInfoValidators.birthDay}
        />
      </Form>
      <AffiliateHelper
        formValidation={() => Boolean(email && mobileTelephone)}
        contactInformation={{
          first_name: firstName,
          father_last_name: fatherLastName,
          mobile_telephone: removeCountryNumber(mobileTelephone),
        }}
      />
    </Screen>
  );
};
