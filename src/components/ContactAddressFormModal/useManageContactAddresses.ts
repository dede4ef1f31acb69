import { useDispatch } from 'react-redux';
import type { ContactAddress } from '@/domain/clientOrders';
import type { Contact, CustomerAddress } from '@/domain/customer';
import { getAddressValuesFromCustomAttributes } from '@/domain/deliveryAddresses';
import { showAlert } from '@/platform/dialog';
import type { ContactChanges } from '@/services/contactsService';
import type { Outcome } from '@/state/operations';
import {
  addNewContactAddressThunk,
  editContactAddressThunk,
} from '@/state/shippingAddresses/contactAddressOperations';
import type { AppDispatch, AppThunk } from '@/state/store';
import { getUserSelector } from '@/state/user/userSelectors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import type { ContactAddressValues } from './ContactAddressFormModal';

/** Saves what a member typed into the form of a client's address. Both answer how it went. */
export const useManageContactAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  return {
    onSubmitAddingNewAddress: (values: ContactAddressValues) => dispatch(addAddress(values)),
    onSubmitEditingAddress: (stored: CustomerAddress, values: ContactAddressValues) =>
      dispatch(editAddress(stored, values)),
  };
};

const addAddress =
  (values: ContactAddressValues): AppThunk<Promise<Outcome['how']>> =>
  async (dispatch) => {
    const known = dispatch(findClient(values.contact_id));
    const changes = known && findChanges(known, values);
    if (known && hasAny(changes) && !(await confirmChange(known))) return 'late';
    const client = values.contact_id
      ? { ...changes, contact_id: values.contact_id }
      : {
          first_name: values.firstname ?? '',
          last_name: values.lastname ?? '',
          phone: values.mobile_telephone ?? '',
        };
    const outcome = await dispatch(addNewContactAddressThunk({ address: toPlace(values), client }));
    return outcome.how;
  };

const editAddress =
  (stored: CustomerAddress, values: ContactAddressValues): AppThunk<Promise<Outcome['how']>> =>
  async (dispatch) => {
    const { contact_id, address_id } = stored;
    if (contact_id === undefined || address_id === undefined) return 'late';
    const client = dispatch(findClient(contact_id));
    const typed = toPlace(values);
    const attributes = getAddressValuesFromCustomAttributes(stored);
    const outcome = await dispatch(
      editContactAddressThunk({
        address: {
          city: typed.city || stored.city,
          colony: typed.colony || attributes.colony,
          external_number: typed.external_number || attributes.external_number,
          // She may empty these two: her client's new home has neither.
          internal_number: values.internal_number ?? attributes.internal_number,
          municipality: typed.municipality || attributes.municipality,
          postcode: typed.postcode || stored.postcode,
          reference: values.reference ?? attributes.reference,
          state: typed.state || stored.region.region,
          street: typed.street || stored.street.join(' '),
        },
        addressId: address_id,
        client: { ...(client && findChanges(client, values)), contact_id },
      }),
    );
    return outcome.how;
  };

const findClient =
  (id?: Contact['contact_id']): AppThunk<Contact | undefined> =>
  (_dispatch, getState) =>
    getUserSelector(getState()).contacts.find(
      ({ contact_id }) => String(contact_id) === String(id),
    );

const toPlace = (values: ContactAddressValues): ContactAddress => ({
  street: values.street,
  external_number: values.external_number,
  internal_number: values.internal_number ?? '',
  colony: values.colony,
  municipality: values.municipality,
  state: values.state,
  city: values.city,
  postcode: values.zip_code,
  reference: values.reference ?? '',
});

/**
 * What the form says otherwise than the client's record. A field that she left empty, or that the
 * form doesn't ask for, changes nothing.
 */
const findChanges = (
  client: Contact,
  { firstname, lastname, mobile_telephone }: ContactAddressValues,
): Omit<ContactChanges, 'contact_id'> => {
  // The same number is written with the country's code in some places, and without it in others.
  const phone = removeCountryNumber(mobile_telephone);
  return {
    ...(firstname && firstname !== client.first_name && { first_name: firstname }),
    ...(lastname && lastname !== client.last_name && { last_name: lastname }),
    ...(phone && phone !== removeCountryNumber(client.phone) && { phone }),
  };
};

const hasAny = (changes: object = {}) => Object.keys(changes).length > 0;

const confirmChange = ({ first_name, last_name }: Contact) =>
  new Promise<boolean>((resolve) =>
    showAlert({
      title: 'Cambiar información del contacto',
      message: `Estás por cambiar información del contacto ${first_name ?? ''} ${last_name ?? ''}`,
      buttons: [
        { text: 'Confirmar', onPress: () => resolve(true) },
        { text: 'Cancelar', style: 'cancel', onPress: () => resolve(false) },
      ],
    }),
  );
