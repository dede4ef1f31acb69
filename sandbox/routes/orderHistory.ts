import type { FastifyRequest } from 'fastify';
import { isMember } from '../customers';
import { requireCustomer } from '../guard';
import { toDetails, toHistoryEntry } from '../orderAnswers';
import type { Order, OrderKind } from '../orderRecord';
import { orders, statusOf } from '../orders';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import type { World } from '../world';
import { findOwnOrder } from './orders';

type History = { customerId: string } & (
  | { find: string }
  | { type: OrderKind; pageSize: string; currentPage: string; from?: string; to?: string }
);

const whole = { type: 'string', pattern: '^\\d+$' };
const historyQuery = {
  oneOf: [
    record({ customerId: text, find: text }),
    record(
      {
        customerId: text,
        type: { enum: ['delivery', 'pickup', 'apartado', 'pickit'] },
        pageSize: whole,
        currentPage: { type: 'string', pattern: '^[1-9]\\d*$' },
      },
      { from: whole, to: whole },
    ),
  ],
};

const PAGE = 10;
/** What a member has to sell for the sales festival, within so many days. */
const GOAL = 100_000;
const CONTEST_DAYS = 30;
const DAY_MS = 86_400_000;

const choose = (
  world: World,
  all: Order[],
  query: History,
): { found: Order[]; size: number; page: number } => {
  if ('find' in query) {
    const found = all.filter((order) =>
      toHistoryEntry(world, order).orvale_id?.toString().includes(query.find.trim()),
    );
    return { found, size: PAGE, page: 1 };
  }
  const from = Number(query.from ?? 0) * 1000;
  const to = Number(query.to ?? Number.POSITIVE_INFINITY) * 1000;
  const found = all.filter(({ kind, placedAt }) => {
    const time = placedAt.getTime();
    return kind === query.type && from <= time && time <= to;
  });
  return { found, size: Number(query.pageSize), page: Number(query.currentPage) };
};

export const orderHistoryRoutes: Routes = (sandbox) => {
  const { server } = sandbox;
  const ordersOf = (request: FastifyRequest, customerId: string) =>
    orders(sandbox.world).of(requireCustomer(request, customerId).number);

  server.get<{ Querystring: History }>(
    '/v1/api-composer/orders/historic',
    { schema: { querystring: historyQuery } },
    (request) => {
      const all = ordersOf(request, request.query.customerId);
      const { found, size, page } = choose(sandbox.world, all, request.query);
      const shown = found.slice((page - 1) * size, page * size);
      return {
        total_count: found.length,
        orders: shown.map((order) => toHistoryEntry(sandbox.world, order)),
      };
    },
  );

  server.get<{ Params: { customer: string; order: string } }>(
    '/v1/api-composer/customers/:customer/orders/:order',
    (request) => {
      const { customer, order } = request.params;
      return toDetails(findOwnOrder(sandbox, request, order, customer));
    },
  );

  /** What a member bought lately counts as what she sold. */
  server.get<{ Querystring: { customerId: string } }>(
    '/v1/orders/contest',
    { schema: { querystring: record({ customerId: text }) } },
    (request) => {
      const { customerId } = request.query;
      const customer = requireCustomer(request, customerId);
      const since = Date.now() - CONTEST_DAYS * DAY_MS;
      const counted = ordersOf(request, customerId).filter(
        (order) =>
          order.placedAt.getTime() > since &&
          !['CREATED', 'FAILED', 'CANCELED', 'EXPIRED'].includes(statusOf(order)),
      );
      const goal = isMember(customer) ? GOAL : 0;
      // Counted in whole pesos.
      const current = Math.floor(counted.reduce((sum, { total }) => sum + total, 0));
      return {
        customerId: Number(customerId),
        goal,
        current,
        missing: Math.max(0, goal - current),
        updated_date: new Date().toLocaleDateString('es-MX', { dateStyle: 'long' }),
        percentage: goal && Math.round((current * 100) / goal),
      };
    },
  );
};
