import { setTimeout as sleep } from 'node:timers/promises';
import { call, callUserPool, memberToken, signIn, visitorToken } from './testCalls';

const profileStatus = async (token: string) =>
  (await call('GET /v1/customers/me', { token })).status;

const refresh = (REFRESH_TOKEN: string) =>
  callUserPool('InitiateAuth', {
    AuthFlow: 'REFRESH_TOKEN_AUTH',
    AuthParameters: { REFRESH_TOKEN },
  });

test('a session lasts through refreshes until its refresh token is revoked', async () => {
  const first = (await signIn('SOCIA@corvessa.example', 'socia123')).body.AuthenticationResult;
  await call('POST /sandbox/expire-tokens', { body: { customer_id: '100001' } });
  expect(await profileStatus(first.AccessToken)).toBe(401);

  const second = (await refresh(first.RefreshToken)).body.AuthenticationResult;
  expect(await profileStatus(second.AccessToken)).toBe(200);

  expect((await callUserPool('RevokeToken', { Token: first.RefreshToken })).status).toBe(200);
  expect(await profileStatus(second.AccessToken)).toBe(401);
  expect((await refresh(first.RefreshToken)).body.__type).toBe('NotAuthorizedException');
});

test.each([
  ['a wrong password', 'socia@corvessa.example', 'socia124', 'Incorrect username or password.'],
  ['nobody', 'nadie@corvessa.example', 'socia123', 'Incorrect username or password.'],
  ['an account not activated', '100003', 'pendiente123', 'Incorrect username or password.'],
  ['a blocked account', '100004', 'bloqueada123', 'User is disabled.'],
])('%s does not sign in', async (_, username, password, message) => {
  const { status, headers, body } = await signIn(username, password);
  expect({ status, body }).toEqual({
    status: 400,
    body: { __type: 'NotAuthorizedException', message },
  });
  expect(headers.get('x-amzn-errortype')).toContain('NotAuthorizedException');
});

test('the backend refuses missing, altered and expired tokens, and other people’s', async () => {
  const token = await memberToken();
  const [header, , signature] = token.split('.');
  const claims = { token_use: 'access', username: '100002', exp: Date.now() };
  const forged = Buffer.from(JSON.stringify(claims)).toString('base64url');
  expect(await profileStatus('')).toBe(401);
  expect(await profileStatus(`${header}.${forged}.${signature}`)).toBe(401);
  expect(await profileStatus(await visitorToken())).toBe(401);
  const foreign = await call('PATCH /v1/customers/100002', { token, body: { first_name: 'Eva' } });
  expect(foreign.status).toBe(403);

  await call('POST /sandbox/token-lifetime', { body: { seconds: 1 } });
  const shortLived = await memberToken();
  expect(await profileStatus(shortLived)).toBe(200);
  await sleep(2000);
  expect(await profileStatus(shortLived)).toBe(401);
});
