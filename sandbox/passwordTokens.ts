import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Customer } from './customerRecord';
import { Refusal } from './refusals';
import { sessionRulesOf } from './sessions';
import { readToken, signToken } from './signedTokens';
import type { World } from './world';

const HEADER = 'x-change-password-token';
const LIFETIME = 15 * 60;

/** She proved who she is: the answer lets her choose a password, once. */
export const allowNewPassword = (reply: FastifyReply, { number }: Customer) =>
  reply.header(HEADER, signToken({ token_use: 'change-password', username: number }, LIFETIME));

export const usePasswordToken = (world: World, request: FastifyRequest, { number }: Customer) => {
  const claims = readToken(String(request.headers[HEADER]), 'change-password');
  const { revoked } = sessionRulesOf(world);
  if (claims?.username !== number || revoked.has(claims.jti)) {
    throw new Refusal(403, 'The change-password token is not valid');
  }
  revoked.add(claims.jti);
};
