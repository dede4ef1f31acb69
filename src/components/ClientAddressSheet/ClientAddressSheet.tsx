import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import type { AddressSheetProps } from '@/components/AddressSheet/AddressSheet';
import {
  ContactAddressFormModal,
  type ContactAddressValues,
} from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { useManageContactAddresses } from '@/components/ContactAddressFormModal/useManageContactAddresses';
import type { Contact, CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { showToastError } from '@/utils/toast';

interface ClientAddressSheetProps extends AddressSheetProps {
  /** Whose address it is; without her, the form asks for that as well. */
  client?: Contact;
}

/** Where a member's client receives what she buys. What was typed stays until it is saved. */
export const ClientAddressSheet = ({
  isVisible,
  address,
  client,
  onSave,
  onClose,
}: ClientAddressSheetProps) => {
  const { onSubmitAddingNewAddress, onSubmitEditingAddress } = useManageContactAddresses();
  const save = async (values: ContactAddressValues) => {
    const how = address
      ? await onSubmitEditingAddress(address, values)
      : await onSubmitAddingNewAddress(values);
    if (how === 'failed' && client) showToastError('No se pudo agregar o editar la dirección');
    return how === 'done';
  };
  return (
    <ContactAddressFormModal
      isVisible={isVisible}
      setIsVisible={(isOpen) => isOpen || onClose()}
      title={address ? 'Editar dirección' : 'Añadir nueva dirección'}
      formButtonLabel={address ? 'Guardar' : 'Guardar nueva dirección'}
      isEditing={address !== undefined}
      disableContactEdition={client !== undefined}
      keptFor={address ? undefined : String(client?.contact_id ?? '')}
      formData={{ ...(address && toFormData(address)), ...(client && toPerson(client)) }}
      onSubmit={save}
      onSave={onSave}
    />
  );
};

const toPerson = ({ contact_id, first_name, last_name, phone }: Contact) => ({
  contact_id,
  firstname: first_name ?? '',
  lastname: last_name ?? '',
  mobile_telephone: phone ?? '',
});

const toFormData = (address: CustomerAddress): Partial<ContactAddressValues> => ({
  ...toAddressValues(getFormAddressFromCustomerAddress(address)),
  street: address.street.join(' '),
  firstname: address.firstname,
  lastname: address.lastname,
  mobile_telephone: removeCountryNumber(address.mobile_telephone),
});
