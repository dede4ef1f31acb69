import { call, signIn } from '@sandbox/testCalls';
import { TokenManager } from './tokenManager';

/** Gives the app the session of one of the sandbox's people. */
export const startSessionForTests = async (email: string, password: string): Promise<void> => {
  const { AccessToken, ExpiresIn, RefreshToken } = (await signIn(email, password)).body
    .AuthenticationResult;
  await TokenManager.updateTokenAsLoggedUser({
    accessToken: AccessToken,
    expiresIn: ExpiresIn,
    refreshToken: RefreshToken,
  });
};

/** What the backend knows of whoever is signed in. */
export const readProfile = async () =>
  (await call('GET /v1/customers/me', { token: (await TokenManager.getToken()).AccessToken })).body;

/** The next request to a path goes wrong. */
export const failNext = (path: string, fault: object = { status: 500 }) =>
  call('POST /sandbox/fail', { body: { path, ...fault } });

/** The next answer to this comes once the test lets it, by calling what is answered. */
export const holdNext = async (path: string, fault: object = {}) => {
  await failNext(path, { ...fault, delay: 600_000 });
  return () => call('POST /sandbox/hurry');
};

/**
 * As browsers and phones do when a connection breaks off, what is written to a path is sent once more.
 * Answers how to stop.
 */
export const sendTwice = (end: string) => {
  const network = globalThis.fetch;
  const twice = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (options?.method !== 'GET' && String(url).endsWith(end))
      await network(url, options).catch(() => {});
    return network(url, options);
  });
  return () => twice.mockRestore();
};

/** The next thing written to a path arrives, and then the connection is gone. Answers how to get it back. */
export const goOfflineAfter = (end: string) => {
  const network = globalThis.fetch;
  let isOffline = false;
  const broken = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (isOffline) throw new TypeError('Failed to fetch');
    const answer = await network(url, options);
    if (options?.method === 'GET' || !String(url).endsWith(end)) return answer;
    isOffline = true;
    throw new TypeError('Failed to fetch');
  });
  return () => broken.mockRestore();
};
