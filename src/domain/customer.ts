import type { DeliveryEstimate } from './delivery';
import type { CustomAttribute } from './product';

/** The number that the customer knows ("ID socia"); it names her in most of the backend's paths. */
export type CustomerNumber = string;
/** The backend's own id of the customer's record; only carts use it. */
export type CustomerRecordId = number;

export interface CustomerAddress {
  id: number | string;
  firstname: string;
  lastname: string;
  street: string[];
  city: string;
  postcode: string;
  telephone?: string;
  country_id: string;
  region: { region: string; region_code: string; region_id: number };
  default_shipping?: boolean;
  default_billing?: boolean;
  custom_attributes?: CustomAttribute[];
  /** From `address_id` on, only the addresses of a member's clients have these. */
  address_id?: number | string;
  contact_id?: number | string;
  mobile_telephone?: string;
  email?: string;
  reference?: string;
}

/** The profile of the signed-in customer. */
export interface CustomerData {
  id: CustomerRecordId;
  email: string;
  firstname: string;
  lastname: string;
  dob?: string;
  /** Tells members from customers; null for an account without a group. */
  group_id: number | null;
  store_id?: number;
  segments?: string[];
  custom_attributes?: CustomAttribute[];
  addresses?: CustomerAddress[];
}

export interface PersonalData {
  firstName: string;
  fatherLastName: string;
  motherLastName: string;
  email: string;
  dob: string;
  mobileTelephone: string;
}

/** What the device remembers of the user between starts. */
export interface StoredUserState {
  isSocia: boolean;
  customerData: Partial<CustomerData>;
  estimates?: DeliveryEstimate | null;
  customerId: CustomerNumber;
  personalData: PersonalData | null;
  selectedStore?: number;
  cmToken: string | null;
  clientMode: boolean;
  tutorialsEnabled?: boolean;
}

/** A member's client. */
export interface Contact {
  contact_id: number | string;
  first_name: string;
  last_name: string;
  phone: string;
  email?: string;
  addresses?: ContactRecordAddress[];
}

export interface ContactRecordAddress {
  address_id: number | string;
  street: string | string[];
  city: string;
  postcode: string;
  external_number: string;
  internal_number?: string;
  colony: string;
  reference?: string;
  municipality?: string;
  state: string;
}

export interface AffiliationInformation {
  socia: boolean;
  affiliation_status: {
    remaining_days: number | null;
    display_alert: boolean;
    alert_message: string;
    socia_segment: string;
    affiliation_end_date: string;
    subscription_end_date: string;
    consolidated_affiliation_end_date: string;
    employee: boolean;
  };
  /** When to ask again, in milliseconds since 1970. */
  nextStatusCheckTime?: number;
}

/** The day of a membership's end, which may come with a time. */
export const toDay = (end?: string | null): string => end?.split(' ')[0] ?? '';
