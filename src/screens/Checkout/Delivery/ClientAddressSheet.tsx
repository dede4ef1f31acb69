import type { AddressSheetProps } from '@/components/AddressSheet/AddressSheet';
import {
  ContactAddressFormModal,
  type ContactAddressValues,
} from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { useManageContactAddresses } from '@/components/ContactAddressFormModal/useManageContactAddresses';
import type { CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import { removeCountryNumber } from '@/utils/phoneNumbers';

/** The address of a client, and who she is. */
export const ClientAddressSheet = ({ isVisible, address, onClose }: AddressSheetProps) => {
  const { onSubmitAddingNewAddress, onSubmitEditingAddress } = useManageContactAddresses();
  const save = async (values: ContactAddressValues) => {
    const isSaved = address
      ? await onSubmitEditingAddress(address, values)
      : await onSubmitAddingNewAddress(values);
    if (isSaved) onClose();
  };
  return (
    <ContactAddressFormModal
      isVisible={isVisible}
      setIsVisible={(isOpen) => isOpen || onClose()}
      title={address ? 'Editar dirección' : 'Añadir nueva dirección'}
      formButtonLabel={address ? 'Guardar' : 'Guardar nueva dirección'}
      isEditing={address !== undefined}
      formData={address && toFormData(address)}
      onSubmit={save}
    />
  );
};

const toFormData = (address: CustomerAddress): Partial<ContactAddressValues> => {
  const { state, municipality, colony, ...values } = getFormAddressFromCustomerAddress(address);
  return {
    ...values,
    state: state.name,
    municipality: municipality.name,
    colony: colony.name,
    firstname: address.firstname,
    lastname: address.lastname,
    mobile_telephone: removeCountryNumber(address.mobile_telephone),
  };
};
