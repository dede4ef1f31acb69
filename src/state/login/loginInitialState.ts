import type {
  AnswersVerificationResult,
  UserAuthStatusResult,
  VerificationQuestions,
} from '@/domain/authentication';
import { Status } from '@/utils/status';

export interface LoginState {
  token: string | null;
  /** Lets her set a first or a new password; earned by a code or the security questions. */
  createPasswordToken: string | null;
  refreshToken: string | null;
  /** Shared by the account lookup and the sign-in. */
  status: Status;
  /** Of setting a first or a new password, which a sign-in follows. */
  passSetupStatus: Status;
  /** `SUCCESS` once the session of the last visit has been looked for. */
  statusAuthRecovery: Status;
  error: string | null;
  isLogged: boolean;
  userStatus: Partial<UserAuthStatusResult>;
  /** Who the password step says is signing in. */
  userIdentifier: string;
  validationSelected: { type: string; value?: string } | null;
  questionsStatus: Status;
  verificationQuestions: VerificationQuestions | null;
  answersVerification: AnswersVerificationResult | null;
  answersVerificationStatus?: Status;
  loginErrorAttempts: number;
}

export const loginInitialState: LoginState = {
  token: null,
  createPasswordToken: null,
  refreshToken: null,
  status: Status.IDLE,
  passSetupStatus: Status.IDLE,
  statusAuthRecovery: Status.IDLE,
  error: null,
  isLogged: false,
  userStatus: {},
  userIdentifier: '',
  validationSelected: null,
  questionsStatus: Status.LOADING,
  verificationQuestions: null,
  answersVerification: null,
  loginErrorAttempts: 0,
};
