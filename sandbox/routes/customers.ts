import { differenceInCalendarDays, parseISO } from 'date-fns';
import type { Customer } from '../customerRecord';
import { findCustomer, profileOf } from '../customers';
import { requireCustomer } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, phoneNumber, record, text } from '../schemas';

interface OneCustomer {
  Params: { id: string };
}

const ALERT_DAYS = 30;

const changes = {
  first_name: text,
  father_last_name: text,
  mother_last_name: anyText,
  email: { type: 'string', pattern: '^\\S+@\\S+\\.\\S+$' },
  dob: { type: 'string', pattern: '^(\\d{4}-\\d{2}-\\d{2})?$' },
  mobile_telephone: phoneNumber,
  favorite_store_id: { type: ['integer', 'string'] },
  device_token: anyText,
  push_notifications_provider: { enum: ['google', 'huawei'] },
};
type Changes = { [Field in keyof typeof changes]?: string };

const change = (customer: Customer, given: Changes) => {
  const { favorite_store_id } = given;
  const fields: Partial<Customer> = {
    firstName: given.first_name,
    fatherLastName: given.father_last_name,
    motherLastName: given.mother_last_name,
    email: given.email?.toLowerCase(),
    dob: given.dob,
    phone: given.mobile_telephone,
    favoriteStoreId: favorite_store_id === undefined ? undefined : String(favorite_store_id),
    deviceToken: given.device_token,
  };
  const isGiven = ([, value]: [string, unknown]) => value !== undefined;
  Object.assign(customer, Object.fromEntries(Object.entries(fields).filter(isGiven)));
};

const affiliationOf = ({ membership }: Customer) => {
  const endsOn = membership?.endsOn ?? '';
  const daysLeft = membership
    ? Math.max(0, differenceInCalendarDays(parseISO(endsOn), new Date()))
    : null;
  const isEnding = daysLeft !== null && daysLeft <= ALERT_DAYS;
  return {
    socia: membership !== undefined,
    affiliation_status: {
      remaining_days: daysLeft,
      display_alert: isEnding,
      alert_message: isEnding ? `Tu afiliación vence en ${daysLeft} días. ` : '',
      socia_segment: membership?.segment ?? '',
      affiliation_end_date: endsOn,
      subscription_end_date: endsOn,
      consolidated_affiliation_end_date: endsOn && `${endsOn} 23:59:59`,
      employee: membership?.isEmployee ?? false,
    },
  };
};

export const customerRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get('/v1/customers/me', (request) => profileOf(requireCustomer(request)));

  /** Whether the account was deleted. */
  server.get<OneCustomer>('/v1/customers/:id/account-state', ({ params }, reply) => {
    const customer = findCustomer(sandbox.world, params.id);
    if (!customer) throw new Refusal(404, 'Customer not found');
    return reply.send(customer.state === 'deleted');
  });

  server.post<OneCustomer>('/v1/customers/:id/signout', (request, reply) => {
    requireCustomer(request, request.params.id).deviceToken = '';
    return reply.code(204).send();
  });

  server.patch<OneCustomer & { Body: Changes }>(
    '/v1/customers/:id',
    { schema: { body: { ...record({}, changes), minProperties: 1 } } },
    (request) => {
      const customer = requireCustomer(request, request.params.id);
      const owner = request.body.email && findCustomer(sandbox.world, request.body.email);
      if (owner && owner !== customer) throw new Refusal(409, 'The e-mail address is taken');
      change(customer, request.body);
      return profileOf(customer);
    },
  );

  server.delete('/v1/customers', (request, reply) => {
    requireCustomer(request).state = 'deleted';
    return reply.code(204).send();
  });

  server.get<OneCustomer>('/v1/api-composer/customers/:id/affiliation', (request) =>
    affiliationOf(requireCustomer(request, request.params.id)),
  );
};
