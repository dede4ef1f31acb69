import { randomUUID } from 'node:crypto';
import type { Customer } from './customerRecord';
import { isMember } from './customers';
import { type Claims, exactNow, readToken, signToken } from './signedTokens';
import { recordsOf, type World } from './world';

export const CLIENT_ID = 'sandbox-app';
const REFRESH_LIFETIME = 30 * 24 * 3600;

export const sessionRulesOf = recordsOf(() => ({
  /** Of access tokens, in seconds. */
  lifetime: 3600,
  /** The ids of tokens that no longer count, nor does what descends from them. */
  revoked: new Set<string>(),
  /** Access tokens issued up to this moment are refused: by customer number, "" for everybody. */
  expired: new Map<string, number>(),
}));

export const visitorToken = (world: World) => {
  const { lifetime } = sessionRulesOf(world);
  const claims = { token_use: 'access', sub: CLIENT_ID, client_id: CLIENT_ID };
  return { token: signToken(claims, lifetime), lifetime };
};

export const startSession = (world: World, customer: Customer) => {
  const jti = randomUUID();
  const RefreshToken = signToken(
    { token_use: 'refresh', jti, username: customer.number },
    REFRESH_LIFETIME,
  );
  return { ...accessTokens(world, customer, jti), RefreshToken };
};

/** What a refresh renews as well. */
export const accessTokens = (world: World, customer: Customer, refreshId: string) => {
  const { lifetime } = sessionRulesOf(world);
  const common = {
    sub: `00000000-0000-4000-8000-${customer.number.padStart(12, '0')}`,
    iss: 'https://cognito-idp.us-east-1.amazonaws.com/us-east-1_sandbox',
    origin_jti: refreshId,
    auth_time: Math.floor(Date.now() / 1000),
    ...(customer.group !== null && {
      'cognito:groups': [isMember(customer) ? 'member' : 'customer'],
    }),
  };
  const access = {
    token_use: 'access',
    client_id: CLIENT_ID,
    username: customer.number,
    scope: 'aws.cognito.signin.user.admin',
  };
  const id = {
    token_use: 'id',
    aud: CLIENT_ID,
    'cognito:username': customer.number,
    email: customer.email,
  };
  return {
    AccessToken: signToken({ ...common, ...access }, lifetime),
    IdToken: signToken({ ...common, ...id }, lifetime),
    ExpiresIn: lifetime,
    TokenType: 'Bearer',
  };
};

export const readAccessToken = (world: World, token: string): Claims | undefined => {
  const claims = readToken(token, 'access');
  if (!claims) return undefined;
  const { revoked, expired } = sessionRulesOf(world);
  const refusedUntil = Math.max(expired.get('') ?? 0, expired.get(claims.username ?? '') ?? 0);
  const isRefused = revoked.has(claims.origin_jti ?? '') || claims.issued_at <= refusedUntil;
  return isRefused ? undefined : claims;
};

export const expireAccessTokens = (world: World, customerNumber = '') =>
  sessionRulesOf(world).expired.set(customerNumber, exactNow());
