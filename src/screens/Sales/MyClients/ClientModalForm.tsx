import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { sheetPadding } from '@/theme/sheetPadding';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { useLatest } from '@/utils/useLatest';
import {
  emailValNorRequired,
  personalInfoValidators,
  phoneLengthValidation,
} from '@/utils/validationRules';

export interface ClientValues {
  first_name: string;
  last_name: string;
  /** Ten digits. */
  phone: string;
  email: string;
}

interface ClientModalFormProps {
  visible: boolean;
  onClose: () => void;
  /** Answers whether she is saved; until then, the form keeps what was typed. */
  onSubmit: (client: ClientValues) => Promise<boolean | undefined>;
  defaultValues?: ClientValues;
  /** A client whom she knows already. */
  isEditing?: boolean;
}

const nobody: ClientValues = { first_name: '', last_name: '', phone: '', email: '' };

/** Who a client is, and how to reach her. */
export const ClientModalForm = ({
  visible,
  onClose,
  isEditing = false,
  ...form
}: ClientModalFormProps) => {
  const title = isEditing ? 'Editar cliente' : 'Nuevo cliente';
  return (
    <BottomSheetModal
      isVisible={visible}
      handleClose={onClose}
      accessibilityLabel={title}
      fullScreen
      showCloseButton
    >
      <CustomScrollView contentContainerStyle={styles.content}>
        <Text category="t2" role="heading" style={styles.title}>
          {title}
        </Text>
        <ClientForm {...form} isEditing={isEditing} onSaved={onClose} />
      </CustomScrollView>
    </BottomSheetModal>
  );
};

interface ClientFormProps
  extends Pick<ClientModalFormProps, 'onSubmit' | 'defaultValues' | 'isEditing'> {
  onSaved: () => void;
}

const ClientForm = ({ isEditing, defaultValues = nobody, onSubmit, onSaved }: ClientFormProps) => {
  const saves = useLatest();
  const submit = async (client: ClientValues) => {
    // She may have closed it meanwhile, and be typing the next one.
    const isHere = saves.begin();
    if ((await onSubmit(client)) && isHere()) onSaved();
  };
  return (
    <Form<ClientValues>
      defaultValues={{ ...defaultValues, phone: removeCountryNumber(defaultValues.phone) }}
      formButtonLabel={isEditing ? 'Editar' : 'Continuar'}
      onSubmit={submit}
    >
      <HeldForm />
      {!isEditing && <KeptForm storageKey={STORAGE_IDENTIFIERS.UNSENT_CLIENT} />}
      <FormInput
        name="first_name"
        label="Nombre *"
        autoCapitalize
        validationRules={personalInfoValidators.firstName}
      />
      <FormInput
        name="last_name"
        label="Apellido(s) *"
        autoCapitalize
        validationRules={personalInfoValidators.fatherLastName}
      />
      <PhoneNumberInput
        name="phone"
        label="Número celular *"
        validateOnBlur
        validationRules={phoneLengthValidation}
      />
      <FormInput
        name="email"
        label="Correo electrónico"
        keyboardType="email-address"
        validateOnBlur
        validationRules={emailValNorRequired}
        textInputProps={{ placeholder: 'Ej: lupita@correo.com' }}
      />
    </Form>
  );
};

const styles = StyleSheet.create({
  content: sheetPadding,
  title: { marginBottom: 24 },
});
