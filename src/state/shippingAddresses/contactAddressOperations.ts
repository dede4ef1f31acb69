import type { ContactAddress } from '@/domain/clientOrders';
import type { Contact, CustomerNumber } from '@/domain/customer';
import {
  addContactAddress,
  type ContactFields,
  createNewContact,
  editContactAddress,
  updateContact,
} from '@/services/contactsService';
import { getPostalCodeDataForAddresses } from '@/state/checkoutStores/checkoutStoresOperations';
import { runChange, ToldFailure } from './runChange';
import {
  contactAddressFailed,
  contactAddressLoading,
  contactAddressSuccess,
} from './shippingAddressesSlice';

type ContactId = Contact['contact_id'];

/** What a member types into the form of a client's address. */
export interface ContactAddressForm {
  firstname: string;
  lastname: string;
  /** Ten digits. */
  mobile_telephone: string;
  zip_code: string;
  street: string;
  external_number: string;
  internal_number: string;
  colony: string;
  municipality: string;
  state: string;
  city: string;
  reference: string;
}

const saving = {
  loading: contactAddressLoading,
  success: contactAddressSuccess,
  failed: contactAddressFailed,
  failure: 'No se pudo agregar una nueva dirección al contacto',
};

/** Adds an address to a client; without a client's id, to a new client. */
export const addNewContactAddressThunk = ({
  address,
  customerId,
  contactData,
  contactId,
}: {
  address: ContactAddressForm;
  customerId: CustomerNumber;
  contactData: ContactFields;
  contactId?: ContactId;
}) =>
  runChange({
    ...saving,
    done: '¡Se agregó la dirección al contacto!',
    change: async (dispatch) => {
      const id = contactId
        ? (await updateContact({ ...contactData, contact_id: contactId })) && contactId
        : await addContact({
            first_name: address.firstname,
            last_name: address.lastname,
            member_id: customerId,
            phone: address.mobile_telephone,
          });
      if (!id) throw new ToldFailure('No se pudo agregar el contacto');
      requireAnswer(await addContactAddress(id, toContactAddress(address, id)));
      withoutAddress.clear();
      void dispatch(getPostalCodeDataForAddresses());
    },
  });

/** The new client whose address was refused: another attempt must not make a second one of her. */
const withoutAddress = new Map<string, ContactId>();

const addContact = async (fields: ContactFields): Promise<ContactId | undefined> => {
  const key = JSON.stringify(fields);
  const id = withoutAddress.get(key) ?? (await createNewContact(fields))?.contact_id;
  if (id) withoutAddress.set(key, id);
  return id;
};

/** Changes an address and, where her name or phone number changed too, the client. */
export const editContactAddressThunk = ({
  address,
  contactId,
  addressId,
  shouldUpdateContact,
  contactData,
}: {
  address: ContactAddress;
  contactId: ContactId;
  addressId: NonNullable<ContactAddress['id']>;
  shouldUpdateContact: boolean;
  contactData?: ContactFields & { contact_id: ContactId };
}) =>
  runChange({
    ...saving,
    done: '¡Se modificó la dirección del contacto!',
    change: async (dispatch) => {
      const changed = shouldUpdateContact ? contactData : undefined;
      if (changed && !(await updateContact(changed))) {
        throw new ToldFailure('No se pudo editar la información del contacto');
      }
      requireAnswer(await editContactAddress(address, contactId, addressId));
      if (changed) void dispatch(getPostalCodeDataForAddresses());
    },
  });

const toContactAddress = (form: ContactAddressForm, contactId: ContactId): ContactAddress => {
  const { firstname, lastname, mobile_telephone, zip_code, ...place } = form;
  return { ...place, postcode: zip_code, id: String(contactId) };
};

/** An empty answer says that nothing was saved. */
const requireAnswer = (answer: unknown) => {
  if (!answer) throw new Error('The address was not saved');
};
