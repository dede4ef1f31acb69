import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Refusal } from './refusals';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** The body is plain text although its type says JSON. */
    plainText?: boolean;
  }
}

const formTypes = ['application/x-www-form-urlencoded', 'application/x-amz-json-1.1'];

/** JSON for the backend; what the outside services are sent reaches their routes as text. */
export const acceptBodies = (server: FastifyInstance) => {
  server.removeAllContentTypeParsers();
  server.addContentTypeParser(formTypes, { parseAs: 'string' }, (_request, body, done) =>
    done(null, body),
  );
  server.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (request: FastifyRequest, body: string) => {
      // The app names this type on every request, those without a body included.
      if (body === '') return undefined;
      return request.routeOptions.config.plainText ? body : parseJson(body);
    },
  );
};

export const parseJson = (body: unknown): unknown => {
  try {
    return JSON.parse(String(body));
  } catch {
    throw new Refusal(400, 'The body is not JSON');
  }
};
