import type { FastifyRequest } from 'fastify';
import { existingCustomer } from '../customers';
import { callerOf } from '../guard';
import { requireCode, sendCode } from '../oneTimeCodes';
import { allowNewPassword } from '../passwordTokens';
import type { Routes } from '../sandbox';
import { phoneNumber, record, text } from '../schemas';

interface Otp {
  Querystring: { otp: string };
}

const otp = record({ otp: text });
const phone = record({ phone: phoneNumber });
const email = record({ email: { type: 'string', pattern: '^\\S+@\\S+\\.\\S+$' } });

// The check of an e-mail code doesn't say which address it is about, only who asks.
const emailPurpose = (request: FastifyRequest) => {
  const caller = callerOf(request);
  return `email of ${caller.kind === 'customer' ? caller.customer.number : 'a visitor'}`;
};

export const oneTimeCodeRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.post<{ Body: { otp: string; customer_id: string } }>(
    '/v1/otps/validation',
    { schema: { body: record({ otp: text, customer_id: text }) } },
    ({ body }, reply) => {
      const customer = existingCustomer(sandbox.world, body.customer_id);
      requireCode(sandbox.world, `identity ${customer.number}`, body.otp);
      return allowNewPassword(reply.code(204), customer).send();
    },
  );

  server.post<{ Params: { phone: string } }>(
    '/v1/otps/phones/:phone',
    { schema: { params: phone } },
    ({ params }, reply) => {
      const recipient = params.phone;
      sendCode(sandbox.world, { channel: 'phone', recipient, purpose: `phone ${recipient}` });
      return reply.code(204).send();
    },
  );

  server.get<Otp & { Params: { phone: string } }>(
    '/v1/otps/phones/:phone',
    { schema: { params: phone, querystring: otp } },
    ({ params, query }, reply) => {
      requireCode(sandbox.world, `phone ${params.phone}`, query.otp);
      return reply.code(204).send();
    },
  );

  server.post<{ Params: { email: string } }>(
    '/v1/otps/email/:email',
    { schema: { params: email } },
    (request, reply) => {
      const recipient = request.params.email;
      const purpose = emailPurpose(request);
      sendCode(sandbox.world, { channel: 'email', recipient, purpose }, 403);
      return reply.code(204).send();
    },
  );

  server.get<Otp>(
    '/v1/otps/email/validation',
    { schema: { querystring: otp } },
    (request, reply) => {
      requireCode(sandbox.world, emailPurpose(request), request.query.otp);
      return reply.code(204).send();
    },
  );
};
