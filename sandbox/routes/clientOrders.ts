import type { FastifyRequest } from 'fastify';
import {
  answerOf,
  type ClientOrder,
  clientOrdersOf,
  divideRest,
  type LineStatus,
  openOrder,
  type PaymentType,
  pay,
  placeOrder,
  setLine,
  statusOf,
} from '../clientOrders';
import { contactsOf } from '../contacts';
import { marginsOf } from '../earningsMargins';
import { requireMember } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';
import { fold } from '../searchText';

interface OneOrder {
  Params: { cart: string };
}
interface OnePayment {
  Params: { payment: string };
}
interface Page {
  customer_id: string;
  status?: 'CREATED' | 'PURCHASED';
  page_size: string;
  current_page: string;
  find?: string;
}
interface NewItem {
  sku: string;
  product_id: string;
  qty: number;
  customer_price: number;
  base_price: number;
}
interface Checkout {
  checkout_type: PaymentType;
  contact_id: string | number;
  customer_notes: string;
}

const whole = { type: 'string', pattern: '^\\d+$' };
const pieces = { type: 'integer', minimum: 1 };
const price = { type: 'number', minimum: 0 };
const paymentType = { enum: ['cash', 'installments'] };
const texts = { type: 'array', items: text, minItems: 1 };

const newItem = record({
  ...{ customer_price: price, base_price: price, color: anyText, name: text, qty: pieces },
  image_urls: { type: 'array', items: text },
  size: { type: ['number', 'null'] },
  ...{ product_id: text, size_label: text, sku: text },
});
const itemChanges = {
  type: 'array',
  minItems: 1,
  items: record({ sku: text, qty: pieces, status: { enum: ['pending', 'purchased', 'canceled'] } }),
};
const checkout = record({
  checkout_type: paymentType,
  delivery: record({ type: { const: 'member_delivery' } }),
  payment: record({ type: paymentType }),
  contact_id: { type: ['string', 'number'] },
  customer_notes: anyText,
});

