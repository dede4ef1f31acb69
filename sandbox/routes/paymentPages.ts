import type { FastifyReply } from 'fastify';
import { writtenDay } from '../data/days';
import type { Order } from '../orderRecord';
import { gatewayPaymentOf, orders } from '../orders';
import {
  cardSheetPage,
  checkoutPage,
  closedPaymentPage,
  receiptPage,
  resultPage,
  voucherPage,
} from '../paymentPages';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import { recordsOf } from '../world';
import { intentsOf } from './payments';

interface Checkout {
  Querystring: { 'preference-id': string };
}
interface Sheet {
  Querystring: { client_secret: string };
}
interface Voucher {
  Params: { reference: string };
}

const WEB_SHOP = 'https://www.corvessa.example';

/** What providers tell the shop of payments, and how long that takes. */
const messagesOf = recordsOf(() => ({ delay: 0, onTheirWay: new Set<number>() }));

const html = (reply: FastifyReply, page: string) =>
  reply.type('text/html; charset=utf-8').send(page);
const ways = (...values: string[]) => record({ way: { enum: values } });

/** The providers' own pages. What the customer does there decides what becomes of her order. */
export const paymentPageRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  /** From now on payments reach the shop this late. */
  server.post<{ Body: { milliseconds: number } }>(
    '/sandbox/payment-delay',
    { schema: { body: record({ milliseconds: { type: 'integer', minimum: 0 } }) } },
    ({ body }, reply) => {
      messagesOf(sandbox.world).delay = body.milliseconds;
      return reply.code(204).send();
    },
  );

  /** An order that stood before can still be paid another time. */
  const giveUp = ({ id, registeredAt }: Order, reason: string) => {
    if (registeredAt === undefined) orders(sandbox.world).markFailed(id, reason);
  };

  const findOpen = (order: Order | undefined): { order: Order; amount: number } | undefined => {
    const payment = order && gatewayPaymentOf(order);
    const isOpen =
      order?.status === 'CREATED' && !messagesOf(sandbox.world).onTheirWay.has(order.id);
    return isOpen && payment ? { order, amount: payment.amount } : undefined;
  };

  /** The provider has the money, or the voucher, at once; the shop hears of it after a while. */
  const tellShop = ({ id }: Order, take: (id: number) => void) => {
    const { delay, onTheirWay } = messagesOf(sandbox.world);
    if (delay === 0) return take(id);
    onTheirWay.add(id);
    setTimeout(() => {
      onTheirWay.delete(id);
      try {
        take(id);
      } catch {
        // Nobody waits for this payment any more: the provider gives it back.
      }
    }, delay).unref();
  };
  const requireOpen = (order: Order | undefined): Order => {
    const open = findOpen(order);
    if (!open) throw new Refusal(409, 'This payment is closed');
    return open.order;
  };

  const checkout = '/payment-pages/checkout/v1/payment/redirect';
  const preference = record({ 'preference-id': text });

  server.get<Checkout>(checkout, { schema: { querystring: preference } }, ({ query }, reply) => {
    const open = findOpen(orders(sandbox.world).findPaid(query['preference-id']));
    if (!open) return html(reply, closedPaymentPage());
    return html(reply, checkoutPage(`Pedido ${open.order.number}`, open.amount, WEB_SHOP));
  });

  /** What the provider tells the shop on the way back. */
  server.post<Checkout & { Body: { way: string } }>(
    checkout,
    {
      schema: {
        querystring: preference,
        body: ways('card', 'declined', 'review', 'cash', 'cancel'),
      },
    },
    ({ query, body }) => {
      const all = orders(sandbox.world);
      const order = requireOpen(all.findPaid(query['preference-id']));
      const back = { preference_id: query['preference-id'], external_reference: order.id };
      const reference = String(1_300_000_000 + order.id);
      if (body.way === 'card') {
        tellShop(order, (id) =>
          all.markPaid(id, { reference, type: 'CREDIT_CARD', brand: 'visa' }),
        );
        return { status: 'approved', payment_id: reference, ...back };
      }
      if (body.way === 'cash') {
        tellShop(order, (id) => all.markAwaitingPayment(id, { reference, type: 'OXXO' }));
        return { status: 'pending', payment_id: reference, ...back };
      }
      if (body.way === 'review') {
        giveUp(order, 'The bank refused the card after all');
        return { status: 'in_process', ...back };
      }
      // An order that she left unpaid can still be paid.
      if (body.way === 'declined') giveUp(order, 'The bank refused the card');
      return { status: body.way === 'declined' ? 'rejected' : 'null', ...back };
    },
  );

  /** Inside the browser's app the checkout ends on an address of the app's own. */
  server.get('/payment-result', (_request, reply) => html(reply, resultPage()));

  const sheet = '/payment-pages/card-sheet';
  const secret = record({ client_secret: text });

  /** Each payment takes money once. Of another one for the same order the provider knows nothing. */
  const findCharge = (clientSecret: string) => {
    const intent = intentsOf(sandbox.world).get(clientSecret);
    const order = intent && orders(sandbox.world).find(intent.orderId);
    if (!intent || intent.paidWith || order?.status !== 'CREATED') return undefined;
    return { intent, order, amount: gatewayPaymentOf(order)?.amount ?? 0 };
  };

  server.get<Sheet>(sheet, { schema: { querystring: secret } }, ({ query }, reply) => {
    const open = findCharge(query.client_secret);
    return html(reply, open ? cardSheetPage(open.amount) : closedPaymentPage());
  });

  server.post<Sheet & { Body: { way: string } }>(
    sheet,
    { schema: { querystring: secret, body: ways('card', 'declined', 'cash', 'cancel') } },
    ({ query, body }) => {
      const all = orders(sandbox.world);
      const open = findCharge(query.client_secret);
      if (!open) throw new Refusal(409, 'This payment is closed');
      const { intent, order } = open;
      if (body.way === 'declined') return { outcome: 'refused' };
      if (body.way === 'cancel') return { outcome: 'cancelled' };
      const reference = intent.id;
      intent.paidWith =
        body.way === 'cash' ? { type: 'OXXO' } : { type: 'CREDIT_CARD', brand: 'visa' };
      const paid = { reference, ...intent.paidWith };
      tellShop(order, (id) => {
        if (body.way === 'cash') all.markAwaitingPayment(id, paid);
        else all.markPaid(id, paid);
      });
      return { outcome: 'paid', reference };
    },
  );

  const voucher = '/payment-pages/vouchers/:reference';

  server.get<Voucher>(voucher, ({ params: { reference } }, reply) => {
    const order = orders(sandbox.world).findPaid(reference);
    const amount = order?.payments.find((payment) => payment.reference === reference)?.amount;
    if (!order || amount === undefined) return html(reply, closedPaymentPage());
    if (order.status !== 'CREATED') return html(reply, receiptPage(amount));
    return html(reply, voucherPage({ amount, reference, expiresOn: writtenDay(3) }));
  });

  /** The customer paid at the till. */
  server.post<Voucher>(voucher, ({ params }, reply) => {
    const order = requireOpen(orders(sandbox.world).findPaid(params.reference));
    orders(sandbox.world).markPaid(order.id);
    return reply.code(204).send();
  });
};
