import {
  ContactAddressFormModal,
  type ContactAddressValues,
} from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { useManageContactAddresses } from '@/components/ContactAddressFormModal/useManageContactAddresses';
import { toCustomerAddress } from '@/domain/contactAddresses';
import type { Contact, ContactRecordAddress } from '@/domain/customer';
import { showToastError } from '@/utils/toast';

interface ClientAddressSheetProps {
  client: Contact;
  /** The one to change; without it, a new one is added. */
  address?: ContactRecordAddress;
  isVisible: boolean;
  onClose: () => void;
}

export const ClientAddressSheet = ({
  client,
  address,
  isVisible,
  onClose,
}: ClientAddressSheetProps) => {
  const { onSubmitAddingNewAddress, onSubmitEditingAddress } = useManageContactAddresses();

  const save = async (place: ContactAddressValues) => {
    const { contact_id, first_name, last_name, phone } = client;
    const values = {
      ...place,
      contact_id,
      firstname: first_name,
      lastname: last_name,
      mobile_telephone: phone,
    };
    const isSaved = address
      ? await onSubmitEditingAddress(toCustomerAddress(client, address, null), values)
      : await onSubmitAddingNewAddress(values);
    if (isSaved) onClose();
    // What she typed stays for another try.
    else showToastError('No se pudo agregar o editar la dirección');
  };

  return (
    <ContactAddressFormModal
      isVisible={isVisible}
      setIsVisible={(isOpen) => isOpen || onClose()}
      title={address ? 'Editar dirección' : 'Añadir nueva dirección'}
      formButtonLabel={address ? 'Guardar' : 'Guardar nueva dirección'}
      isEditing={address !== undefined}
      disableContactEdition
      formData={address && toFormData(address)}
      onSubmit={save}
    />
  );
};

const toFormData = ({ street, postcode, ...address }: ContactRecordAddress) => ({
  ...address,
  street: [street].flat().join(' '),
  zip_code: postcode,
});
