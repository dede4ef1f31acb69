interface JwtClaims {
  exp?: number;
  'cognito:groups'?: string[];
}

const JWT_SHAPE = /^[\w-]+\.[\w-]+\.[\w-]*$/;

/** The claims of a token's payload. A payload that can't be read counts as expired. */
export const parseJwt = (token: string): JwtClaims => {
  const payload = token.split('.')[1];
  if (payload === undefined) throw new Error('Token without payload');
  try {
    const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
    const text = new TextDecoder().decode(Uint8Array.from(bytes, (char) => char.charCodeAt(0)));
    return JSON.parse(text) as JwtClaims;
  } catch {
    return { exp: -1 };
  }
};

export const isExpiredJwt = (token: string): boolean => {
  if (!JWT_SHAPE.test(token)) return true;
  const { exp } = parseJwt(token);
  return exp !== undefined && exp < Date.now() / 1000;
};
