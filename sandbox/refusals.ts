import type { FastifyInstance } from 'fastify';

/** Thrown by a route, it becomes the answer: this status with `{message}`. */
export class Refusal extends Error {
  readonly statusCode: number;

  constructor(statusCode: number, message: string) {
    super(message);
    this.statusCode = statusCode;
  }
}

/** Whatever goes wrong is answered the way the real backend does. */
export const answerWithMessages = (server: FastifyInstance) => {
  const controls: string[] = [];
  server.addHook('onRoute', ({ method, url }) => {
    if (url.startsWith('/sandbox/') && method !== 'HEAD') controls.push(`${method} ${url}`);
  });

  server.setErrorHandler<Error & { statusCode?: number }>((error, request, reply) => {
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(`${request.method} ${request.url}`, error);
    return reply.code(status).send({ message: error.message });
  });

  server.setNotFoundHandler((request, reply) => {
    const asked = `${request.method} ${request.url}`;
    if (request.url.startsWith('/sandbox/')) {
      const message = `No control ${asked}. There are: ${controls.join(', ')}`;
      return reply.code(404).send({ message });
    }
    if (process.env.NODE_ENV !== 'test') console.warn(`Nothing answers ${asked}`);
    return reply.code(404).send({ message: `Nothing answers ${asked}` });
  });
};
