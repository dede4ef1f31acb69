import { useDispatch, useSelector } from 'react-redux';
import type { AddressValues } from '@/components/AddressForm/AddressForm';
import { ContactAddressFormModal } from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import type { Contact, ContactRecordAddress } from '@/domain/customer';
import { outcomeOf } from '@/state/outcomeOf';
import {
  addNewContactAddressThunk,
  editContactAddressThunk,
} from '@/state/shippingAddresses/contactAddressOperations';
import { selectAddContactAddressStatus } from '@/state/shippingAddresses/shippingAddressesSelectors';
import { contactAddressIdle } from '@/state/shippingAddresses/shippingAddressesSlice';
import { Status } from '@/state/status';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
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
  const dispatch = useDispatch<AppDispatch>();
  const member_id = useSelector(selectUserCustomerId);

  const save = async (values: AddressValues) => {
    const { first_name, last_name, phone, email, contact_id } = client;
    const place = toPlace(values);
    const operation = address
      ? editContactAddressThunk({
          address: { ...place, postcode: values.zip_code },
          contactId: contact_id,
          addressId: address.address_id,
          shouldUpdateContact: false,
        })
      : addNewContactAddressThunk({
          address: {
            ...place,
            zip_code: values.zip_code,
            firstname: first_name,
            lastname: last_name,
            mobile_telephone: phone,
          },
          customerId: member_id,
          contactData: { member_id, first_name, last_name, phone, email },
          contactId: contact_id,
        });
    const outcome = await dispatch(outcomeOf(operation, selectAddContactAddressStatus));
    dispatch(contactAddressIdle());
    if (outcome !== Status.SUCCESS) {
      // What she typed stays for another try.
      showToastError('No se pudo agregar o editar la dirección');
      return;
    }
    onClose();
    void dispatch(getContactsThunk());
  };

  return (
    <ContactAddressFormModal
      isVisible={isVisible}
      setIsVisible={(isOpen) => isOpen || onClose()}
      title={address ? 'Editar dirección' : 'Añadir nueva dirección'}
      formButtonLabel={address ? 'Guardar' : 'Guardar nueva dirección'}
      formData={address && toFormData(address)}
      disableContactEdition
      onSubmit={save}
    />
  );
};

const toPlace = ({ internal_number = '', reference = '', ...values }: AddressValues) => ({
  street: values.street,
  external_number: values.external_number,
  internal_number,
  colony: values.colony,
  municipality: values.municipality,
  state: values.state,
  city: values.city,
  reference,
});

const toFormData = ({ street, postcode, ...address }: ContactRecordAddress) => ({
  ...address,
  street: [street].flat().join(' '),
  zip_code: postcode,
});
