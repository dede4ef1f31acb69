/*
 * Hooks into each request before its route runs, so that pages from any origin may call the server
 * and read the listed headers, and answers preflight requests itself.
 */
import type { FastifyInstance } from 'fastify';

const exposedHeaders =
  'searchtermurl, x-change-password-token, x-manage-order-payment-token, cart-total';

/** Pages of the development server live on another port. */
export const allowOtherOrigins = (server: FastifyInstance) => {
  server.addHook('onRequest', async (request, reply) => {
    reply.header('access-control-allow-origin', '*');
    reply.header('access-control-expose-headers', exposedHeaders);
    if (request.method !== 'OPTIONS') return;
    reply.header('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
    // Echoing what the browser asks for spares a list of allowed request headers.
    const asked = request.headers['access-control-request-headers'];
    if (asked) reply.header('access-control-allow-headers', asked);
    // Returning the reply tells Fastify that this async hook has answered, so no route runs.
    return reply.code(204).send();
  });
};
