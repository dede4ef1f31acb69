import type { ContactAddress } from '@/domain/clientOrders';
import { isSameContactAddress } from '@/domain/contactAddresses';
import type { Contact, ContactRecordAddress, CustomerNumber } from '@/domain/customer';
import {
  addContactAddress,
  type ContactChanges,
  type ContactFields,
  createNewContact,
  editContactAddress,
  getSociaStoreOrderClientInfo,
  updateContact,
} from '@/services/contactsService';
import { change, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { CLIENTS, getContactsThunk } from '@/state/user/contactsOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import {
  contactAddressFailed,
  contactAddressLoading,
  contactAddressSuccess,
} from './shippingAddressesSlice';

type ContactId = Contact['contact_id'];

/** A failure whose message is meant for her. */
class ToldFailure extends Error {}

interface Saving {
  /** Answers whose address it is, once that is settled. */
  settleClient: (customerId: CustomerNumber) => Promise<ContactId>;
  save: (contactId: ContactId) => Promise<ContactRecordAddress>;
  /** What was sent, to find it again should the answer be lost. */
  address: ContactAddress;
  success: string;
}

const saveContactAddress =
  ({ settleClient, save, address, success }: Saving): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    let contactId: ContactId | undefined;
    const outcome = await dispatch(
      change<ContactRecordAddress>({
        record: CLIENTS,
        begin: contactAddressLoading,
        send: async (state) => {
          contactId = await settleClient(selectUserCustomerId(state));
          const saved = await save(contactId);
          if (!saved) throw new Error('The address was not saved');
          return saved;
        },
        lookUp: async (state) => {
          if (contactId === undefined) return undefined;
          const client = await getSociaStoreOrderClientInfo(contactId, selectUserCustomerId(state));
          return client.addresses?.find((known) => isSameContactAddress(address, known));
        },
        done: () => {
          withoutAddress.clear();
          return contactAddressSuccess();
        },
        success,
        fail: contactAddressFailed,
        failure: (error) =>
          error instanceof ToldFailure
            ? error.message
            : 'No se pudo agregar una nueva dirección al contacto',
      }),
    );
    // Whoever waits for it sees it.
    if (outcome.how === 'done') await dispatch(getContactsThunk());
    return outcome;
  };

/** Adds an address to a client, with what changed about her, or to a new one. */
export const addNewContactAddressThunk = ({
  address,
  client,
}: {
  address: ContactAddress;
  client: ContactChanges | Omit<ContactFields, 'member_id'>;
}) =>
  saveContactAddress({
    settleClient: (customerId) =>
      'contact_id' in client
        ? updateClient(client, customerId, 'No se pudo agregar el contacto')
        : addClient({ ...client, member_id: customerId }),
    save: (contactId) => addContactAddress(contactId, { ...address, id: String(contactId) }),
    address,
    success: '¡Se agregó la dirección al contacto!',
  });

/** Changes an address of a client and, where something changed about her, the client. */
export const editContactAddressThunk = ({
  address,
  addressId,
  client,
}: {
  address: ContactAddress;
  addressId: NonNullable<ContactAddress['id']>;
  client: ContactChanges;
}) =>
  saveContactAddress({
    settleClient: (customerId) =>
      updateClient(client, customerId, 'No se pudo editar la información del contacto'),
    save: (contactId) => editContactAddress(address, contactId, addressId),
    address: { ...address, id: addressId },
    success: '¡Se modificó la dirección del contacto!',
  });

/** Only what changed is sent: a client may lack a surname or a telephone, and keeps lacking it. */
const updateClient = async (
  client: ContactChanges,
  member_id: CustomerNumber,
  failure: string,
): Promise<ContactId> => {
  const { contact_id, ...changes } = client;
  const hasChanged = Object.values(changes).some((value) => value !== undefined);
  if (hasChanged && !(await updateContact({ ...client, member_id })))
    throw new ToldFailure(failure);
  return contact_id;
};

/** The new client whose address was refused: another attempt must not make a second one of her. */
const withoutAddress = new Map<string, ContactId>();

const addClient = async (fields: ContactFields): Promise<ContactId> => {
  const key = JSON.stringify(fields);
  const id = withoutAddress.get(key) ?? (await createNewContact(fields))?.contact_id;
  if (id === undefined) throw new ToldFailure('No se pudo agregar el contacto');
  withoutAddress.set(key, id);
  return id;
};
