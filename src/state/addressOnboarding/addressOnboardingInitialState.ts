import type { AddressFormData, PostalCodeRecord } from '@/domain/addresses';
import { Status } from '@/utils/status';

export interface AddressOnboardingState {
  /** Where the last postal code lies that could be looked up. */
  address: PostalCodeRecord;
  /** The address as far as she has come with it. */
  addressFormData: AddressFormData;
  zipCodeStatus: Status;
  /** Keeping the address, and creating the account with it. */
  status: Status;
}

export const addressOnboardingInitialState: AddressOnboardingState = {
  address: { colonies: [] },
  addressFormData: {
    zip_code: '',
    street: '',
    external_number: '',
    city: '',
    colony: { name: '' },
    municipality: { name: '' },
    state: { name: '' },
    mobile_telephone: '',
  },
  zipCodeStatus: Status.IDLE,
  status: Status.IDLE,
};
