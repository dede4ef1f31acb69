import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyRequest } from 'fastify';
import type { Sandbox } from './sandbox';
import { recordsOf } from './world';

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

export const faultsOf = recordsOf((): Fault[] => []);

const matches = (fault: Fault, request: FastifyRequest) => {
  if (fault.method && fault.method.toUpperCase() !== request.method) return false;
  const path = withoutEnd(request.url.split('?')[0] ?? '');
  return fault.path.endsWith('*')
    ? path.startsWith(fault.path.slice(0, -1))
    : path === withoutEnd(fault.path);
};

const withoutEnd = (path: string) => path.replace(/\/+$/, '');

export const applyFaults = (sandbox: Sandbox) => {
  const lateAnswers = new WeakMap<FastifyRequest, number>();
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
      await sleep(fault.delay ?? 0);
      reply.hijack();
      request.raw.socket.destroy();
      return;
    }
    lateAnswers.set(request, fault.delay ?? 0);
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
    const delay = lateAnswers.get(request);
    if (delay) await sleep(delay);
    if (lostAnswers.has(request)) request.raw.socket.destroy();
  });
};
