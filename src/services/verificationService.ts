import { services } from '@/config/buildSettings';
import type {
  AnswersVerificationResult,
  VerificationAnswer,
  VerificationQuestions,
} from '@/domain/authentication';
import type { CustomerNumber } from '@/domain/customer';
import { logInfo, logWarning } from '@/utils/logger';
import { AUTH_STEPS } from '@/utils/logSteps';
import { TRY_LATER_MESSAGE } from './connection';
import { authExtensionRequestBodyForgotPass } from './fetcher';
import { requireIdentityProvider } from './identityProvider';
import { request, type ServiceRequest, send } from './request';

/** The header that carries the right to choose a new password. */
const PASSWORD_TOKEN = 'x-change-password-token';
const TOO_MANY_CODES = 'Máximo de intentos alcanzado para cambiar el email, intentalo más tarde';
export const WRONG_CODE = 'OTP Incorrecto';

const ACCOUNTS = '/v1/auth-extension/customers';
const CODES = '/v1/otps';
const accountPath = (customerId: CustomerNumber, resource: string) =>
  `${ACCOUNTS}/${encodeURIComponent(customerId)}/${resource}`;

const post = (details: Omit<ServiceRequest, 'method'>) => send({ method: 'POST', ...details });

export interface RecoveryContact {
  email: string | null;
  phone_number: string | null;
}

/** Where the instructions for a new password can go. */
export const forgotPass = ({ emailOrId }: { emailOrId: string }): Promise<RecoveryContact> =>
  request({
    method: 'POST',
    path: `${ACCOUNTS}/lostpassword`,
    body: authExtensionRequestBodyForgotPass(emailOrId.toLowerCase()),
  });

/** The identity provider sends a code to the contact that it holds. */
export const forgotPassEmail = (identifier: string): Promise<void> =>
  requireIdentityProvider('ForgotPassword', { Username: identifier.toLowerCase() });

export const resetPass = (reset: {
  username: string;
  code: string;
  password: string;
}): Promise<void> =>
  requireIdentityProvider('ConfirmForgotPassword', {
    Username: reset.username,
    ConfirmationCode: reset.code,
    Password: reset.password,
  });

/** Sets a password with the token that a code or the right answers earned. */
export const setUserActivationPassword = async (
  customerId: CustomerNumber,
  password: string,
  passwordToken: string,
): Promise<void> => {
  await post({
    path: accountPath(customerId, 'password'),
    body: { password },
    headers: { [PASSWORD_TOKEN]: passwordToken },
    failure: ({ status }) => `Failure setting password: ${status}`,
  });
};

export const getVerificationQuestions = (
  customerId: CustomerNumber,
): Promise<VerificationQuestions> =>
  request({
    path: accountPath(customerId, 'verification-questions'),
    failure: 'Error getting security questions',
  });

export const verifyUserAnswers = async (
  customerId: CustomerNumber,
  answers: VerificationAnswer[],
): Promise<AnswersVerificationResult & { token?: string | null }> => {
  const path = accountPath(customerId, 'verification-questions');
  const response = await post({
    path,
    body: { verification_questions: answers },
    answers: [202, 406, 423],
    failure: 'Error with answer verification',
  });
  const { status } = response;
  const record = {
    step: AUTH_STEPS.SECURITY_QUESTIONS,
    username: customerId,
    status,
    url: `${services.url}${path}`,
  };
  switch (status) {
    case 202: {
      const message = `Successfully answered the security questions, identifier: ${customerId}`;
      logInfo({ ...record, message });
      return { status: 'SUCCESS', token: response.headers.get(PASSWORD_TOKEN) };
    }
    case 406: {
      const { retries_available }: { retries_available: number } = await response.json();
      const message = `Failed answered the security questions, identifier: ${customerId}`;
      logInfo({ ...record, message });
      return { status: 'FAILED', retries_available };
    }
    default: {
      const error = 'Answered wrong the security questions and got blocked';
      const message = `Unsuccessful login by ${customerId} - answered wrong the security questions and got blocked`;
      logWarning({ ...record, message, error });
      return { status: 'BLOCKED' };
    }
  }
};

const DONE = [200, 204];

/** Sends a code to the contact that the backend has on file. */
export const createOTP = async (
  customerId: CustomerNumber,
  type: 'email' | 'phone',
): Promise<void> => {
  await post({
    path: accountPath(customerId, 'verification'),
    body: { type },
    answers: [200],
  }).catch((cause) => {
    throw new Error(TRY_LATER_MESSAGE, { cause });
  });
};

/** Answers the token that lets her set a password, or the empty text. */
export const validateOTP = async (check: {
  otp: string;
  customer_id: CustomerNumber;
}): Promise<string> => {
  const response = await post({
    path: `${CODES}/validation`,
    body: check,
    answers: DONE,
    failure: TRY_LATER_MESSAGE,
  });
  return response.headers.get(PASSWORD_TOKEN) ?? '';
};

export const sendOTPtoNumber = async (phone: string): Promise<void> => {
  await post({
    path: `${CODES}/phones/${encodeURIComponent(phone)}`,
    answers: DONE,
    failure: TRY_LATER_MESSAGE,
  });
};

export const sendOTPtoEmail = async (email: string): Promise<void> => {
  await post({
    path: `${CODES}/email/${encodeURIComponent(email.toLowerCase())}`,
    answers: DONE,
    failure: ({ status }) => (status === 403 ? TOO_MANY_CODES : TRY_LATER_MESSAGE),
  });
};

export const validateOTPByPhone = (phone: string, code: string): Promise<void> =>
  checkCode(`phones/${encodeURIComponent(phone)}`, code);

export const validateOTPByEmail = (_email: string, code: string): Promise<void> =>
  checkCode('email/validation', code);

const checkCode = async (resource: string, code: string) => {
  await send({
    path: `${CODES}/${resource}?otp=${encodeURIComponent(code)}`,
    // A code is good once.
    maySendTwice: false,
    // Whatever it leads to, the code wasn't accepted.
    redirect: 'manual',
    // A server in trouble says nothing about a code.
    failure: ({ status }) => (status < 500 ? WRONG_CODE : TRY_LATER_MESSAGE),
  });
};
