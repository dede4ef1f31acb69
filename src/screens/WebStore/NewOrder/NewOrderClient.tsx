import { useEffect } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFill } from '@/components/kit/Form/useField';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { SearchContactContainer } from '@/components/SearchContactContainer/SearchContactContainer';
import type { Contact } from '@/domain/customer';
import { getUserSelector, selectContactsStatus } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import {
  emailValidationNotRequiredfield,
  personalInfoValidators,
  phoneLengthValidation,
  type RuleSet,
} from '@/utils/validationRules';

/** Whose order it is: one of her clients, or somebody new. */
export const NewOrderClient = ({ disabled }: { disabled: boolean }) => {
  const { contacts } = useSelector(getUserSelector);
  const isKnown = useSelector(selectContactsStatus) === Status.SUCCESS;
  const { trigger, clearErrors } = useFormContext();
  const fill = useFill();
  const hasEmail: boolean = useWatch({ name: 'email_check' });
  const isChosen = useWatch({ name: 'contact_id' }) !== '';

  useEffect(() => {
    if (hasEmail) void trigger('email');
  }, [hasEmail, trigger]);

  const handleSelectContact = ({ contact_id, first_name, last_name, phone, email }: Contact) => {
    clearErrors(['name', 'last_name']);
    fill('contact_id', String(contact_id));
    fill('name', first_name ?? '');
    fill('last_name', last_name ?? '');
    fill('phone', removeCountryNumber(phone));
    fill('email', email ?? '');
  };

  // Typed over hers, it is somebody else's. Her own is right as it is, also without a surname.
  const takeName = (rules: RuleSet) => ({
    disabled,
    validationRules: isChosen ? undefined : rules,
    onChangeText: () => fill('contact_id', ''),
  });

  return (
    <View>
      <Text category="t2" role="heading" style={styles.title}>
        Cliente
      </Text>
      {(contacts.length > 0 || !isKnown) && (
        <SearchContactContainer handleSelectContact={handleSelectContact} />
      )}
      <FormInput name="name" label="Nombre *" {...takeName(personalInfoValidators.firstName)} />
      <FormInput
        name="last_name"
        label="Apellido(s) *"
        {...takeName(personalInfoValidators.fatherLastName)}
      />
      <FormCheckbox name="phone_check" testID="phone_check_ID" disabled>
        Número celular
      </FormCheckbox>
      <PhoneNumberInput
        name="phone"
        disabled={disabled}
        validateOnBlur
        validationRules={phoneLengthValidation}
      />
      <Text category="b2" style={styles.hint}>
        Si este número no es correcto, ingresa tu nuevo número de celular
      </Text>
      <FormCheckbox name="email_check" testID="email_check_ID" disabled={disabled}>
        Correo electrónico
      </FormCheckbox>
      <FormInput
        name="email"
        keyboardType="email-address"
        disabled={disabled || !hasEmail}
        validateOnBlur
        validationRules={emailValidationNotRequiredfield(hasEmail)}
        textInputProps={{ label: 'Correo electrónico', placeholder: 'Ej: lupita@correo.com' }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  hint: { marginTop: -8, marginBottom: 16, color: Colors.GRAY_800 },
});
