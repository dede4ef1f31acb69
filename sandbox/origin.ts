import type { FastifyRequest } from 'fastify';

/** The address under which the caller reaches the sandbox. */
export const originOf = ({ protocol, host }: Pick<FastifyRequest, 'protocol' | 'host'>) =>
  `${protocol}://${host}`;
