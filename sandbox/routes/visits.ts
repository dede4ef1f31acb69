import { randomUUID } from 'node:crypto';
import { callerOf } from '../guard';
import { receivedRecordsOf } from '../receivedRecords';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';

const degrees = { type: 'number', minimum: -180, maximum: 180 };
const visit = record(
  {
    customer_id: anyText,
    flow: { enum: ['login', 'checkout'] },
    channel: { const: 'app' },
    ip_address: text,
    app_version: text,
    user_agent: { enum: ['android', 'ios'] },
  },
  { latitude: degrees, longitude: degrees },
);

/** Where the app is used, and the fit-advice service's count of its visitors. */
export const visitRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.post<{ Body: object }>('/v1/locations', { schema: { body: visit } }, (request, reply) => {
    callerOf(request);
    receivedRecordsOf(sandbox.world).locations.push(request.body);
    return reply.code(204).send();
  });

  server.get('/fit-advice/api/me/session-id', (_request, reply) =>
    reply.type('application/json').send(JSON.stringify(randomUUID())),
  );
};
