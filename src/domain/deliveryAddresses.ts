import { CUSTOM_ATTRIBUTE_NAMES, MAX_ZIP_CODE_LENGTH } from '@/config/constants';
import { getFormattedAddress } from '@/utils/formatting';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import {
  ADDRESS_NUMBER_REGEX,
  AT_LEAST_ONE_ALPHANUMERICAL_REGEX,
  phoneLengthValidation,
  STREET_REGEX,
  SYMBOLS_REGEX,
} from '@/utils/validationRules';
import { withoutAccents } from '@/utils/withoutAccents';
import {
  type AddressFormData,
  type AddressRequest,
  NO_SURNAME,
  type PostalCodeRecord,
} from './addresses';
import { findCustomAttribute } from './attributes';
import type { CustomerAddress } from './customer';
import type { DeliveryEstimate } from './delivery';

/** Where an address lies; absent while its postal code could not be looked up. */
export type AddressPlace = (PostalCodeRecord & { postcode: string }) | undefined;

/** Empty when nobody could be asked, null where the backend says nothing, or refuses to. */
export type AddressEstimate = Partial<DeliveryEstimate> | null;

/** Whether the backend has answered; before that there is none, or an empty one. */
export const isEstimated = (estimate?: AddressEstimate): boolean =>
  estimate === null || estimate?.id !== undefined || estimate?.minimumDays !== undefined;

/** What an address needs before an order can go there, by the names that the customer reads. */
const ADDRESS_ATTRIBUTES = {
  POSCODE: { key: 'postcode', name: 'Código postal' },
  STREET: { key: 'street', name: 'Calle' },
  CITY: { key: 'city', name: 'Ciudad' },
  EXTERNAL_NUMBER: { key: 'external_number', name: 'Número exterior' },
  MUNICIPALITY: { key: 'municipality', name: 'Municipalidad' },
  PHONE: { key: 'phone', name: 'Teléfono celular' },
} as const;

/** Nobody delivers there, as far as is known. */
export const INVALID_ESTIMATION = 'INVALID_ESTIMATION';

type CheckedField =
  (typeof ADDRESS_ATTRIBUTES)[keyof typeof ADDRESS_ATTRIBUTES]['key'] | typeof INVALID_ESTIMATION;

type AddressFieldsValidation = Record<CheckedField, { valid: boolean; name: string }>;

/** Checks the address at a position of the customer's own or of her clients' list. */
export const getAddressFieldsValidation = (
  index: number,
  address: CustomerAddress,
  isContactAddress: boolean,
  contactEstimates?: (AddressEstimate | undefined)[],
  estimates?: (AddressEstimate | undefined)[],
): AddressFieldsValidation => {
  const { external_number, municipality } = getAddressValuesFromCustomAttributes(address);
  const phone = isContactAddress ? address.mobile_telephone : address.telephone;
  const estimate = (isContactAddress ? contactEstimates : estimates)?.[index];
  const { POSCODE, STREET, CITY, EXTERNAL_NUMBER, MUNICIPALITY, PHONE } = ADDRESS_ATTRIBUTES;
  const check = ({ name }: { name: string }, valid: boolean) => ({ valid, name });
  return {
    postcode: check(POSCODE, address.postcode?.length === MAX_ZIP_CODE_LENGTH),
    street: check(STREET, STREET_REGEX.test(withoutBlanks(address.street?.[0]))),
    city: check(CITY, isPlaceName(address.city)),
    external_number: check(
      EXTERNAL_NUMBER,
      ADDRESS_NUMBER_REGEX.test(withoutBlanks(external_number)),
    ),
    municipality: check(MUNICIPALITY, isPlaceName(municipality)),
    phone: check(PHONE, isWholeNumber(phone)),
    [INVALID_ESTIMATION]: check(
      { name: INVALID_ESTIMATION },
      Boolean(estimate?.minimumDays && estimate.maximumDays),
    ),
  };
};

const isWholeNumber = (phone?: string | null) =>
  removeCountryNumber(phone).length >= (phoneLengthValidation.minLength?.value ?? 0);

/** No order is taken from whom nobody can call. What was noted down years ago may lack digits. */
export const canBeCalled = ({ telephone }: CustomerAddress): boolean => isWholeNumber(telephone);

