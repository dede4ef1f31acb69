import { productBySizeSku } from '../data/products';
import { stores } from '../data/stores';
import { requireCustomer } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import { recordsOf } from '../world';

interface Alert {
  id: number;
  storeId: number;
  productId: string;
  sku: string;
}

interface Preferences {
  notificationMethods: string[];
}

interface OneCustomer {
  Params: { customer: string };
}

const alertsOf = recordsOf(() => ({ count: 0, byCustomer: new Map<string, Alert[]>() }));
const preferencesOf = recordsOf(() => new Map<string, Preferences>());

const path = '/v1/alerts/customers/:customer';
const preferences = record({
  notificationMethods: { type: 'array', items: { enum: ['email', 'whatsapp'] }, minItems: 1 },
});

export const stockAlertRoutes: Routes = (sandbox) => {
  const { server } = sandbox;
  const alertsFor = (customer: string) => alertsOf(sandbox.world).byCustomer.get(customer) ?? [];
  const keep = (customer: string, alerts: Alert[]) =>
    alertsOf(sandbox.world).byCustomer.set(customer, alerts);

  server.get<OneCustomer & { Querystring: { productId: string } }>(
    `${path}/stock-alerts`,
    { schema: { querystring: record({ productId: text }) } },
    (request) => {
      const { number } = requireCustomer(request, request.params.customer);
      return alertsFor(number).filter(({ productId }) => productId === request.query.productId);
    },
  );

  server.post<OneCustomer & { Body: Omit<Alert, 'id'> }>(
    `${path}/stock-alerts`,
    { schema: { body: record({ storeId: { type: 'integer' }, productId: text, sku: text }) } },
    (request, reply) => {
      const { number } = requireCustomer(request, request.params.customer);
      const { storeId, productId, sku } = request.body;
      if (!stores.some(({ id }) => id === storeId)) throw new Refusal(404, 'Store not found');
      if (productBySizeSku(sku)?.product.id !== productId) throw new Refusal(404, 'No such size');
      const alerts = alertsFor(number);
      const known = alerts.find((alert) => alert.sku === sku && alert.storeId === storeId);
      if (known) throw new Refusal(409, 'There is such an alert');
      const alert = { id: ++alertsOf(sandbox.world).count, ...request.body };
      keep(number, [...alerts, alert]);
      return reply.code(201).send(alert);
    },
  );

  server.delete<{ Params: { customer: string; alert: string } }>(
    `${path}/stock-alerts/:alert`,
    (request, reply) => {
      const { number } = requireCustomer(request, request.params.customer);
      const alerts = alertsFor(number);
      const rest = alerts.filter(({ id }) => String(id) !== request.params.alert);
      if (rest.length === alerts.length) throw new Refusal(404, 'Alert not found');
      keep(number, rest);
      return reply.code(204).send();
    },
  );

  server.get<OneCustomer>(`${path}/stock-alert-preferences`, (request) => {
    const { number } = requireCustomer(request, request.params.customer);
    return preferencesOf(sandbox.world).get(number) ?? { notificationMethods: ['email'] };
  });

  server.put<OneCustomer & { Body: Preferences }>(
    `${path}/stock-alert-preferences`,
    { schema: { body: preferences } },
    (request) => {
      const { number } = requireCustomer(request, request.params.customer);
      preferencesOf(sandbox.world).set(number, request.body);
      return request.body;
    },
  );
};
