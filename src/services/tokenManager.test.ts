import { call, signIn } from '@sandbox/testCalls';
import type { fetcher } from './fetcher';
import type { SessionToken, TokenManager } from './tokenManager';

let manager: typeof TokenManager;
let send: typeof fetcher;
const clearState = jest.fn();
const profile = `${process.env.EXPO_PUBLIC_SANDBOX_URL}/v1/customers/me`;

/** The app starts anew and knows only what the device kept. */
const startApp = async () => {
  jest.resetModules();
  manager = (await import('./tokenManager')).TokenManager;
  send = (await import('./fetcher')).fetcher;
  manager.onSessionExpired(clearState);
  clearState.mockClear();
};

const fail = (body: object) => call('POST /sandbox/fail', { body });
const storedToken = (): SessionToken => JSON.parse(localStorage.getItem('userTokens') ?? 'null');

const expired = `e30.${btoa('{"exp":1}')}.`;

/** Leaves a member's session on the device whose access token ran out. */
const keepExpiredSession = async () => {
  const { RefreshToken } = (await signIn('100001', 'socia123')).body.AuthenticationResult;
  const token: SessionToken = {
    isLogged: true,
    AccessToken: expired,
    ExpiresIn: 3600,
    RefreshToken,
  };
  localStorage.setItem('userTokens', JSON.stringify(token));
  return token;
};

const memberTokens = async () => {
  const tokens = (await signIn('100001', 'socia123')).body.AuthenticationResult;
  return {
    accessToken: tokens.AccessToken,
    expiresIn: tokens.ExpiresIn,
    refreshToken: tokens.RefreshToken,
  };
};

beforeEach(startApp);

test('a visitor’s token serves every request and is asked for again only when it is missing', async () => {
  await fail({ path: '/oauth/token', status: 500 });
  expect((await manager.getToken()).AccessToken).toBe('');
  const token = await manager.getToken();
  expect(token).toEqual({ isLogged: false, AccessToken: expect.any(String), ExpiresIn: null });
  expect(token.AccessToken).not.toBe('');
  expect(await manager.getToken()).toBe(token);
  expect(storedToken()).toBeNull();
});

test('requests that meet an expired token share one refresh', async () => {
  const kept = await keepExpiredSession();
  const answers = await Promise.all([send(profile), manager.getToken(), manager.getToken()]);
  const [{ status }, first, second] = answers;
  expect(status).toBe(200);
  expect(first.AccessToken).not.toBe(expired);
  expect(second).toBe(first);
  expect(storedToken()).toEqual({ ...first, RefreshToken: kept.RefreshToken });
});

test('a renewed token is there before the device has kept it', async () => {
  await keepExpiredSession();
  const { deviceStorage } = await import('@/platform/storage');
  const kept = jest.spyOn(deviceStorage, 'write').mockReturnValue(new Promise(() => {}));
  expect((await manager.getToken()).AccessToken).not.toBe(expired);
  await new Promise((resolve) => setTimeout(resolve));
  expect(kept).toHaveBeenCalledWith('userTokens', JSON.stringify(manager.peek()));
  kept.mockRestore();
});

test('a sign-in is not undone by a visitor’s token that was still on its way', async () => {
  await fail({ path: '/oauth/token', delay: 300 });
  const waiting = manager.getToken();
  const tokens = await memberTokens();
  await manager.updateTokenAsLoggedUser(tokens);
  expect((await waiting).AccessToken).toBe(tokens.accessToken);
  expect((await manager.getToken()).AccessToken).toBe(tokens.accessToken);
  expect(storedToken().AccessToken).toBe(tokens.accessToken);
});

describe('the server decides whether a token holds', () => {
  const expireTokens = () => call('POST /sandbox/expire-tokens', { body: {} });
  const signInMember = async () => manager.updateTokenAsLoggedUser(await memberTokens());
  const refreshes = (sent: jest.SpyInstance) =>
    sent.mock.calls.filter(([url]) => String(url).endsWith('/identity')).length;

  test('one that it refuses is renewed, once for all who wait', async () => {
    await signInMember();
    const old = manager.peek();
    await expireTokens();
    const sent = jest.spyOn(globalThis, 'fetch');
    const answers = await Promise.all([send(profile), send(profile), send(profile)]);
    expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
    expect(refreshes(sent)).toBe(1);
    expect(storedToken().AccessToken).not.toBe(old?.AccessToken);
    expect(storedToken().RefreshToken).toBe(old?.RefreshToken);
    sent.mockRestore();
  });

  test('one that has just come is used, however late the phone thinks it is', async () => {
    const tokens = await memberTokens();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 7_200_000);
    await manager.updateTokenAsLoggedUser(tokens);
    const sent = jest.spyOn(globalThis, 'fetch');
    expect((await send(profile)).status).toBe(200);
    await expireTokens();
    expect((await send(profile)).status).toBe(200);
    expect((await send(profile)).status).toBe(200);
    expect(refreshes(sent)).toBe(1);
    sent.mockRestore();
    clock.mockRestore();
  });

  test('a visitor gets a new one, and a second refusal is the caller’s', async () => {
    const stores = profile.replace('customers/me', 'stores/');
    await manager.getToken();
    await expireTokens();
    expect((await send(stores)).status).toBe(200);
    await signInMember();
    await fail({ path: '/v1/stores', status: 401, times: 2 });
    expect((await send(stores)).status).toBe(401);
    expect(manager.peek()?.isLogged).toBe(true);
  });

  test('calls with a token of their own renew nothing', async () => {
    await signInMember();
    const held = manager.peek();
    expect((await send(profile, 'GET', undefined, {}, [], 'old')).status).toBe(401);
    expect(manager.peek()).toBe(held);
  });
});

test('what somebody left unsent does not go out in the name of the next one', async () => {
  const tokens = await memberTokens();
  await manager.updateTokenAsLoggedUser(tokens);
  await fail({ path: '/v1/customers/me', status: 401, delay: 200 });
  const late = send(profile);
  await manager.reset();
  await manager.updateTokenAsLoggedUser(tokens);
  await expect(late).rejects.toThrow('Whoever asked has signed out');
});

test('a visitor doesn’t wait for the token of somebody who has left', async () => {
  await keepExpiredSession();
  await fail({ path: '/identity', delay: 1000 });
  const late = manager.getToken();
  await new Promise((resolve) => setTimeout(resolve, 50));
  await manager.reset();
  const first = await Promise.race([late.then(() => 'hers'), manager.getToken()]);
  expect(first).toMatchObject({ isLogged: false });
  expect(await late).toBe(first);
});

test.each([
  ['without an answer', { drop: true }],
  ['with an error of the provider', { status: 500 }],
  ['because of too many requests', { status: 429 }],
  ['with the page of a proxy', { status: 403, body: '<html>Acceso denegado</html>' }],
  ['at a firewall', { status: 403, body: { __type: 'ForbiddenException' } }],
  ['in a hook', { status: 400, body: { __type: 'UserLambdaValidationException' } }],
  ['with something else than tokens', { body: {} }],
])('a refresh that ends %s keeps the session', async (_, fault) => {
  const kept = await keepExpiredSession();
  localStorage.setItem('userstate', '{}');
  await fail({ path: '/identity', ...fault });
  expect(await manager.getToken()).toEqual(kept);
  expect(storedToken()).toEqual(kept);
  expect(localStorage.getItem('userstate')).toBe('{}');
  expect(clearState).not.toHaveBeenCalled();
  expect((await send(profile)).status).toBe(200);
});
