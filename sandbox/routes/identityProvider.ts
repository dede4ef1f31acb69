import type { FastifyReply } from 'fastify';
import type { Customer } from '../customerRecord';
import { customersOf, findCustomer, setPassword } from '../customers';
import { checkCode, sendCode } from '../oneTimeCodes';
import { Refusal } from '../refusals';
import { parseJson } from '../requestBodies';
import type { Routes } from '../sandbox';
import { accessTokens, CLIENT_ID, sessionRulesOf, startSession } from '../sessions';
import { readToken } from '../signedTokens';
import type { World } from '../world';

type Fields = Record<string, unknown>;
type Operation = (world: World, input: Fields) => object;

/** A refusal in the provider's own words; clients tell them apart by the type. */
class ProviderError extends Error {
  readonly type: string;

  constructor(type: string, message: string) {
    super(message);
    this.type = type;
  }
}

const invalid = (message: string) => new ProviderError('InvalidParameterException', message);
const notAuthorized = (message: string) => new ProviderError('NotAuthorizedException', message);

const textOf = (fields: Fields, name: string): string => {
  const value = fields[name];
  if (typeof value === 'string' && value) return value;
  throw invalid(`Missing required parameter ${name}`);
};

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const signIn: Operation = (world, parameters) => {
  const customer = findCustomer(world, textOf(parameters, 'USERNAME'));
  const password = textOf(parameters, 'PASSWORD');
  const isKnown = customer && ['active', 'blocked'].includes(customer.state);
  if (!isKnown || customer.password !== password) {
    throw notAuthorized('Incorrect username or password.');
  }
  if (customer.state === 'blocked') throw notAuthorized('User is disabled.');
  return startSession(world, customer);
};

const refresh: Operation = (world, parameters) => {
  const claims = readToken(textOf(parameters, 'REFRESH_TOKEN'), 'refresh');
  const customer = customersOf(world).get(claims?.username ?? '');
  if (!claims || customer?.state !== 'active') throw notAuthorized('Invalid Refresh Token');
  if (sessionRulesOf(world).revoked.has(claims.jti)) {
    throw notAuthorized('Refresh Token has been revoked');
  }
  return accessTokens(world, customer, claims.jti);
};

const flows: Record<string, Operation> = {
  USER_PASSWORD_AUTH: signIn,
  REFRESH_TOKEN_AUTH: refresh,
  REFRESH_TOKEN: refresh,
};

const resettable = (world: World, input: Fields): Customer => {
  const customer = findCustomer(world, textOf(input, 'Username'));
  if (customer && customer.state !== 'deleted') return customer;
  throw new ProviderError('UserNotFoundException', 'Username/client id combination not found.');
};

const operations: Record<string, Operation> = {
  InitiateAuth: (world, input) => {
    const flow = textOf(input, 'AuthFlow');
    const authenticate = flows[flow];
    if (!authenticate) throw invalid(`${flow} flow not enabled for this client`);
    const parameters = isFields(input.AuthParameters) ? input.AuthParameters : {};
    return { AuthenticationResult: authenticate(world, parameters), ChallengeParameters: {} };
  },

  RevokeToken: (world, input) => {
    const claims = readToken(textOf(input, 'Token'), 'refresh');
    if (!claims) throw invalid('Invalid token');
    sessionRulesOf(world).revoked.add(claims.jti);
    return {};
  },

  ForgotPassword: (world, input) => {
    const { number, email } = resettable(world, input);
    sendCode(world, { channel: 'email', recipient: email, purpose: `password ${number}` });
    return {
      CodeDeliveryDetails: {
        AttributeName: 'email',
        DeliveryMedium: 'EMAIL',
        Destination: email.replace(/(?<=^.|@.)[^@]*?(?=@|$)/g, '***'),
      },
    };
  },

  ConfirmForgotPassword: (world, input) => {
    const customer = resettable(world, input);
    const code = textOf(input, 'ConfirmationCode');
    const password = textOf(input, 'Password');
    if (password.length < 8) {
      throw new ProviderError(
        'InvalidPasswordException',
        'Password did not conform with policy: Password not long enough',
      );
    }
    const check = checkCode(world, `password ${customer.number}`, code);
    if (check === 'wrong') {
      throw new ProviderError(
        'CodeMismatchException',
        'Invalid verification code provided, please try again.',
      );
    }
    if (check === 'expired') {
      throw new ProviderError(
        'ExpiredCodeException',
        'Invalid code provided, please request a code again.',
      );
    }
    setPassword(customer, password);
    return {};
  },
};

const answer = (world: World, target: string, body: unknown): object => {
  const [service, name = ''] = target.split('.');
  const operation = operations[name];
  if (service !== 'AWSCognitoIdentityProviderService' || !operation) {
    throw new ProviderError('UnknownOperationException', 'Unknown operation');
  }
  const input = readInput(body);
  const clientId = textOf(input, 'ClientId');
  if (clientId !== CLIENT_ID) {
    const message = `User pool client ${clientId} does not exist.`;
    throw new ProviderError('ResourceNotFoundException', message);
  }
  return operation(world, input);
};

const readInput = (body: unknown): Fields => {
  try {
    const input = parseJson(body);
    if (isFields(input)) return input;
  } catch {}
  throw new ProviderError('SerializationException', 'The body is not a JSON object');
};

// Other modules refuse with a status; the only one met here is "too many codes".
const toProviderError = (error: unknown) =>
  error instanceof Refusal
    ? new ProviderError(
        'LimitExceededException',
        'Attempt limit exceeded, please try after some time.',
      )
    : error;

const refuse = (reply: FastifyReply, thrown: unknown) => {
  const error = toProviderError(thrown);
  if (!(error instanceof ProviderError)) throw error;
  const { type, message } = error;
  return reply
    .code(400)
    .header('x-amzn-ErrorType', `${type}:`)
    .header('x-amzn-ErrorMessage', message)
    .send({ __type: type, message });
};

/** The user pool: one address, and a header that names the operation. */
export const identityProviderRoutes: Routes = (sandbox) => {
  sandbox.server.post('/identity', (request, reply) => {
    reply.type('application/x-amz-json-1.1').serializer(JSON.stringify);
    try {
      const target = String(request.headers['x-amz-target'] ?? '');
      return reply.send(answer(sandbox.world, target, request.body));
    } catch (error) {
      return refuse(reply, error);
    }
  });
};
