import { findCustomAttribute } from './attributes';
import type { CustomerAddress, PersonalData } from './customer';

/** Where a postal code lies. Its parts are missing where the backend doesn't know them. */
export interface PostalCodeRecord {
  municipality?: { id: number | string; name: string };
  city?: { name: string };
  state?: { id: number | string; name: string; internal_id: number | string };
  colonies?: { name: string }[];
}

/** What the fields of an address form hold. */
export interface AddressValues {
  setDefaultAddress?: boolean;
  setBillingAddress?: boolean;
  mobile_telephone?: string;
  telephone?: string;
  city: string;
  external_number: string;
  internal_number?: string;
  zip_code: string;
  street: string;
  reference?: string;
  colony: string;
  municipality: string;
  state: string;
}

/** An address as she has confirmed it in such a form. */
export interface AddressFormData {
  zip_code: string;
  street: string;
  external_number: string;
  internal_number?: string;
  city: string;
  /** Records of the postal code, or just the name that was typed. */
  state: NonNullable<PostalCodeRecord['state']> | { name: string };
  municipality: NonNullable<PostalCodeRecord['municipality']> | { name: string };
  colony?: { name: string };
  /** Ten digits. */
  mobile_telephone: string;
  reference?: string;
}

/** An address of the customer as it is saved. */
export interface AddressRequest {
  default_shipping: boolean;
  default_billing: boolean;
  mobile_telephone: string;
  city: string;
  external_number: string;
  internal_number: string;
  zip_code: string;
  street: string;
  reference?: string;
  colony?: { name: string };
  municipality?: { name: string };
  state?: { name: string };
}

export const createAddressRequest = (
  form: AddressValues,
  { address }: { address: PostalCodeRecord },
): AddressRequest => ({
  default_shipping: form.setDefaultAddress ?? false,
  default_billing: form.setBillingAddress ?? false,
  mobile_telephone: form.mobile_telephone || form.telephone || '',
  city: form.city,
  external_number: form.external_number,
  internal_number: form.internal_number || '-',
  zip_code: form.zip_code,
  street: form.street,
  reference: form.reference,
  colony: address.colonies?.find(({ name }) => name === form.colony),
  // Where the postal code doesn't tell them, she has typed them.
  municipality: address.municipality ?? named(form.municipality),
  state: address.state ?? named(form.state),
});

const named = (name: string) => (name ? { name } : undefined);

/** Where an order goes. */
export interface OrderAddress {
  city: string;
  colony: string;
  email: string;
  firstname: string;
  lastname: string;
  municipality?: string;
  municipality_id: string;
  postcode: string;
  reference: string;
  state_id: number | string;
  /** The state's other number, by which memberships are sent. */
  state_internal_id?: number | string;
  state: string;
  /** The first line only. */
  street: string;
  telephone: string;
  internal_number?: string;
  external_number: string;
}

/** Where the bag goes, for the totals with shipping. */
export interface MagentoShippingAddress {
  region: string;
  region_code: string;
  region_id: number;
  country_id: string;
  street: string[];
  postcode: string;
  city: string;
  firstname: string;
  lastname: string;
  email: string;
  telephone: string;
}

/** What a cart is told before its totals include the shipping. */
export interface ShippingInformation {
  addressInformation: {
    shipping_address: MagentoShippingAddress;
    billing_address: MagentoShippingAddress;
    shipping_carrier_code: string;
    shipping_method_code: string;
  };
}

/** Not everybody has told hers, and the backend may refuse an order without one. */
export const NO_SURNAME = '-';

/** A saved address in the two forms that an order needs. */
export const mapOrderShippingAddress = (
  address: CustomerAddress,
  personalData?: Pick<PersonalData, 'email'> | null,
): { orderAddress: OrderAddress; shippingAddress: MagentoShippingAddress } => {
  const { city, firstname, postcode, region, street } = address;
  const attribute = (code: string) => findCustomAttribute(code, address) ?? '';
  const recipient = {
    city,
    email: personalData?.email ?? '',
    firstname,
    lastname: address.lastname || NO_SURNAME,
    postcode,
    telephone: address.telephone ?? '',
  };
  return {
    orderAddress: {
      ...recipient,
      colony: attribute('colony'),
      municipality: attribute('municipality'),
      municipality_id: attribute('municipality_id'),
      reference: '',
      state_id: attribute('state_id'),
      state: attribute('state'),
      street: street[0] ?? '',
      internal_number: attribute('internal_number'),
      external_number: attribute('external_number'),
    },
    shippingAddress: {
      ...recipient,
      region: region.region,
      region_code: region.region_code,
      region_id: region.region_id,
      country_id: address.country_id,
      street,
    },
  };
};
