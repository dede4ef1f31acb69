import { carts } from './carts';
import { stockOf } from './data/stock';
import { habitsOf } from './habits';
import { applyMembership } from './memberships';
import type { NewOrder, Order, OrderLine, OrderPayment, OrderStatus } from './orderRecord';
import { createPastOrders, numberOf } from './pastOrders';
import { Refusal } from './refusals';
import {
  returnBalances,
  returnCredit,
  spendBalances,
  spendCredit,
  spendPaymentToken,
} from './wallet';
import { recordsOf, type World } from './world';

/** How long the backend needs to take an order in. */
const REGISTRATION_MS = 900;
/** How long an order waits for a payment online that nobody has begun to make. */
const EXPIRY_MS = 30 * 60_000;
/** How long a store needs to lay the goods out. */
const PREPARATION_MS = 60_000;

/** What takes something answers how to give it back. */
type GiveBack = () => void;

class Orders {
  readonly all: Order[];
  private readonly taken = new WeakMap<Order, GiveBack[]>();

  constructor(private readonly world: World) {
    this.all = createPastOrders(world);
  }

  /** By either of its numbers. */
  find(id: string | number): Order | undefined {
    return this.all.find((order) => [order.id, order.number].includes(Number(id)));
  }

  /** By what its provider calls its payment. */
  findPaid(code: string): Order | undefined {
    return this.all.find(({ payments }) => payments.some(({ reference }) => reference === code));
  }

  /** The newest first. */
  of(owner: string): Order[] {
    return this.all
      .filter((order) => order.owner === owner)
      .sort((a, b) => b.placedAt.getTime() - a.placedAt.getTime());
  }

  /** Takes the goods, the balances and the credit that it needs, or fails and takes nothing. */
  place(wanted: NewOrder, paymentToken?: string): Order {
    const { earlierOrder, cartCloses } = habitsOf(this.world);
    for (const earlier of earlierOrder === 'fails' ? this.all : []) {
      const isReplaced = earlier.cartId === wanted.cartId && isLeftUnpaid(earlier);
      if (isReplaced) this.withdraw(earlier, 'FAILED');
    }

    const id = Math.max(...this.all.map(({ id }) => id)) + 1;
    const order: Order = {
      ...wanted,
      id,
      number: numberOf(id),
      placedAt: new Date(),
      status: 'CREATED',
      paymentToken,
    };
    this.taken.set(order, this.take(order));
    this.all.push(order);
    if (cartCloses === 'created') this.closeCart(order);
    setTimeout(() => isLeftUnpaid(order) && this.markExpired(id), EXPIRY_MS).unref();
    if (!gatewayPaymentOf(order)) this.register(order);
    if (!gatewayPaymentOf(order) && !paysInStore(order)) this.confirm(order);
    return order;
  }

  /** The money is there. `paid` says what the provider calls it and with what it was paid. */
  markPaid(id: string | number, paid: Partial<OrderPayment> = {}): Order {
    const order = this.unpaid(id);
    Object.assign(gatewayPaymentOf(order) ?? {}, paid);
    this.register(order);
    this.confirm(order);
    return order;
  }

  /** The customer got a voucher with which she pays later: the order stands and waits for that. */
  markAwaitingPayment(id: string | number, voucher: Partial<OrderPayment>): Order {
    const order = this.unpaid(id);
    Object.assign(gatewayPaymentOf(order) ?? {}, voucher);
    this.register(order);
    return order;
  }

  /** Everything that it took goes back. */
  markFailed(id: string | number): void {
    this.withdraw(this.unpaid(id), 'FAILED');
  }

  /** Nobody has paid it in time. */
  markExpired(id: string | number): void {
    this.withdraw(this.unpaid(id), 'EXPIRED');
  }

  private unpaid(id: string | number): Order {
    const order = this.find(id);
    if (!order) throw new Refusal(404, `No such order: ${id}`);
    if (order.status !== 'CREATED') throw new Refusal(409, `Order ${id} is ${order.status}`);
    return order;
  }

  private withdraw(order: Order, status: 'FAILED' | 'EXPIRED') {
    for (const giveBack of this.taken.get(order) ?? []) giveBack();
    this.taken.delete(order);
    order.status = status;
  }

  private take(order: Order): GiveBack[] {
    const taken: GiveBack[] = [];
    try {
      for (const line of order.lines) taken.push(takeGoods(this.world, order, line));
      for (const payment of order.payments) taken.push(takeMoney(this.world, order, payment));
      return taken;
    } catch (error) {
      for (const giveBack of taken) giveBack();
      throw error;
    }
  }

  private register(order: Order) {
    order.registeredAt ??= Date.now();
    spendPaymentToken(this.world, order.paymentToken);
    this.closeCart(order);
  }

  private closeCart(order: Order) {
    const cart = order.cartId && carts(this.world).find(order.cartId);
    if (cart) carts(this.world).close(cart);
  }

  private confirm(order: Order) {
    order.status = 'CONFIRMED';
    order.paidAt = Date.now();
    applyMembership(this.world, order);
  }
}

const takeGoods = (world: World, { storeId }: Order, { product, size, qty }: OrderLine) => {
  const stock = stockOf(world);
  if (!stock.take(product, size, storeId, qty)) {
    throw new Refusal(409, `There are not ${qty} pieces of ${size.sku} any more`);
  }
  return () => stock.putBack(product, size, storeId, qty);
};

const takeMoney = (
  world: World,
  { id, owner, paymentToken }: Order,
  { method, amount, details = [] }: OrderPayment,
): GiveBack => {
  if (method === 'balance') {
    spendBalances(world, owner, details);
    return () => returnBalances(world, owner, details);
  }
  if (method === 'credit') {
    spendCredit(world, owner, { orderId: String(id), amount, paymentToken });
    return () => returnCredit(world, owner, String(id));
  }
  return () => {};
};

/** What a provider has to charge, if anything. */
export const gatewayPaymentOf = ({ payments }: Order): OrderPayment | undefined =>
  payments.find(({ method }) => method === 'mercadopago' || method === 'stripe');

/** It neither stands nor has it ended. */
export const isLeftUnpaid = ({ status, registeredAt }: Order) =>
  status === 'CREATED' && registeredAt === undefined;

const paysInStore = ({ payments }: Order) =>
  payments.some(({ method }) => method === 'pay_in_store');

export const isCollected = ({ kind }: Order) => kind === 'pickup' || kind === 'apartado';

/** Where the order is now. A store lays the goods out by itself. */
export const statusOf = (order: Order): OrderStatus => {
  const isPrepared = (order.paidAt ?? Number.POSITIVE_INFINITY) + PREPARATION_MS <= Date.now();
  return order.status === 'CONFIRMED' && isCollected(order) && isPrepared ? 'READY' : order.status;
};

export const isHandedOver = (order: Order) =>
  order.status === 'DELIVERED' || order.status === 'COLLECTED';

/** How far the backend is with creating an order. Whether it waits for the payment is a habit. */
export const creationOf = (world: World, order: Order): 'PENDING' | 'SUCCESS' | 'FAILED' => {
  if (order.status === 'FAILED') return 'FAILED';
  const waits = habitsOf(world).creationStatus !== 'finished';
  const since = waits ? order.registeredAt : order.placedAt.getTime();
  if (since === undefined) return order.status === 'CREATED' ? 'PENDING' : 'FAILED';
  return since + REGISTRATION_MS <= Date.now() ? 'SUCCESS' : 'PENDING';
};

/** `orders(sandbox.world).find(id)` */
export const orders = recordsOf((world) => new Orders(world));
