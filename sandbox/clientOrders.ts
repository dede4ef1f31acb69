import { type Contact, contactsOf, summaryOfContact } from './contacts';
import type { Customer } from './customerRecord';
import { customersOf } from './customers';
import { imagesOf } from './data/productAnswers';
import { productBySizeSku, products } from './data/products';
import { choicesOf } from './data/random';
import { type EarningsMargins, marginsOf } from './earningsMargins';
import { Refusal } from './refusals';
import { clientPriceOf, type Installments, installmentsOf } from './sellingPrices';
import { recordsOf, type World } from './world';

export type PaymentType = 'cash' | 'installments';
export type LineStatus = 'pending' | 'purchased' | 'canceled';

interface OrderLine {
  sku: string;
  product_id: string;
  name: string;
  color: string;
  /** Null for a size that is no number. */
  size: number | null;
  size_label: string;
  qty: number;
  price: number;
  base_price: number;
  image_urls: string[];
  status: LineStatus;
  /** How one piece is paid week by week, where the member offers it. */
  plan?: Installments;
}

export interface Payment {
  id: string;
  amount: number;
  status: 'open' | 'paid';
  date?: string;
}

/** What a member's client wants to buy from her; the member is still writing it until it is placed. */
export interface ClientOrder {
  cart_id: string;
  order_id: number;
  /** The member's customer number. */
  owner: string;
  created: string;
  lines: OrderLine[];
  placed?: { type: PaymentType; contact: Contact; notes: string; payments: Payment[] };
}

const inCents = (amount: number) => Math.round(amount * 100);
const sum = (amounts: number[]) =>
  amounts.reduce((cents, amount) => cents + inCents(amount), 0) / 100;

const liveLines = ({ lines }: ClientOrder) => lines.filter(({ status }) => status !== 'canceled');

const totalOf = (order: ClientOrder, type: PaymentType) =>
  sum(
    liveLines(order).map(({ qty, price, plan }) => {
      if (type === 'cash' || !plan) return qty * price;
      return qty * (plan.weekly_payments * plan.installment_weeks + plan.downpayment);
    }),
  );

const downPaymentOf = (order: ClientOrder) =>
  sum(liveLines(order).map(({ qty, plan }) => qty * (plan?.downpayment ?? 0)));

const weeksOf = ({ lines }: ClientOrder) =>
  Math.max(0, ...lines.map(({ plan }) => plan?.installment_weeks ?? 0));

export const statusOf = (order: ClientOrder) => {
  if (!order.placed) return 'draft';
  const left = liveLines(order);
  if (left.length === 0) return 'canceled';
  return left.some(({ status }) => status === 'pending') ? 'created' : 'purchased';
};

const paymentOptionsOf = (order: ClientOrder) => {
  if (liveLines(order).length === 0) return undefined;
  const installment_weeks = weeksOf(order);
  const downpayment = downPaymentOf(order);
  const grand_total = totalOf(order, 'installments');
  const weekly = {
    type: 'installments',
    grand_total,
    weekly_payments: (grand_total - downpayment) / installment_weeks,
    installment_weeks,
    downpayment,
  };
  return [
    ...(installment_weeks ? [weekly] : []),
    { type: 'cash', grand_total: totalOf(order, 'cash') },
  ];
};

const paidOf = (payments: Payment[]) =>
  sum(payments.filter(({ status }) => status === 'paid').map(({ amount }) => amount));

/** Divides what the client still owes among the payments that are open. */
export const divideRest = (order: ClientOrder) => {
  if (!order.placed) return;
  const { type, payments } = order.placed;
  let left = Math.max(0, inCents(totalOf(order, type)) - inCents(paidOf(payments)));
  if (left > 0 && payments.every(({ status }) => status === 'paid')) {
    payments.push({ id: `${order.cart_id}${payments.length + 1}`, amount: 0, status: 'open' });
  }
  const open = payments.filter(({ status }) => status === 'open');
  const [first] = payments;
  const downPayment = type === 'installments' ? inCents(downPaymentOf(order)) : 0;
  if (first?.status === 'open' && open.length > 1 && downPayment) {
    first.amount = Math.min(left, downPayment) / 100;
    left -= inCents(first.amount);
    open.shift();
  }
  open.forEach((payment, at) => {
    const share = Math.ceil(left / (open.length - at));
    payment.amount = share / 100;
    left -= share;
  });
};

export const answerOf = (order: ClientOrder) => {
  const { cart_id, order_id, created, lines, placed } = order;
  const grand_total = totalOf(order, placed?.type ?? 'cash');
  const paid = paidOf(placed?.payments ?? []);
  return {
    cart_id,
    order_id,
    status: statusOf(order),
    order_created_at: created,
    grand_total,
    customer_notes: placed?.notes ?? '',
    payment_options: paymentOptionsOf(order),
    cart_items: lines.map(({ plan, ...line }) => ({
      ...line,
      ...(placed?.type === 'installments' && { installment: plan }),
    })),
    ...(placed && {
      contact: summaryOfContact(placed.contact),
      selected_payment_option: {
        type: placed.type,
        payment_detail: {
          downpayment: placed.type === 'installments' && downPaymentOf(order) > 0,
          paid,
          left: Math.max(0, sum([grand_total, -paid])),
          payments: placed.payments,
        },
      },
    }),
  };
};

