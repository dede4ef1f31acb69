import type { ContactAddress } from '@/domain/clientOrders';
import { isSameContactAddress } from '@/domain/contactAddresses';
import type { Contact, ContactRecordAddress, CustomerNumber } from '@/domain/customer';
import {
  addContactAddress,
  deleteContactAddress,
  getSociaStoreOrderClientInfo,
} from '@/services/contactsService';
import { lookIfAllowed } from '@/services/request';

/** A new address of a client: it is there once, however often she tries or the network sends it. */
export const newContactAddress = (
  contactId: Contact['contact_id'],
  memberId: CustomerNumber,
  address: ContactAddress,
) => {
  const findAll = async (): Promise<ContactRecordAddress[]> => {
    const { addresses = [] } = await getSociaStoreOrderClientInfo(contactId, memberId);
    return addresses.filter((saved) => isSameContactAddress({ ...address, id: undefined }, saved));
  };
  let isSent = false;
  /** Answers what was saved, if anything was. What she had twice before stays. */
  const settle = async (): Promise<ContactRecordAddress | undefined> => {
    const [saved, ...twins] = await findAll();
    for (const { address_id } of isSent ? twins : []) {
      await deleteContactAddress(contactId, address_id).catch(() => {});
    }
    return saved;
  };
  const add = async (): Promise<ContactRecordAddress> => {
    const [known] = await lookIfAllowed('client', findAll, []);
    if (known) return known;
    isSent = true;
    const saved = await addContactAddress(contactId, address);
    return (await settle().catch(() => undefined)) ?? saved;
  };
  return { add, settle };
};
