import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';

// Fixed, so that a restart of the sandbox ends nobody's session.
const KEY = 'corvessa-sandbox';

export interface Claims {
  token_use: string;
  jti: string;
  /** Seconds since 1970, as in every such token. */
  iat: number;
  exp: number;
  /** The same moment as `iat`, to the microsecond. */
  issued_at: number;
  /** The customer's number; visitors have none. */
  username?: string;
  /** The refresh token that this one descends from. */
  origin_jti?: string;
}

/** In milliseconds, and never the same twice. */
export const exactNow = () => performance.timeOrigin + performance.now();

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const signatureOf = (content: string) => createHmac('sha256', KEY).update(content).digest();

/** A real JSON Web Token that carries these claims for so many seconds. */
export const signToken = (
  claims: { token_use: string } & Record<string, unknown>,
  lifetime: number,
): string => {
  const issuedAt = exactNow();
  const iat = Math.floor(issuedAt / 1000);
  const times = { iat, exp: iat + lifetime, issued_at: issuedAt };
  const payload = encode({ jti: randomUUID(), ...times, ...claims });
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${payload}`;
  return `${content}.${signatureOf(content).toString('base64url')}`;
};

/** The claims of a token that was signed here for this use and has not expired. */
export const readToken = (token: string, use: string): Claims | undefined => {
  const [header, payload, signature] = token.split('.');
  if (!header || !payload || !signature) return undefined;
  const expected = signatureOf(`${header}.${payload}`);
  const given = Buffer.from(signature, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
  return claims.token_use === use && claims.exp >= Date.now() / 1000 ? claims : undefined;
};
