import type { PostalCodeRecord } from './addresses';
import type { Contact, ContactRecordAddress, CustomerAddress } from './customer';

/**
 * A client's address in the form of the customer's own, so that orders can go there. Where it lies
 * comes from its postal code; one that is not known leaves what the client said.
 */
export const toCustomerAddress = (
  contact: Contact,
  address: ContactRecordAddress,
  place: PostalCodeRecord | null | undefined,
): CustomerAddress => {
  const { address_id, city, colony, postcode, reference, street } = address;
  const state = place?.state?.name ?? address.state;
  const attributes = {
    municipality: place?.municipality?.name ?? address.municipality ?? '',
    municipality_id: String(place?.municipality?.id ?? ''),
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
    firstname: contact.first_name,
    id: address_id,
    lastname: contact.last_name,
    postcode,
    region: { region: state, region_code: state, region_id: Number(place?.state?.id ?? 0) },
    street: [street].flat(),
    mobile_telephone: contact.phone,
    default_shipping: false,
    default_billing: false,
    email: contact.email,
    reference,
  };
};