// What isn't told of an address is left out, or null.

const withoutBlanks = (text?: string | null) => (text ?? '').replace(/\s/g, '');

/** Querétaro, Güémez and San Juan (Centro) are places too. */
const isPlaceName = (text?: string | null) => {
  const letters = withoutAccents(text ?? '').replace(SYMBOLS_REGEX, '');
  return AT_LEAST_ONE_ALPHANUMERICAL_REGEX.test(letters);
};

export const getAddressValuesFromCustomAttributes = (address: CustomerAddress) => {
  const { MUNICIPALITY, EXTERNAL_NUMBER, INTERNAL_NUMBER, COLONY, REFERENCE } =
    CUSTOM_ATTRIBUTE_NAMES;
  const attribute = (code: string) => findCustomAttribute(code, address) ?? '';
  return {
    municipality: attribute(MUNICIPALITY),
    external_number: attribute(EXTERNAL_NUMBER),
    internal_number: attribute(INTERNAL_NUMBER),
    colony: attribute(COLONY),
    reference: attribute(REFERENCE),
  };
};

/** In one line. */
export const tellAddress = (address: CustomerAddress): string => {
  const { external_number, internal_number, colony, municipality } =
    getAddressValuesFromCustomAttributes(address);
  return getFormattedAddress({
    street: address.street[0] ?? '',
    externalNumber: external_number,
    internalNumber: internal_number,
    colony,
    municipality,
    state: address.region.region,
  });
};

export const tellRecipient = (address: Pick<CustomerAddress, 'firstname' | 'lastname'>): string =>
  [address.firstname, address.lastname === NO_SURNAME ? '' : address.lastname].join(' ').trim();

export const getBillingAddress = (addresses: CustomerAddress[] = []): CustomerAddress | undefined =>
  addresses.find(({ default_billing }) => default_billing) ?? addresses[0];

export const getShippingAddress = (
  addresses: CustomerAddress[] = [],
): CustomerAddress | undefined =>
  addresses.find(({ default_shipping }) => default_shipping) ?? addresses[0];

export const getFormAddressFromCustomerAddress = (address: CustomerAddress): AddressFormData => {
  const { colony, municipality, ...values } = getAddressValuesFromCustomAttributes(address);
  return {
    ...values,
    // An address without an inner number is saved with a dash.
    internal_number: values.internal_number === '-' ? '' : values.internal_number,
    city: address.city,
    state: { name: address.region.region },
    colony: { name: colony },
    municipality: { name: municipality },
    street: address.street[0] ?? '',
    zip_code: address.postcode,
    mobile_telephone: removeCountryNumber(address.telephone),
  };
};

/** Whether an address of hers is the one that was sent to be saved, whatever it is used for. */
export const isSamePlace = (request: AddressRequest, address: CustomerAddress): boolean => {
  const saved = getAddressValuesFromCustomAttributes(address);
  // With an entry for every part of a request, none that is added later can be forgotten.
  const isKept: Record<keyof AddressRequest, boolean> = {
    zip_code: request.zip_code === address.postcode,
    street: request.street === address.street[0],
    external_number: request.external_number === saved.external_number,
    internal_number:
      request.internal_number.replace('-', '') === saved.internal_number.replace('-', ''),
    colony: request.colony?.name === saved.colony,
    city: request.city === address.city,
    municipality: isKeptName(request.municipality, saved.municipality),
    state: isKeptName(request.state, address.region.region),
    reference: (request.reference ?? '') === saved.reference,
    mobile_telephone: request.mobile_telephone === address.telephone,
    default_shipping: true,
    default_billing: true,
  };
  return Object.values(isKept).every(Boolean);
};

/** What has an id follows from the postal code, and others may write its name otherwise. */
const isKeptName = (sent: { name: string } | undefined, kept: string) =>
  sent === undefined || 'id' in sent || sent.name === kept;

/** Whether it is there with all that was said about it. */
export const isSavedAs = (request: AddressRequest, address: CustomerAddress): boolean =>
  isSamePlace(request, address) &&
  request.default_shipping === (address.default_shipping === true) &&
  request.default_billing === (address.default_billing === true);
