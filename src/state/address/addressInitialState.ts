import type { PostalCodeRecord } from '@/domain/addresses';
import { Status } from '@/utils/status';

export interface AddressState {
  /** Where the last postal code lies that passed the check. */
  address: PostalCodeRecord;
  zipCodeStatus: Status;
  /** How far the saving of an address has come. */
  status: Status;
  error: string | null;
}

export const addressInitialState: AddressState = {
  address: { colonies: [] },
  zipCodeStatus: Status.IDLE,
  status: Status.IDLE,
  error: null,
};
