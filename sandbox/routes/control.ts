import type { FastifyRequest } from 'fastify';
import { customersOf, isMember } from '../customers';
import { initialRemoteConfig } from '../data/remoteConfig';
import { type Fault, hurry, planFault } from '../faults';
import { HABITS, type Habits, habitsOf } from '../habits';
import { codesOf } from '../oneTimeCodes';
import { originOf } from '../origin';
import { chargesOf } from '../providers';
import { type RecordKind, receivedRecordsOf, recordKinds } from '../receivedRecords';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';
import { questionsFor } from '../securityQuestions';
import { expireAccessTokens, sessionRulesOf } from '../sessions';
import { recordsOf, World } from '../world';

/** What has been changed by hand. Null stands for a value that was taken away. */
const changedConfigOf = recordsOf(() => new Map<string, unknown>());

const wholeNumber = (minimum: number) => ({ type: 'integer', minimum });

const fault = {
  ...record(
    { path: { type: 'string', pattern: '^/' } },
    {
      method: text,
      status: { type: 'integer', minimum: 200, maximum: 599 },
      body: {},
      drop: { type: 'boolean' },
      lost: { type: 'boolean' },
      delay: wholeNumber(0),
      times: { ...wholeNumber(1), default: 1 },
    },
  ),
  anyOf: ['status', 'body', 'drop', 'lost', 'delay'].map((effect) => ({ required: [effect] })),
};

const habits = record(
  {},
  Object.fromEntries(Object.entries(HABITS).map(([name, ways]) => [name, { enum: ways }])),
);

/** For tests, and for trying things by hand. */
export const controlRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.post('/sandbox/reset', (_request, reply) => {
    sandbox.world = new World();
    return reply.code(204).send();
  });

  server.post<{ Body: Fault }>('/sandbox/fail', { schema: { body: fault } }, (request, reply) => {
    planFault(sandbox.world, request.body);
    return reply.code(204).send();
  });

  /** The answer that is late comes now. */
  server.post('/sandbox/hurry', (_request, reply) => {
    hurry(sandbox.world);
    return reply.code(204).send();
  });

  /** Changes those that are named, and answers all. */
  server.put<{ Body: Partial<Habits> }>(
    '/sandbox/habits',
    { schema: { body: habits } },
    ({ body }) => Object.assign(habitsOf(sandbox.world), body),
  );

  server.get('/sandbox/charges', () => chargesOf(sandbox.world));

  const remoteConfigFor = (request: FastifyRequest) =>
    Object.fromEntries(
      Object.entries({
        ...initialRemoteConfig(originOf(request)),
        ...Object.fromEntries(changedConfigOf(sandbox.world)),
      }).filter(([, value]) => value !== null),
    );

  server.get('/sandbox/remote-config', remoteConfigFor);

  server.put<{ Body: Record<string, unknown> }>(
    '/sandbox/remote-config',
    { schema: { body: { type: 'object' } } },
    (request) => {
      const changed = changedConfigOf(sandbox.world);
      for (const [key, value] of Object.entries(request.body)) changed.set(key, value);
      return remoteConfigFor(request);
    },
  );

  server.get('/sandbox/accounts', () =>
    [...customersOf(sandbox.world).values()].map((customer) => ({
      kind: customer.state === 'active' ? groupName(isMember(customer)) : customer.state,
      email: customer.email,
      customer_id: customer.number,
      password: customer.password,
    })),
  );

  /** The right answers to the members' security questions. */
  server.get('/sandbox/answers', () =>
    [...customersOf(sandbox.world).values()].map((customer) => ({
      customer_id: customer.number,
      answers: questionsFor(customer).map(({ label, answer }) => ({ label, answer })),
    })),
  );

  server.get('/sandbox/codes', () =>
    codesOf(sandbox.world).map(({ channel, recipient, code, purpose, sentAt }) => ({
      channel,
      recipient,
      code,
      purpose,
      sent_at: sentAt,
    })),
  );

  server.get('/sandbox/records', () => receivedRecordsOf(sandbox.world));

  server.post<{ Params: { kind: RecordKind }; Body: object }>(
    '/sandbox/records/:kind',
    { schema: { params: record({ kind: { enum: recordKinds } }), body: { type: 'object' } } },
    (request, reply) => {
      receivedRecordsOf(sandbox.world)[request.params.kind].push(request.body);
      return reply.code(204).send();
    },
  );

  /** The app's tokens still look valid, but are refused from now on: one customer's or all. */
  server.post<{ Body?: { customer_id?: string } }>(
    '/sandbox/expire-tokens',
    { schema: { body: { ...record({}, { customer_id: anyText }), type: ['object', 'null'] } } },
    (request, reply) => {
      expireAccessTokens(sandbox.world, request.body?.customer_id);
      return reply.code(204).send();
    },
  );

  /** Of the access tokens issued from now on. */
  server.post<{ Body: { seconds: number } }>(
    '/sandbox/token-lifetime',
    { schema: { body: record({ seconds: wholeNumber(1) }) } },
    (request, reply) => {
      sessionRulesOf(sandbox.world).lifetime = request.body.seconds;
      return reply.code(204).send();
    },
  );
};

const groupName = (isInMemberGroup: boolean) => (isInMemberGroup ? 'member' : 'customer');