interface NewLine {
  sku: string;
  qty: number;
  customer_price: number;
  base_price: number;
}

/** Puts a size into an order, or takes the place of what was said about it before. */
export const setLine = (order: ClientOrder, margins: EarningsMargins, wanted: NewLine) => {
  const found = productBySizeSku(wanted.sku);
  if (!found) throw new Refusal(404, 'There is no such size');
  const { product, size } = found;
  const price = clientPriceOf(
    { member: wanted.base_price, customer: wanted.customer_price },
    margins,
  );
  const line: OrderLine = {
    sku: wanted.sku,
    product_id: product.id,
    name: product.name,
    color: product.color.name,
    size: Number(size.label) || null,
    size_label: size.label,
    qty: wanted.qty,
    price,
    base_price: wanted.base_price,
    image_urls: imagesOf(product),
    status: 'pending',
    plan: installmentsOf(price, margins),
  };
  const at = order.lines.findIndex(({ sku }) => sku === wanted.sku);
  order.lines.splice(at < 0 ? order.lines.length : at, 1, line);
};

export const placeOrder = (
  order: ClientOrder,
  terms: { type: PaymentType; contact: Contact; notes: string },
) => {
  const weeks = weeksOf(order);
  if (order.lines.length === 0) throw new Refusal(400, 'The order is empty');
  if (terms.type === 'installments' && !weeks) {
    throw new Refusal(400, 'This member does not sell in instalments');
  }
  const count = terms.type === 'cash' ? 1 : weeks + (downPaymentOf(order) > 0 ? 1 : 0);
  const payments = Array.from(
    { length: count },
    (_, at): Payment => ({ id: `${order.cart_id}${at + 1}`, amount: 0, status: 'open' }),
  );
  order.placed = { ...terms, payments };
  divideRest(order);
};

export const pay = (order: ClientOrder, payment: Payment, amount?: number, date?: string) => {
  payment.status = 'paid';
  payment.amount = amount ?? payment.amount;
  payment.date = date ?? payment.date ?? new Date().toISOString();
  divideRest(order);
};

const HOUR_MS = 3_600_000;
const FIRST_ORDERS = 27;
const notes = ['', 'Son para un regalo, ¿me los das envueltos?', '', 'Paso por ellos el sábado'];

const newOrder = (owner: string, number: number, created: Date): ClientOrder => ({
  cart_id: String(7_100_000 + number),
  order_id: 300_500 + number,
  owner,
  created: created.toISOString(),
  lines: [],
});

/** From the one that has just come in to those bought and paid for long ago. */
const firstOrder = (world: World, member: Customer, at: number, number: number): ClientOrder => {
  const { pick, some, whole } = choicesOf(`${member.number}/order ${at}`);
  const daysAgo = (days: number) => new Date(world.startedAt.getTime() - days * 24 * HOUR_MS);
  const age = at * 2.4 + 0.2;
  const order = newOrder(member.number, number, daysAgo(age));
  const margins = { ...marginsOf(world, member), downpayment: at % 4 === 0 };
  for (const product of some(orderable, whole(1, 4))) {
    const size = pick(product.sizes);
    const { member: base_price, customer: customer_price } = size.price;
    setLine(order, margins, { sku: size.sku, qty: whole(1, 2), base_price, customer_price });
  }
  const contact = pick([...contactsOf(world).values()].filter((c) => c.owner === member.number));
  const type = at % 2 ? 'cash' : 'installments';
  placeOrder(order, { type, contact, notes: notes[at % notes.length] ?? '' });

  const progress = at < 3 ? 0 : 1 + (at % 3);
  const [first, ...others] = order.lines;
  if (first && progress > 0) first.status = 'purchased';
  for (const line of others) if (progress > 1) line.status = 'purchased';
  const payments = order.placed?.payments ?? [];
  payments.slice(0, progress === 3 ? undefined : progress).forEach((payment, week) => {
    pay(order, payment, undefined, daysAgo(Math.max(0.1, age - 1 - week * 7)).toISOString());
  });
  return order;
};

const orderable = products.filter(({ listed, supply }) => listed && supply !== 'coming');

/** By cart id, the oldest first. Only members with a web store get orders. */
export const clientOrdersOf = recordsOf((world) => {
  const members = [...customersOf(world).values()].filter(({ webStoreId }) => webStoreId);
  const orders = members.flatMap((member, before) =>
    Array.from({ length: FIRST_ORDERS }, (_, at) =>
      firstOrder(world, member, FIRST_ORDERS - 1 - at, before * FIRST_ORDERS + at + 1),
    ),
  );
  return new Map(orders.map((order) => [order.cart_id, order]));
});

export const openOrder = (world: World, { number }: Customer): ClientOrder => {
  const orders = clientOrdersOf(world);
  const last = Math.max(0, ...[...orders.values()].map(({ order_id }) => order_id - 300_500));
  const order = newOrder(number, last + 1, new Date());
  orders.set(order.cart_id, order);
  return order;
};
