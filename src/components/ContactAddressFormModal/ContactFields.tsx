import { useFormContext } from 'react-hook-form';
import { useFill } from '@/components/kit/Form/useField';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { toNationalNumber } from '@/components/kit/PhoneNumberInput/nationalNumber';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { SearchContactContainer } from '@/components/SearchContactContainer/SearchContactContainer';
import type { Contact } from '@/domain/customer';
import { personalInfoValidators, phoneLengthValidation } from '@/utils/validationRules';

/** Who the client is: one that the member knows already, or a new one. */
export const ContactFields = ({ canSearch }: { canSearch: boolean }) => {
  const fill = useFill();
  const { getValues } = useFormContext();
  const pick = ({ contact_id, first_name, last_name, phone }: Contact) => {
    // What she typed before she chose anybody holds; what was there for somebody else goes with her.
    const keepsPhone = !getValues('contact_id') && getValues('mobile_telephone');
    fill('contact_id', String(contact_id));
    fill('firstname', first_name ?? '');
    fill('lastname', last_name ?? '');
    if (!keepsPhone) fill('mobile_telephone', toNationalNumber(phone ?? ''));
  };
  return (
    <>
      {canSearch && <SearchContactContainer hideSuggestionsButton handleSelectContact={pick} />}
      <FormInput
        name="firstname"
        label="Nombre de mi cliente *"
        validationRules={personalInfoValidators.firstName}
      />
      <FormInput
        name="lastname"
        label="Apellido(s)*"
        validationRules={personalInfoValidators.bothLastNames}
      />
      <PhoneNumberInput
        name="mobile_telephone"
        label="Celular de contacto de mi cliente *"
        testID="telephoneTestID"
        validationRules={phoneLengthValidation}
      />
    </>
  );
};
