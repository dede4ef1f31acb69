export interface CustomerAddress {
  id: number;
  firstname: string;
  lastname: string;
  street: string[];
  city: string;
  postcode: string;
  telephone: string;
  country_id: string;
  region: { region: string; region_code: string; region_id: number };
  default_shipping: boolean;
  default_billing: boolean;
  custom_attributes: { attribute_code: string; value: string }[];
}

export interface Customer {
  /** The "ID socia", by which the backend's paths name her. */
  number: string;
  /** The record's id, which only carts use. */
  recordId: number;
  state: 'active' | 'pending' | 'blocked' | 'deleted';
  email: string;
  /** Empty until the online account is activated. */
  password: string;
  group: number | null;
  firstName: string;
  fatherLastName: string;
  motherLastName: string;
  dob: string;
  /** 52 and ten digits. */
  phone: string;
  storeId: number;
  favoriteStoreId: string;
  segments: string[];
  addresses: CustomerAddress[];
  deviceToken: string;
  webStoreId: string;
  membership?: { since: string; endsOn: string; segment: string; isEmployee: boolean };
  wrongAnswers: number;
}
