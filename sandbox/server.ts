import Fastify, { type FastifyInstance } from 'fastify';
import { staticAppRoutes } from './staticApp';
import { World } from './world';

export interface Sandbox {
  server: FastifyInstance;
  /** Read it anew in every request: a reset replaces it. */
  world: World;
}

/** One module a backend domain adds its routes this way. */
export type Routes = (sandbox: Sandbox) => void;

// The app comes first: it learns from the routes after it which addresses are not its own.
const routes: Routes[] = [staticAppRoutes];

export const createSandbox = async (): Promise<Sandbox> => {
  const server = Fastify({
    bodyLimit: 20 * 1024 * 1024,
    routerOptions: { ignoreDuplicateSlashes: true, ignoreTrailingSlash: true },
    // As strict as the real services: a field of the wrong type is refused, not converted.
    ajv: { customOptions: { removeAdditional: false, coerceTypes: false } },
  });
  const sandbox: Sandbox = { server, world: new World() };
  for (const addRoutes of routes) addRoutes(sandbox);
  await server.ready();
  return sandbox;
};
