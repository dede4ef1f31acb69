import type { Routes } from '../sandbox';
import { visitorToken } from '../sessions';

const CREDENTIALS = `Basic ${Buffer.from('sandbox:sandbox').toString('base64')}`;

/** Gives a visitor's token to the app itself: OAuth 2, client credentials. */
export const tokenEndpointRoutes: Routes = (sandbox) => {
  sandbox.server.post('/oauth/token', (request, reply) => {
    reply.header('cache-control', 'no-store');
    if (request.headers.authorization !== CREDENTIALS) {
      reply.header('www-authenticate', 'Basic realm="token"');
      return reply.code(401).send({ error: 'invalid_client' });
    }
    const isForm = request.headers['content-type']?.startsWith('application/x-www-form-urlencoded');
    const grant = isForm && new URLSearchParams(String(request.body)).get('grant_type');
    if (!grant) return reply.code(400).send({ error: 'invalid_request' });
    if (grant !== 'client_credentials') {
      return reply.code(400).send({ error: 'unsupported_grant_type' });
    }
    const { token, lifetime } = visitorToken(sandbox.world);
    return reply.send({ access_token: token, token_type: 'Bearer', expires_in: lifetime });
  });
};
