import { cognitoEndpoint, services } from '@/config/buildSettings';
import type { UserAuthStatusResult } from '@/domain/authentication';
import type { CustomerAddress, CustomerData, CustomerNumber } from '@/domain/customer';
import { logAnalyticsEvent } from '@/utils/analytics';
import { logInfo, logWarning } from '@/utils/logger';
import { AUTH_STEPS } from '@/utils/logSteps';
import { verifyData } from '@/utils/storage';
import { readAnswer } from './answers';
import { sendRequest } from './connection';
import { authExtensionRequestBody, fetcher } from './fetcher';
import {
  type AuthenticationResult,
  callIdentityProvider,
  requireIdentityProvider,
} from './identityProvider';
import { TokenManager } from './tokenManager';
import { getClientToken } from './tokenRequests';

export interface Credentials {
  /** As she typed it. */
  emailOrId: string;
  password: string;
}

export const ACCOUNT_NOT_FOUND = 'Email or ID not found 404';
const WRONG_PASSWORD = 'Wrong password - status ';

const profileUrl = `${services.url}/v1/customers/me`;
const extensionUrl = `${services.url}/v1/auth-extension/customers`;

/** Signs in with a password. An answer without tokens is one that asks for more than that. */
export const login = async ({
  emailOrId,
  password,
}: Credentials): Promise<{ AuthenticationResult?: AuthenticationResult }> => {
  const isKnownHere = (await verifyData('migrated')) && (await verifyData('username'));
  if (!isKnownHere) await migrateUser({ emailOrId, password });

  const response = await callIdentityProvider('InitiateAuth', {
    AuthParameters: { USERNAME: emailOrId.toLowerCase(), PASSWORD: password },
    AuthFlow: 'USER_PASSWORD_AUTH',
  });
  const { status } = response;
  const record = {
    step: AUTH_STEPS.COGNITO_AUTHENTICATION,
    status,
    url: cognitoEndpoint,
    username: emailOrId,
  };
  if (status === 400) {
    logInfo({ ...record, message: `Wrong password for user: ${emailOrId} in Cognito` });
    void logAnalyticsEvent('login_unauthorized_error', { error: 'unauthorized' });
    throw new Error(`${WRONG_PASSWORD}400`);
  }
  if (response.ok) {
    logInfo({ ...record, message: `Successfully authenticated user: ${emailOrId} in Cognito` });
  }
  return response.json();
};

export const isWrongPassword = (error: unknown): boolean =>
  error instanceof Error && error.message.startsWith(WRONG_PASSWORD);

/** Lets the backend bring an older account to the identity provider; it may well be there already. */
const migrateUser = async ({ emailOrId, password }: Credentials): Promise<void> => {
  const url = `${extensionUrl}/migrate/`;
  const record = { step: AUTH_STEPS.MIGRATE_USER, url, username: emailOrId };
  const token = await getClientToken();
  try {
    const { status } = await sendRequest(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      body: JSON.stringify(authExtensionRequestBody(emailOrId.toLowerCase(), password)),
    });
    logInfo({ ...record, message: `Successfully migrated user: ${emailOrId}`, status });
  } catch (cause) {
    logWarning({ ...record, message: `Unsuccessful user migrated: ${emailOrId}` });
    throw new Error('Unsuccessful user migration - status: no answer', { cause });
  }
};

/** Tells the backend, whose answer nobody waits for, and makes the session's tokens worthless. */
export const logout = async (customerId: CustomerNumber): Promise<void> => {
  const { AccessToken, RefreshToken } = await TokenManager.getToken();
  const url = `${services.url}/v1/customers/${encodeURIComponent(customerId)}/signout`;
  // With her own token, whoever comes next.
  fetcher(url, 'POST', undefined, {}, [], AccessToken).catch(() => {});
  await requireIdentityProvider('RevokeToken', { Token: RefreshToken });
};

/** Whether the account was deleted from the app. */
export const validateUserAccount = async (identifier: string): Promise<boolean> => {
  const url = `${services.url}/v1/customers/${encodeURIComponent(identifier)}/account-state`;
  const response = await fetcher(url);
  if (response.status === 404) throw new Error(ACCOUNT_NOT_FOUND);
  return readAnswer(response, 'Error getting user account deletion status information for');
};

/** What the sign-in can go on with; nothing when the answer names no account. */
export const getUserAuthStatus = async (
  identifier: string,
): Promise<UserAuthStatusResult | undefined> => {
  const record = { step: AUTH_STEPS.VALIDATE_USERNAME, username: identifier };
  try {
    const response = await fetcher(
      extensionUrl,
      'POST',
      JSON.stringify({ username: identifier.toLowerCase() }),
    );
    const { status } = response;
    if (status === 404) throw new Error(ACCOUNT_NOT_FOUND);
    if (status === 503) throw new Error('Auth extension service unavailable 503');
    const answer: UserAuthStatusResult | null = await readAnswer(
      response,
      `Error getting user auth status information - status ${status}`,
    );
    if (answer?.status && answer.customer_id) {
      const message = `User ${identifier} was succesfully validated`;
      logInfo({ ...record, message, status, customerId: answer.customer_id });
      return answer;
    }
    const message = `No customer status or customerId retrieved for username: ${identifier}`;
    logInfo({ message, step: record.step, response: answer, status });
  } catch (error) {
    const message = `Step: Validating username or id. Unsuccessful login by ${identifier}`;
    logWarning({ ...record, message, error: String(error) });
    throw error;
  }
};

/** The identifier is for the log. Without an access token it is the session's profile. */
export const getCustomerData = async (
  accessToken: string,
  identifier: string,
): Promise<CustomerData> => {
  const record = {
    step: AUTH_STEPS.REQUEST_CUSTOMER_PROFILE,
    url: profileUrl,
    username: identifier,
  };
  const failure = `Customer profile for: ${identifier} couldn't be returned`;
  try {
    const response = await fetcher(profileUrl, 'GET', undefined, {}, [], accessToken);
    const { status } = response;
    if (!response.ok) logWarning({ ...record, message: failure, status });
    const customer: CustomerData = await readAnswer(
      response,
      `Customer profile data fetch failed for customer ${identifier} - status: ${status}`,
    );
    const message = `Customer profile for: ${identifier} was succesfuly requested`;
    logInfo({ ...record, message, status });
    return customer;
  } catch (error) {
    logWarning({ ...record, message: failure, error: String(error) });
    throw error;
  }
};

export const getCustomerAddresses = async (): Promise<CustomerAddress[] | null> => {
  const customer = await readAnswer<CustomerData | null>(
    await fetcher(profileUrl),
    'Failure getting addresses',
  );
  return customer?.addresses ?? null;
};