/** The orders of a member's clients. Every success is a 200 with JSON. */
export const clientOrderRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  const ownOrders = (request: FastifyRequest, memberNumber?: string) => {
    const { number } = requireMember(request, memberNumber);
    return [...clientOrdersOf(sandbox.world).values()].filter(({ owner }) => owner === number);
  };
  const findOrder = (request: FastifyRequest, cartId: string) => {
    const order = ownOrders(request).find(({ cart_id }) => cart_id === cartId);
    if (!order) throw new Refusal(404, 'Order not found');
    return order;
  };
  const findDraft = (request: FastifyRequest, cartId: string) => {
    const order = findOrder(request, cartId);
    if (order.placed) throw new Refusal(409, 'The order has been placed already');
    return order;
  };
  const findPayment = (request: FastifyRequest, paymentId: string) => {
    for (const order of ownOrders(request)) {
      const payment = order.placed?.payments.find(({ id }) => id === paymentId);
      if (payment) return { order, payment };
    }
    throw new Refusal(404, 'Payment not found');
  };
  const findLine = ({ lines }: ClientOrder, wanted: string) => {
    const line = lines.find(({ sku, status }) => sku === wanted && status !== 'canceled');
    if (!line) throw new Refusal(404, `The order has no ${wanted}`);
    return line;
  };

  server.get<{ Querystring: Page }>(
    '/v1/custom-cart',
    {
      schema: {
        querystring: record(
          { customer_id: text, page_size: whole, current_page: whole },
          { status: { enum: ['CREATED', 'PURCHASED'] }, find: text },
        ),
      },
    },
    (request) => {
      const { customer_id, status, find = '', ...page } = request.query;
      const nameOf = ({ placed }: ClientOrder) =>
        fold(`${placed?.contact.first_name ?? ''} ${placed?.contact.last_name ?? ''}`);
      const found = ownOrders(request, customer_id)
        .filter((order) => statusOf(order) !== 'canceled')
        .filter((order) => !status || statusOf(order) === status.toLowerCase())
        .filter((order) => nameOf(order).includes(fold(find)))
        .reverse();
      // What a member began to write and left lies behind the orders.
      const sorted = [...found.filter((o) => o.placed), ...found.filter((o) => !o.placed)];
      const size = Number(page.page_size);
      const first = Number(page.current_page) * size;
      return {
        custom_carts: sorted.slice(first, first + size).map(answerOf),
        total_count: sorted.length,
        total_pages: Math.ceil(sorted.length / size),
      };
    },
  );

  server.get<{ Querystring: { customer_id: string } }>(
    '/v1/custom-cart/pending-items',
    { schema: { querystring: record({ customer_id: text }) } },
    (request) => ({
      found: ownOrders(request, request.query.customer_id).some(
        (order) => statusOf(order) === 'created',
      ),
    }),
  );

  server.post<{ Body: { socia_customer_id: string; store_id: string } }>(
    '/v1/custom-cart',
    { schema: { body: record({ socia_customer_id: text, store_id: anyText }) } },
    (request) => {
      const member = requireMember(request, request.body.socia_customer_id);
      const { store_id } = request.body;
      // It comes empty while the app hasn't read the store yet.
      if (store_id && store_id !== member.webStoreId) throw new Refusal(404, 'Store not found');
      return answerOf(openOrder(sandbox.world, member));
    },
  );

  server.get<OneOrder>('/v1/custom-cart/:cart', (request) =>
    answerOf(findOrder(request, request.params.cart)),
  );

  server.delete<OneOrder>('/v1/custom-cart/:cart', (request) => {
    const order = findOrder(request, request.params.cart);
    if (statusOf(order) === 'created') throw new Refusal(409, 'There are products left to buy');
    clientOrdersOf(sandbox.world).delete(order.cart_id);
    return { cart_id: order.cart_id };
  });

  server.patch<OneOrder & { Body: { sku: string; qty: number; status: LineStatus }[] }>(
    '/v1/custom-cart/:cart/items',
    { schema: { body: itemChanges } },
    (request) => {
      const order = findOrder(request, request.params.cart);
      const changed = request.body.map((change) => [findLine(order, change.sku), change] as const);
      for (const [line, { qty, status }] of changed) Object.assign(line, { qty, status });
      divideRest(order);
      return answerOf(order);
    },
  );

  server.put<OneOrder & { Body: NewItem }>(
    '/v1/custom-cart/:cart/items',
    { schema: { body: newItem } },
    (request) => {
      const order = findDraft(request, request.params.cart);
      setLine(order, marginsOf(sandbox.world, requireMember(request)), request.body);
      return answerOf(order);
    },
  );

  server.delete<OneOrder & { Body: string[] }>(
    '/v1/custom-cart/:cart/items',
    { schema: { body: texts } },
    (request) => {
      const order = findDraft(request, request.params.cart);
      order.lines = order.lines.filter(({ sku }) => !request.body.includes(sku));
      return answerOf(order);
    },
  );

  server.post<OneOrder & { Body: Checkout }>(
    '/v1/custom-cart/:cart/checkout',
    { schema: { body: checkout } },
    (request) => {
      const order = findDraft(request, request.params.cart);
      const { checkout_type: type, contact_id, customer_notes: notes } = request.body;
      const contact = contactsOf(sandbox.world).get(Number(contact_id));
      if (contact?.owner !== order.owner) throw new Refusal(400, 'An order needs a contact');
      placeOrder(order, { type, contact, notes });
      order.created = new Date().toISOString();
      return answerOf(order);
    },
  );

  server.patch<OnePayment & { Body: { amount?: number; payment_date?: string } }>(
    '/v1/custom-cart/payments/:payment/paid',
    {
      schema: {
        body: record(
          {},
          {
            amount: { type: 'number', exclusiveMinimum: 0 },
            payment_date: { type: 'string', pattern: '^\\d{4}-\\d\\d-\\d\\dT[\\d:.]+Z$' },
          },
        ),
      },
    },
    (request) => {
      const { order, payment } = findPayment(request, request.params.payment);
      pay(order, payment, request.body.amount, request.body.payment_date);
      return answerOf(order);
    },
  );

  server.patch<OnePayment>('/v1/custom-cart/payments/:payment/open', (request) => {
    const { order, payment } = findPayment(request, request.params.payment);
    Object.assign(payment, { status: 'open', date: undefined });
    divideRest(order);
    return answerOf(order);
  });
};
