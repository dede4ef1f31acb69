import { toCustomerAddress } from '@/domain/contactAddresses';
import type { Contact, CustomerAddress } from '@/domain/customer';
import {
  type ContactFields,
  createNewContact,
  deleteContactAddress,
  getSociaStoreContacts,
  updateContact,
} from '@/services/contactsService';
import { lookUpPostalCode } from '@/state/cache/cacheOperations';
import type { AppThunk } from '@/state/store';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { selectUserCustomerId } from './userSelectors';
import { removeContactAddress, setUserContacts, setUserContactsAddresses } from './userSlice';

type ClientForm = Omit<ContactFields, 'member_id'>;

const loads = latestOfCustomer();

/** Loads a member's clients, and their addresses in the form of her own. Answers whether it worked. */
export const getContactsThunk = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  if (!customerId) return false;
  const isAwaited = loads.begin();
  try {
    const contacts = await getSociaStoreContacts(customerId);
    // Who they are needn't wait for where their addresses lie.
    if (isAwaited()) dispatch(setUserContacts(contacts));
    const addresses = await dispatch(buildContactAddresses(contacts));
    if (isAwaited()) dispatch(setUserContactsAddresses(addresses));
    return true;
  } catch (error) {
    logWarning({ message: 'Error getting user contacts', error, customerId });
    return false;
  }
};

const buildContactAddresses =
  (contacts: Contact[]): AppThunk<Promise<CustomerAddress[]>> =>
  (dispatch) =>
    Promise.all(
      contacts.flatMap((contact) =>
        (contact.addresses ?? []).filter(Boolean).map(async (address) => {
          // Whoever sends an order there asks again.
          const place = await dispatch(lookUpPostalCode(address.postcode)).catch(() => null);
          return toCustomerAddress(contact, address, place);
        }),
      ),
    );

export const createNewContactThunk =
  ({ first_name, last_name, phone, email }: ClientForm): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const member_id = selectUserCustomerId(getState());
    if (!member_id) return;
    const isSameSession = watchSession();
    const created = await createNewContact({ member_id, first_name, last_name, phone, email });
    if (!isSameSession()) return;
    if (created) {
      showToastSuccess('¡Cliente agregado correctamente!');
      void dispatch(getContactsThunk());
      return;
    }
    logWarning({ message: 'Error creating user contact', customerId: member_id });
    showToastError('Se produjo un problema al intentar agregar el nuevo cliente');
  };

/** Answers whether the changes were saved; nothing while nobody is signed in. */
export const updateContactThunk =
  ({
    contact_id,
    first_name,
    last_name,
    phone,
    email,
  }: ClientForm & Pick<Contact, 'contact_id'>): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const member_id = selectUserCustomerId(getState());
    if (!member_id) return undefined;
    const isSameSession = watchSession();
    const fields = { member_id, contact_id, first_name, last_name, phone, email };
    const updated = await updateContact(fields);
    if (!isSameSession()) return Boolean(updated);
    if (updated) {
      showToastSuccess('¡Cliente actualizado correctamente!');
      void dispatch(getContactsThunk());
      return true;
    }
    logWarning({
      message: 'Error updating user contact',
      error: 'Error updating user client',
      customerId: member_id,
    });
    showToastError('Se produjo un problema al intentar actualizar cliente');
    return false;
  };

/** The client's own record keeps the address until the clients are loaded again. */
export const deleteContactAddressThunk =
  (
    contactId: Contact['contact_id'],
    addressId: NonNullable<CustomerAddress['address_id']>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const customerId = selectUserCustomerId(getState());
    if (!customerId) return;
    const isSameSession = watchSession();
    try {
      await deleteContactAddress(contactId, addressId);
      if (isSameSession()) dispatch(removeContactAddress(addressId));
    } catch (error) {
      logWarning({ error, customerId });
    }
  };
