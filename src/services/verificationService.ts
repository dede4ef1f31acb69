import { services } from '@/config/buildSettings';
import type {
  AnswersVerificationResult,
  VerificationAnswer,
  VerificationQuestions,
} from '@/domain/authentication';
import type { CustomerNumber } from '@/domain/customer';
import { logInfo, logWarning } from '@/utils/logger';
import { AUTH_STEPS } from '@/utils/logSteps';
import { readOk } from './answers';
import { TRY_LATER_MESSAGE } from './connection';
import { authExtensionRequestBodyForgotPass, fetcher } from './fetcher';
import { requireIdentityProvider } from './identityProvider';

/** The header that carries the right to choose a new password. */
const PASSWORD_TOKEN = 'x-change-password-token';
const TOO_MANY_CODES = 'Máximo de intentos alcanzado para cambiar el email, intentalo más tarde';
export const WRONG_CODE = 'OTP Incorrecto';

const extensionUrl = `${services.url}/v1/auth-extension/customers`;
const codesUrl = `${services.url}/v1/otps`;
const customerUrl = (customerId: CustomerNumber, resource: string) =>
  `${extensionUrl}/${encodeURIComponent(customerId)}/${resource}`;

const post = (url: string, body?: object) => fetcher(url, 'POST', body && JSON.stringify(body));

export interface RecoveryContact {
  email: string | null;
  phone_number: string | null;
}

/** Where the instructions for a new password can go. */
export const forgotPass = async ({ emailOrId }: { emailOrId: string }): Promise<RecoveryContact> =>
  (
    await post(
      `${extensionUrl}/lostpassword`,
      authExtensionRequestBodyForgotPass(emailOrId.toLowerCase()),
    )
  ).json();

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
  const url = customerUrl(customerId, 'password');
  const headers = [{ key: PASSWORD_TOKEN, value: passwordToken }];
  const response = await fetcher(url, 'POST', JSON.stringify({ password }), {}, headers);
  if (!response.ok) throw new Error(`Failure setting password: ${response.status}`);
};

export const getVerificationQuestions = async (
  customerId: CustomerNumber,
): Promise<VerificationQuestions> => {
  const response = await fetcher(customerUrl(customerId, 'verification-questions'));
  return readOk(response, 'Error getting security questions');
};

export const verifyUserAnswers = async (
  customerId: CustomerNumber,
  answers: VerificationAnswer[],
): Promise<AnswersVerificationResult & { token?: string | null }> => {
  const url = customerUrl(customerId, 'verification-questions');
  const response = await post(url, { verification_questions: answers });
  const { status } = response;
  const record = { step: AUTH_STEPS.SECURITY_QUESTIONS, username: customerId, status, url };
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
    case 423: {
      const error = 'Answered wrong the security questions and got blocked';
      const message = `Unsuccessful login by ${customerId} - answered wrong the security questions and got blocked`;
      logWarning({ ...record, message, error });
      return { status: 'BLOCKED' };
    }
    default:
      throw new Error('Error with answer verification');
  }
};

/** Sends a code to the contact that the backend has on file. */
export const createOTP = async (
  customerId: CustomerNumber,
  type: 'email' | 'phone',
): Promise<void> => {
  const response = await post(customerUrl(customerId, 'verification'), { type }).catch(() => null);
  if (response?.status !== 200) throw new Error(TRY_LATER_MESSAGE);
};

/** Answers the token that lets her set a password, or the empty text. */
export const validateOTP = async (check: {
  otp: string;
  customer_id: CustomerNumber;
}): Promise<string> => {
  const response = await post(`${codesUrl}/validation`, check);
  if (!isDone(response)) throw new Error(TRY_LATER_MESSAGE);
  return response.headers.get(PASSWORD_TOKEN) ?? '';
};

export const sendOTPtoNumber = async (phone: string): Promise<void> => {
  const response = await post(`${codesUrl}/phones/${encodeURIComponent(phone)}`);
  if (!isDone(response)) throw new Error(TRY_LATER_MESSAGE);
};

export const sendOTPtoEmail = async (email: string): Promise<void> => {
  const response = await post(`${codesUrl}/email/${encodeURIComponent(email.toLowerCase())}`);
  if (response.status === 403) throw new Error(TOO_MANY_CODES);
  if (!isDone(response)) throw new Error(TRY_LATER_MESSAGE);
};

const isDone = ({ status }: Response) => status === 200 || status === 204;

export const validateOTPByPhone = (phone: string, code: string): Promise<void> =>
  checkCode(`phones/${encodeURIComponent(phone)}`, code);

export const validateOTPByEmail = (_email: string, code: string): Promise<void> =>
  checkCode('email/validation', code);

const checkCode = async (resource: string, code: string) => {
  const response = await fetcher(`${codesUrl}/${resource}?otp=${encodeURIComponent(code)}`);
  if (!response.ok) throw new Error(WRONG_CODE);
};
