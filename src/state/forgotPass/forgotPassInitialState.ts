import { Status } from '@/utils/status';

/** Which texts the recovery shows. */
export enum ForgotPass {
  TO_FORGOT_PASS = 0,
  /** A member needs a first password to get in. */
  TO_SOCIA_PASS = 1,
}

export interface ForgotPassState {
  status: Status;
  /** Where the instructions go: one of these two. */
  correo: string | null;
  number: string | null;
  error: string | null;
  /** As she typed it. */
  emailOrIdInput: string | null;
  mode: ForgotPass;
}

export const forgotPassInitialState: ForgotPassState = {
  status: Status.IDLE,
  correo: null,
  number: null,
  error: null,
  emailOrIdInput: null,
  mode: ForgotPass.TO_FORGOT_PASS,
};
