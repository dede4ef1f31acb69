import { Status } from '@/utils/status';

/** How far each of the changes has come that a customer makes to her own account. */
export interface PersonalDataState {
  status: Status;
  passwordStatus: Status;
  emailValidationStatus: Status;
  rfcValidationStatus: Status;
  emailStatus: Status;
  emailOTPStatus: Status;
  redeemGiftStatus: Status;
  /** Why the last change of the e-mail address failed. */
  updateEmailError: '' | 'otp-error' | 'update-error';
}

export const personalDataInitialState: PersonalDataState = {
  status: Status.IDLE,
  passwordStatus: Status.IDLE,
  emailValidationStatus: Status.IDLE,
  rfcValidationStatus: Status.IDLE,
  emailStatus: Status.IDLE,
  emailOTPStatus: Status.IDLE,
  redeemGiftStatus: Status.IDLE,
  updateEmailError: '',
};
