import type { FastifyInstance } from 'fastify';
import type { World } from './world';

export interface Sandbox {
  server: FastifyInstance;
  /** Read it anew in every request: a reset replaces it. */
  world: World;
}

/** One module a backend domain adds its routes this way. */
export type Routes = (sandbox: Sandbox) => void;
