import { useSelector } from 'react-redux';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { ProvenPhone } from '@/screens/Affiliation/Purchase/useProvenPhone';
import { selectUserPersonalData } from '@/state/user/userSelectors';

interface RenewalPersonalDataStepProps {
  phone: ProvenPhone;
  onContinue: () => void;
}

/** What the shop knows of her; how to reach her can be mended here. */
export const RenewalPersonalDataStep = ({ phone, onContinue }: RenewalPersonalDataStepProps) => {
  const {
    firstName = '',
    fatherLastName = '',
    email,
    mobileTelephone,
  } = useSelector(selectUserPersonalData) ?? {};
  return (
    <Screen testID="viewAffiliate">
      <Text category="b2" style={{ marginBottom: 16 }}>
        * Campos obligatorios
      </Text>
      <Form
        defaultValues={{ firstname: firstName, lastname: fatherLastName }}
        isLoading={phone.isSaving}
        onSubmit={onContinue}
      >
        <FormInput name="firstname" label="Nombre *" testID="firstnameID" disabled />
        <FormInput name="lastname" label="Apellido *" testID="lastnameId" disabled />
        <EditableContactField type="email" name="email" defaultValue={email ?? ''} />
        <EditableContactField
          type="phone"
          name="mobile_telephone"
          defaultValue={mobileTelephone}
          onChangeValue={phone.change}
        />
      </Form>
    </Screen>
  );
};
