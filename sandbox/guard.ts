import type { FastifyRequest } from 'fastify';
import type { Customer } from './customerRecord';
import { customersOf, isMember } from './customers';
import { Refusal } from './refusals';
import type { Sandbox } from './sandbox';
import { readAccessToken } from './sessions';

type Caller = { kind: 'visitor' } | { kind: 'customer'; customer: Customer };

const callers = new WeakMap<FastifyRequest, Caller>();
const UNAUTHORIZED = 'Unauthorized';

/** Nobody reaches the backend's paths without a token that holds. */
export const guardBackend = (sandbox: Sandbox) => {
  const identify = (authorization = ''): Caller | undefined => {
    const claims = readAccessToken(sandbox.world, authorization.replace(/^Bearer /, ''));
    if (!claims) return undefined;
    if (claims.username === undefined) return { kind: 'visitor' };
    const customer = customersOf(sandbox.world).get(claims.username);
    return customer && customer.state !== 'deleted' ? { kind: 'customer', customer } : undefined;
  };

  sandbox.server.addHook('onRequest', async (request) => {
    const isBackend = [request.url, request.routeOptions.url].some((url) =>
      url?.startsWith('/v1/'),
    );
    if (!isBackend) return;
    const caller = identify(request.headers.authorization);
    if (!caller) throw new Refusal(401, UNAUTHORIZED);
    callers.set(request, caller);
  });
};

/** Who sent a request to one of the backend's paths. */
export const callerOf = (request: FastifyRequest): Caller => {
  const caller = callers.get(request);
  if (!caller) throw new Refusal(401, UNAUTHORIZED);
  return caller;
};

/** The signed-in customer; with a number, only if the number is hers. */
export const requireCustomer = (request: FastifyRequest, customerNumber?: string): Customer => {
  const caller = callerOf(request);
  if (caller.kind === 'visitor') throw new Refusal(401, UNAUTHORIZED);
  if (customerNumber !== undefined && customerNumber !== caller.customer.number) {
    throw new Refusal(403, 'These data belong to somebody else');
  }
  return caller.customer;
};

/** The signed-in member; with a number, only if the number is hers. */
export const requireMember = (...caller: Parameters<typeof requireCustomer>): Customer => {
  const customer = requireCustomer(...caller);
  if (!isMember(customer)) throw new Refusal(403, 'Only members have this');
  return customer;
};
