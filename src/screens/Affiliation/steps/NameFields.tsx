import type { Ref } from 'react';
import type { TextInput } from 'react-native';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import type { AffiliateData } from '@/domain/onboarding';
import { personalInfoValidators } from '@/utils/validationRules';

interface NameFieldsProps {
  /** An adviser is told her name before she has sent the form. */
  onChange: (name: Pick<AffiliateData, 'first_name' | 'father_last_name'>) => void;
  firstName?: Ref<TextInput>;
  fatherLastName?: Ref<TextInput>;
}

export const NameFields = ({ onChange, firstName, fatherLastName }: NameFieldsProps) => (
  <>
    <FormInput
      name="first_name"
      label="Nombre *"
      testID="firstNameID"
      refInput={firstName}
      validateOnBlur
      validationRules={personalInfoValidators.firstName}
      textInputProps={{ placeholder: 'Ingresa tu primer nombre', autoComplete: 'given-name' }}
      onChangeText={(first_name) => onChange({ first_name })}
    />
    <FormInput
      name="father_last_name"
      label="Apellido paterno *"
      testID="fatherLastNameID"
      refInput={fatherLastName}
      validateOnBlur
      validationRules={personalInfoValidators.fatherLastName}
      textInputProps={{ placeholder: 'Ingresa tu apellido paterno', autoComplete: 'family-name' }}
      onChangeText={(father_last_name) => onChange({ father_last_name })}
    />
    <FormInput
      name="mother_last_name"
      label="Apellido materno *"
      testID="motherLastNameID"
      validationRules={personalInfoValidators.motherLastName}
      textInputProps={{ placeholder: 'Ingresa tu apellido materno' }}
    />
  </>
);
