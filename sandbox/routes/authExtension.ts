import type { Customer } from '../customerRecord';
import { existingCustomer, findCustomer, setPassword } from '../customers';
import { requireCustomer } from '../guard';
import { sendCode } from '../oneTimeCodes';
import { allowNewPassword, usePasswordToken } from '../passwordTokens';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, newPassword, record, text } from '../schemas';
import {
  areRightAnswers,
  type GivenAnswer,
  MAX_WRONG_ANSWERS,
  questionsFor,
} from '../securityQuestions';

const base = '/v1/auth-extension/customers';

interface OneCustomer {
  Params: { id: string };
}
interface Identifier {
  email?: string;
  id?: string;
}

interface PasswordChange {
  current_password: string;
  new_password: string;
  new_password_verification: string;
}
const passwordChange = record({
  current_password: anyText,
  new_password: newPassword,
  new_password_verification: anyText,
});

const statusNames = { active: 'VALID', pending: 'PENDING', blocked: 'BLOCKED', deleted: 'DELETED' };

// Whoever asks has not proved yet who she is.
const hideEmail = (email: string) => email.replace(/(?<=^..).*(?=@)/, '***');
const hidePhone = (phone: string) => `******${phone.slice(-4)}`;

const verificationMethods = (customer: Customer) => [
  { type: 'email', value: hideEmail(customer.email) },
  { type: 'phone', value: hidePhone(customer.phone) },
  ...(questionsFor(customer).length ? [{ type: 'questions', value: '' }] : []),
];

/** What surrounds the identity provider: looking accounts up, proving who one is, passwords. */
export const authExtensionRoutes: Routes = (sandbox) => {
  const { server } = sandbox;
  const find = ({ email, id }: Identifier) => findCustomer(sandbox.world, email ?? id ?? '');

  server.post<{ Body: { username: string } }>(
    base,
    { schema: { body: record({ username: text }) } },
    ({ body }) => {
      const customer = existingCustomer(sandbox.world, body.username);
      return {
        status: statusNames[customer.state],
        customer_id: customer.number,
        customer_name: `${customer.firstName} ${customer.fatherLastName}`,
        validations: verificationMethods(customer),
      };
    },
  );

  // Every account lives at the identity provider already; only the password is looked at.
  server.post<{ Body: Identifier & { password: string } }>(
    `${base}/migrate`,
    { schema: { body: record({ password: text }, { email: text, id: text }) } },
    ({ body }) => {
      const customer = find(body);
      if (!customer) throw new Refusal(404, 'Customer not found');
      if (customer.password !== body.password) throw new Refusal(400, 'Wrong password');
      return { migrated: true };
    },
  );

  server.post<{ Body: Identifier }>(
    `${base}/lostpassword`,
    { schema: { body: record({}, { email: text, id: text }) } },
    ({ body }) => {
      const customer = find(body);
      const isKnown = customer && customer.state !== 'deleted';
      return { email: isKnown ? hideEmail(customer.email) : null, phone_number: null };
    },
  );

  server.get<{ Querystring: { email: string } }>(
    `${base}/search`,
    { schema: { querystring: record({ email: text }) } },
    ({ query }) => ({ found: find(query) !== undefined }),
  );

  server.post<OneCustomer & { Body: { password: string } }>(
    `${base}/:id/password`,
    { schema: { body: record({ password: newPassword }) } },
    (request, reply) => {
      const customer = existingCustomer(sandbox.world, request.params.id);
      usePasswordToken(sandbox.world, request, customer);
      setPassword(customer, request.body.password);
      return reply.code(204).send();
    },
  );

  server.put<OneCustomer & { Body: PasswordChange }>(
    `${base}/:id/password`,
    { schema: { body: passwordChange } },
    (request, reply) => {
      const customer = requireCustomer(request, request.params.id);
      const { current_password, new_password, new_password_verification } = request.body;
      if (current_password !== customer.password) throw new Refusal(400, 'Wrong password');
      if (new_password !== new_password_verification) {
        throw new Refusal(400, 'The passwords differ');
      }
      setPassword(customer, new_password);
      return reply.code(204).send();
    },
  );

  server.get<OneCustomer>(`${base}/:id/verification-questions`, ({ params }) => {
    const customer = existingCustomer(sandbox.world, params.id);
    if (customer.state === 'blocked') throw new Refusal(423, 'The account is blocked');
    const questions = questionsFor(customer);
    if (!questions.length) throw new Refusal(404, 'This customer has no questions');
    return { questions: questions.map(({ id, label, options }) => ({ id, label, options })) };
  });

  const answers = {
    type: 'array',
    items: record({ id: { type: 'integer' }, option: { type: 'integer' } }),
  };
  server.post<OneCustomer & { Body: { verification_questions: GivenAnswer[] } }>(
    `${base}/:id/verification-questions`,
    { schema: { body: record({ verification_questions: answers }) } },
    ({ params, body }, reply) => {
      const customer = existingCustomer(sandbox.world, params.id);
      if (customer.state === 'blocked') throw new Refusal(423, 'The account is blocked');
      if (!questionsFor(customer).length) throw new Refusal(404, 'This customer has no questions');
      if (areRightAnswers(customer, body.verification_questions)) {
        customer.wrongAnswers = 0;
        return allowNewPassword(reply.code(202), customer).send({});
      }
      customer.wrongAnswers += 1;
      const retries = MAX_WRONG_ANSWERS - customer.wrongAnswers;
      if (retries > 0) return reply.code(406).send({ retries_available: retries });
      customer.state = 'blocked';
      throw new Refusal(423, 'The account is blocked');
    },
  );

  server.post<OneCustomer & { Body: { type: 'email' | 'phone' } }>(
    `${base}/:id/verification`,
    { schema: { body: record({ type: { enum: ['email', 'phone'] } }) } },
    ({ params, body }) => {
      const customer = existingCustomer(sandbox.world, params.id);
      sendCode(sandbox.world, {
        channel: body.type,
        recipient: customer[body.type],
        purpose: `identity ${customer.number}`,
      });
      return {};
    },
  );
};
