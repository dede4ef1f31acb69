import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyRequest } from 'fastify';
import type { Sandbox } from './sandbox';
import { recordsOf, type World } from './world';

/** How the next requests to a path go wrong. */
export interface Fault {
  method?: string;
  /** Exact, or the beginning of a path followed by "*". */
  path: string;
  status?: number;
  /** Comes in place of the answer: a text as a page, all else as JSON. */
  body?: unknown;
  drop?: boolean;
  /** What was asked for is done, and only the answer is lost. */
  lost?: boolean;
  delay?: number;
  times: number;
}

/** Whoever waits for something before the answer may come needn't guess how long that takes. */
type PlannedFault = Fault & { arrival: AbortController };

const faultsOf = recordsOf((): PlannedFault[] => []);

export const planFault = (world: World, fault: Fault): void => {
  faultsOf(world).push({ ...fault, arrival: new AbortController() });
};

/** Ends the first delay that isn't over, also before its request has come. */
export const hurry = (world: World): void =>
  faultsOf(world)
    .find(({ delay, arrival }) => delay && !arrival.signal.aborted)
    ?.arrival.abort();

const waitFor = async ({ delay = 0, times, arrival }: PlannedFault) => {
  await sleep(delay, undefined, { signal: arrival.signal }).catch(() => {});
  if (times === 0) arrival.abort();
};

const matches = (fault: Fault, request: FastifyRequest) => {
  if (fault.method && fault.method.toUpperCase() !== request.method) return false;
  const path = withoutEnd(request.url.split('?')[0] ?? '');
  return fault.path.endsWith('*')
    ? path.startsWith(fault.path.slice(0, -1))
    : path === withoutEnd(fault.path);
};

const withoutEnd = (path: string) => path.replace(/\/+$/, '');

export const applyFaults = (sandbox: Sandbox) => {
  const lateAnswers = new WeakMap<FastifyRequest, PlannedFault>();
  const lostAnswers = new WeakSet<FastifyRequest>();

  const takeFault = (request: FastifyRequest) => {
    if (request.url.startsWith('/sandbox/')) return undefined;
    const fault = faultsOf(sandbox.world).find(
      (planned) => planned.times > 0 && matches(planned, request),
    );
    if (fault) fault.times -= 1;
    return fault;
  };

  sandbox.server.addHook('onRequest', async (request, reply) => {
    const fault = takeFault(request);
    if (!fault) return;
    if (fault.drop) {
      await waitFor(fault);
      reply.hijack();
      request.raw.socket.destroy();
      return;
    }
    if (fault.delay) lateAnswers.set(request, fault);
    if (fault.lost) lostAnswers.add(request);
    if (fault.body !== undefined) {
      const isPage = typeof fault.body === 'string';
      reply.code(fault.status ?? 200).type(isPage ? 'text/html' : 'application/json');
      return reply.send(isPage ? fault.body : JSON.stringify(fault.body));
    }
    if (fault.status) return reply.code(fault.status).send({ message: 'Failed on demand' });
  });

  // The work is done at once; only its answer is late.
  sandbox.server.addHook('onSend', async (request) => {
    const fault = lateAnswers.get(request);
    if (fault) await waitFor(fault);
    if (lostAnswers.has(request)) request.raw.socket.destroy();
  });
};
