import type { ContactAddress } from './clientOrders';
import type { Contact, ContactRecordAddress, CustomerAddress } from './customer';

/**
 * A client's address in the form of the customer's own, so that orders can go there. The ids of its
 * state and municipality are known once its postal code has been looked up.
 */
export const toCustomerAddress = (
  contact: Contact,
  address: ContactRecordAddress,
): CustomerAddress => {
  const { address_id, city, colony, postcode, reference, state, street } = address;
  const attributes = {
    municipality: address.municipality ?? '',
    external_number: address.external_number,
    internal_number: address.internal_number ?? '',
    colony,
    reference: reference ?? '',
  };
  return {
    address_id,
    contact_id: contact.contact_id,
    city,
    country_id: 'MX',
    custom_attributes: Object.entries(attributes).map(([attribute_code, value]) => ({
      attribute_code,
      value,
    })),
    // What a client never told may be left out, or null.
    firstname: contact.first_name ?? '',
    id: address_id,
    lastname: contact.last_name ?? '',
    postcode,
    region: { region: state, region_code: state, region_id: 0 },
    street: [street].flat(),
    mobile_telephone: contact.phone ?? '',
    default_shipping: false,
    default_billing: false,
    email: contact.email,
    reference,
  };
};

/** Whether an address of a client is the one that was sent; with an id, whether that one is as sent. */
export const isSameContactAddress = (
  { id, ...sent }: ContactAddress,
  { address_id, ...saved }: ContactRecordAddress,
): boolean => {
  // It follows from the postal code, and needn't come back.
  const municipality = saved.municipality || sent.municipality;
  const kept = new Map<string, unknown>(
    Object.entries({ ...saved, municipality, street: [saved.street].flat()[0] }),
  );
  return (
    (id === undefined || id === address_id) &&
    Object.entries(sent).every(([field, value]) => (value ?? '') === (kept.get(field) ?? ''))
  );
};
