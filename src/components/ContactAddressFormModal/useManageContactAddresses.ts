import { useDispatch } from 'react-redux';
import type { Contact, CustomerAddress } from '@/domain/customer';
import { getAddressValuesFromCustomAttributes } from '@/domain/deliveryAddresses';
import { showAlert } from '@/platform/dialog';
import { outcomeOf } from '@/state/outcomeOf';
import {
  addNewContactAddressThunk,
  editContactAddressThunk,
} from '@/state/shippingAddresses/contactAddressOperations';
import { selectAddContactAddressStatus } from '@/state/shippingAddresses/shippingAddressesSelectors';
import { contactAddressIdle } from '@/state/shippingAddresses/shippingAddressesSlice';
import type { AppDispatch, AppThunk } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { getUserSelector, selectUserCustomerId } from '@/state/user/userSelectors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import type { ContactAddressValues } from './ContactAddressFormModal';

/** Saves what a member typed into the form of a client's address. Both answer whether it worked. */
export const useManageContactAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  return {
    onSubmitAddingNewAddress: (values: ContactAddressValues) => dispatch(addAddress(values)),
    onSubmitEditingAddress: (stored: CustomerAddress, values: ContactAddressValues) =>
      dispatch(editAddress(stored, values)),
  };
};

const addAddress =
  (values: ContactAddressValues): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const client = dispatch(findClient(values.contact_id));
    if (client && isChanged(client, values) && !(await confirmChange(client))) return false;
    const person = toPerson(values);
    const customerId = selectUserCustomerId(getState());
    const operation = addNewContactAddressThunk({
      address: {
        ...toPlace(values),
        zip_code: values.zip_code,
        firstname: person.first_name,
        lastname: person.last_name,
        mobile_telephone: person.phone,
      },
      customerId,
      contactData: { ...person, email: client?.email, member_id: customerId },
      contactId: client?.contact_id,
    });
    return dispatch(save(operation));
  };

const editAddress =
  (stored: CustomerAddress, values: ContactAddressValues): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { contact_id, address_id } = stored;
    if (contact_id === undefined || address_id === undefined) return false;
    const client = dispatch(findClient(contact_id));
    const typed = toPlace(values);
    const attributes = getAddressValuesFromCustomAttributes(stored);
    const operation = editContactAddressThunk({
      address: {
        city: typed.city || stored.city,
        colony: typed.colony || attributes.colony,
        external_number: typed.external_number || attributes.external_number,
        internal_number: typed.internal_number || attributes.internal_number,
        municipality: typed.municipality || attributes.municipality,
        postcode: values.zip_code || stored.postcode,
        reference: typed.reference || attributes.reference,
        state: typed.state || stored.region.region,
        street: typed.street || stored.street.join(' '),
      },
      contactId: contact_id,
      addressId: address_id,
      shouldUpdateContact: client !== undefined && isChanged(client, values),
      contactData: {
        ...toPerson(values),
        email: client?.email,
        contact_id,
        member_id: selectUserCustomerId(getState()),
      },
    });
    return dispatch(save(operation));
  };

const findClient =
  (id?: Contact['contact_id']): AppThunk<Contact | undefined> =>
  (_dispatch, getState) =>
    getUserSelector(getState()).contacts.find(
      ({ contact_id }) => String(contact_id) === String(id),
    );

const save =
  (operation: AppThunk<Promise<void>>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const outcome = await dispatch(outcomeOf(operation, selectAddContactAddressStatus));
    dispatch(contactAddressIdle());
    if (outcome !== Status.SUCCESS) return false;
    void dispatch(getContactsThunk());
    return true;
  };

const toPerson = ({
  firstname = '',
  lastname = '',
  mobile_telephone = '',
}: ContactAddressValues) => ({
  first_name: firstname,
  last_name: lastname,
  phone: mobile_telephone,
});

const toPlace = ({ internal_number = '', reference = '', ...values }: ContactAddressValues) => ({
  street: values.street,
  external_number: values.external_number,
  internal_number,
  colony: values.colony,
  municipality: values.municipality,
  state: values.state,
  city: values.city,
  reference,
});

/** The same number is written with the country's code in some places, and without it in others. */
const isChanged = ({ first_name, last_name, phone }: Contact, values: ContactAddressValues) =>
  first_name !== values.firstname ||
  last_name !== values.lastname ||
  removeCountryNumber(phone) !== removeCountryNumber(values.mobile_telephone);

const confirmChange = ({ first_name = '', last_name = '' }: Contact) =>
  new Promise<boolean>((resolve) =>
    showAlert({
      title: 'Cambiar información del contacto',
      message: `Estás por cambiar información del contacto ${first_name} ${last_name}`,
      buttons: [
        { text: 'Confirmar', onPress: () => resolve(true) },
        { text: 'Cancelar', style: 'cancel', onPress: () => resolve(false) },
      ],
    }),
  );
