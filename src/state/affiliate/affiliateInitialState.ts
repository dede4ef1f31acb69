import type { AffiliateData } from '@/domain/onboarding';
import { Status } from '@/utils/status';

export interface AffiliateState {
  data: AffiliateData;
  /** Whether a new member's e-mail address is free. */
  validationStatus: Status;
  /** Whether a new customer's e-mail address is free. */
  status: Status;
  /** Asking an adviser to call back. */
  statusFormContact: Status;
}

export const affiliateInitialState: AffiliateState = {
  data: {
    email: '',
    mobile_telephone: '',
    first_name: '',
    father_last_name: '',
    mother_last_name: '',
    dob: '',
    password: '',
    terms_and_conditions_accepted: false,
  },
  validationStatus: Status.IDLE,
  status: Status.IDLE,
  statusFormContact: Status.IDLE,
};
