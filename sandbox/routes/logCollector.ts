import { receivedRecordsOf } from '../receivedRecords';
import { parseJson } from '../requestBodies';
import type { Routes } from '../sandbox';

const TOKEN = 'Splunk sandbox';

const readEnvelope = (body: unknown): { event?: unknown } | undefined => {
  try {
    const envelope = typeof body === 'string' ? parseJson(body) : body;
    return typeof envelope === 'object' && envelope !== null ? envelope : undefined;
  } catch {
    return undefined;
  }
};

export const logCollectorRoutes: Routes = (sandbox) => {
  sandbox.server.post('/collector/services/collector/event/1.0', (request, reply) => {
    const refuse = (status: number, code: number, text: string) =>
      reply.code(status).send({ text, code });

    const { authorization } = request.headers;
    if (!authorization) return refuse(401, 2, 'Token is required');
    if (authorization !== TOKEN) return refuse(403, 4, 'Invalid token');
    if (!request.body) return refuse(400, 5, 'No data');
    const envelope = readEnvelope(request.body);
    if (!envelope) return refuse(400, 6, 'Invalid data format');
    if (envelope.event === undefined) return refuse(400, 12, 'Event field is required');
    if (!envelope.event) return refuse(400, 13, 'Event field cannot be blank');
    receivedRecordsOf(sandbox.world).logs.push(envelope);
    return reply.send({ text: 'Success', code: 0 });
  });
};
