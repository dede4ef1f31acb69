import { Status } from '@/utils/status';

export interface OtpState {
  /** Sending a code to the contact on file. */
  otpCreationStatus: Status;
  /** Checking a code, whoever it was sent to. */
  otpValidationStatus: Status;
  /** Sending a code to a number that was typed. */
  newCodeStatus: Status;
}

export const otpInitialState: OtpState = {
  otpCreationStatus: Status.IDLE,
  otpValidationStatus: Status.IDLE,
  newCodeStatus: Status.IDLE,
};
