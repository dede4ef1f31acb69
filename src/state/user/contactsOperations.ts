import type { Contact, CustomerAddress } from '@/domain/customer';
import {
  type ContactChanges,
  type ContactFields,
  createNewContact,
  deleteContactAddress,
  findSavedContact,
  getSociaStoreContacts,
  updateContact,
} from '@/services/contactsService';
import { validateZipCodeAddresses } from '@/state/cache/cacheOperations';
import { change, load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { selectUserCustomerId } from './userSelectors';
import {
  contactAdded,
  contactChanged,
  fetchContactsStatusFailed,
  fetchContactsStatusLoading,
  fetchContactsStatusSuccess,
  removeContactAddress,
  setUserContacts,
} from './userSlice';

/** A member's clients and their addresses: what she changes is sent in the order in which she did. */
export const CLIENTS = 'clients';
const reads = latestOfCustomer();

/** Loads a member's clients with their addresses. Answers whether it worked. */
export const getContactsThunk = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  if (!customerId) return false;
  const { how } = await dispatch(
    load(reads, {
      record: CLIENTS,
      begin: fetchContactsStatusLoading,
      read: async () => dispatch(withMunicipalities(await getSociaStoreContacts(customerId))),
      done: (contacts) => (dispatch) => {
        dispatch(setUserContacts(contacts));
        dispatch(fetchContactsStatusSuccess());
      },
      fail: (error) => {
        logWarning({ message: 'Error getting user contacts', error, customerId });
        return fetchContactsStatusFailed();
      },
    }),
  );
  return how !== 'failed';
};

/** No order can go to an address without its municipality. Where it names none, its postal code tells. */
const withMunicipalities =
  (contacts: Contact[]): AppThunk<Promise<Contact[]>> =>
  async (dispatch) => {
    const lacking = contacts
      .flatMap(({ addresses = [] }) => addresses)
      .filter(({ municipality, postcode }) => !municipality && postcode)
      .map(({ postcode }) => postcode);
    const places = await dispatch(validateZipCodeAddresses([...new Set(lacking)]));
    const names = new Map(places.map((place) => [place?.postcode, place?.municipality?.name]));
    return contacts.map((contact) => ({
      ...contact,
      addresses: contact.addresses?.map((address) => ({
        ...address,
        municipality: address.municipality || names.get(address.postcode),
      })),
    }));
  };

/** Answers whether she was saved; nothing while nobody is signed in. */
export const createNewContactThunk =
  ({
    first_name,
    last_name,
    phone,
    email,
  }: Omit<ContactFields, 'member_id'>): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const member_id = selectUserCustomerId(getState());
    if (!member_id) return undefined;
    const person = { member_id, first_name, last_name, phone, email };
    const { how } = await dispatch(
      change({
        record: CLIENTS,
        send: async () => saved(await createNewContact(person)),
        lookUp: async () => (await findSavedContact(person)) ?? undefined,
        // Reading them anew may fail.
        done: contactAdded,
        success: '¡Cliente agregado correctamente!',
        fail: () => logWarning({ message: 'Error creating user contact', customerId: member_id }),
        failure: 'Se produjo un problema al intentar agregar el nuevo cliente',
      }),
    );
    // Where nobody knows, she sees in the list whether the client is there.
    if (how === 'done' || how === 'unknown') void dispatch(getContactsThunk());
    return how === 'done';
  };

/** Answers whether the changes were saved; nothing while nobody is signed in. */
export const updateContactThunk =
  ({ contact_id, ...changes }: ContactChanges): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const member_id = selectUserCustomerId(getState());
    if (!member_id) return undefined;
    const save = async () => saved(await updateContact({ ...changes, contact_id, member_id }));
    const { how } = await dispatch(
      change({
        record: CLIENTS,
        send: save,
        // The same changes do no harm when they are made twice.
        lookUp: save,
        done: () => contactChanged({ contact_id, ...changes }),
        success: '¡Cliente actualizado correctamente!',
        fail: () =>
          logWarning({
            message: 'Error updating user contact',
            error: 'Error updating user client',
            customerId: member_id,
          }),
        failure: 'Se produjo un problema al intentar actualizar cliente',
      }),
    );
    if (how === 'done') void dispatch(getContactsThunk());
    return how === 'done';
  };

const saved = (contact: Contact | null): Contact => {
  if (!contact) throw new Error('The client was not saved');
  return contact;
};

export const deleteContactAddressThunk =
  (
    contactId: Contact['contact_id'],
    addressId: NonNullable<CustomerAddress['address_id']>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const customerId = selectUserCustomerId(getState());
    if (!customerId) return;
    await dispatch(
      change({
        record: CLIENTS,
        send: () => deleteContactAddress(contactId, addressId),
        done: () => removeContactAddress(addressId),
        fail: (error) =>
          logWarning({ message: 'Error deleting contact address', error, customerId }),
      }),
    );
  };
