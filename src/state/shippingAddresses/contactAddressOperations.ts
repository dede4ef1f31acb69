import type { ContactAddress } from '@/domain/clientOrders';
import { isSameContactAddress } from '@/domain/contactAddresses';
import type { Contact, ContactRecordAddress, CustomerNumber } from '@/domain/customer';
import {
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
import { newContactAddress } from './newContactAddress';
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
  save: (contactId: ContactId, customerId: CustomerNumber) => Promise<ContactRecordAddress>;
  /** Finds it should the answer be lost. */
  lookUp: (
    contactId: ContactId,
    customerId: CustomerNumber,
  ) => Promise<ContactRecordAddress | undefined>;
  success: string;
}

const saveContactAddress =
  ({ settleClient, save, lookUp, success }: Saving): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    let contactId: ContactId | undefined;
    const outcome = await dispatch(
      change<ContactRecordAddress>({
        record: CLIENTS,
        begin: contactAddressLoading,
        send: async (state) => {
          const customerId = selectUserCustomerId(state);
          contactId = await settleClient(customerId);
          const saved = await save(contactId, customerId);
          if (!saved) throw new Error('The address was not saved');
          return saved;
        },
        lookUp: async (state) =>
          contactId === undefined ? undefined : lookUp(contactId, selectUserCustomerId(state)),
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
    // Whoever waits for it sees it, and has the order sent there: one lost answer doesn't hide it.
    if (outcome.how === 'done' && !(await dispatch(getContactsThunk()))) {
      await dispatch(getContactsThunk());
    }
    return outcome;
  };

/** Adds an address to a client, with what changed about her, or to a new one. */
export const addNewContactAddressThunk = ({
  address,
  client,
}: {
  address: ContactAddress;
  client: ContactChanges | Omit<ContactFields, 'member_id'>;
}) => {
  let adding: ReturnType<typeof newContactAddress> | undefined;
  return saveContactAddress({
    settleClient: (customerId) =>
      'contact_id' in client
        ? updateClient(client, customerId, 'No se pudo agregar el contacto')
        : addClient({ ...client, member_id: customerId }),
    save: (contactId, customerId) => {
      adding = newContactAddress(contactId, customerId, { ...address, id: String(contactId) });
      return adding.add();
    },
    lookUp: async () => adding?.settle(),
    success: '¡Se agregó la dirección al contacto!',
  });
};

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
    lookUp: async (contactId, customerId) =>
      (await getSociaStoreOrderClientInfo(contactId, customerId)).addresses?.find((known) =>
        isSameContactAddress({ ...address, id: addressId }, known),
      ),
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
