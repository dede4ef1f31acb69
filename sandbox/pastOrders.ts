import { openDayIn } from './appointments';
import type { Customer, CustomerAddress } from './customerRecord';
import { customersOf, isMember } from './customers';
import { productById, products } from './data/products';
import { choicesOf } from './data/random';
import { toStore } from './data/storeAnswers';
import { ONLINE_STORE_ID, physicalStores, type Store } from './data/stores';
import type {
  Order,
  OrderAddress,
  OrderKind,
  OrderLine,
  OrderPayment,
  OrderStatus,
} from './orderRecord';
import type { World } from './world';

/** How the customer paid, or means to. "unpaid" left the provider's page and can go back to it. */
type Paying = 'unpaid' | 'voucher' | 'oxxo' | 'card' | 'web' | 'store' | 'balance' | 'credit';
type Situation = [kind: OrderKind, status: OrderStatus, paying: Paying];

/** What is still under way, the newest first. */
const underWay: Situation[] = [
  ['delivery', 'CREATED', 'voucher'],
  ['pickup', 'CREATED', 'store'],
  ['apartado', 'CREATED', 'unpaid'],
  ['delivery', 'CREATED', 'oxxo'],
  ['pickup', 'CREATED', 'unpaid'],
  ['delivery', 'CONFIRMED', 'card'],
  ['pickit', 'CONFIRMED', 'web'],
  ['pickup', 'CONFIRMED', 'balance'],
  ['apartado', 'CONFIRMED', 'card'],
  ['delivery', 'FAILED', 'card'],
  ['pickup', 'READY', 'web'],
  ['delivery', 'SHIPPED', 'credit'],
  ['apartado', 'READY', 'web'],
  ['pickit', 'SHIPPED', 'card'],
  ['pickup', 'SCHEDULED', 'credit'],
  ['apartado', 'SCHEDULED', 'web'],
  ['delivery', 'SHIPPED', 'balance'],
];
/** What older orders have come to, over and over. */
const ended: Situation[] = [
  ['delivery', 'DELIVERED', 'card'],
  ['pickup', 'COLLECTED', 'store'],
  ['delivery', 'DELIVERED', 'credit'],
  ['apartado', 'COLLECTED', 'web'],
  ['pickup', 'COLLECTED', 'balance'],
  ['delivery', 'CANCELED', 'web'],
  ['delivery', 'DELIVERED', 'oxxo'],
  ['pickit', 'DELIVERED', 'web'],
  ['pickup', 'EXPIRED', 'store'],
  ['apartado', 'EXPIRED', 'card'],
  ['pickup', 'COLLECTED', 'web'],
  ['pickup', 'CANCELED', 'card'],
];

/** How many orders each customer has; whoever isn't named has none yet. */
const counts: Record<string, number> = { '100001': 77, '100002': 29, '100006': 6 };
const DAY_MS = 86_400_000;
const RETURN_GUIDE = 30;
const FEE_ID = '112635';

const sold = products.filter(({ listed, supply }) => listed && supply !== 'coming');
const cents = (pesos: number) => Math.round(pesos * 100);

const addressOf = ({ custom_attributes, ...address }: CustomerAddress): OrderAddress => ({
  firstname: address.firstname,
  lastname: address.lastname,
  street: address.street,
  colony: custom_attributes.find(({ attribute_code }) => attribute_code === 'colony')?.value ?? '',
  postcode: address.postcode,
  city: address.city,
  region: address.region.region,
});

/** Whoever collects an order has the store's address in it. */
const storeAddress = (customer: Customer, store: Store): OrderAddress => {
  const place = toStore(store);
  const isKnown = 'street' in place;
  return {
    firstname: customer.firstName,
    lastname: customer.fatherLastName,
    street: [isKnown ? `${place.street} ${place.number}` : store.address],
    colony: (isKnown && place.colony) || '',
    postcode: isKnown ? place.postal_code : '',
    city: (isKnown && place.city) || store.name,
    region: (isKnown && place.state) || '',
  };
};

const pointAddress = (home: OrderAddress): OrderAddress => ({
  ...home,
  street: ['Papelería El Lápiz, Calle Reforma 18'],
});

/** A layaway takes a deposit, unless it is paid at the till. */
const dueNow = (kind: OrderKind, paying: Paying, total: number) =>
  kind === 'apartado' && paying !== 'store' ? Math.ceil((total * 5) / 100) : total;

const paymentsOf = (paying: Paying, amount: number, code: number): OrderPayment[] => {
  const web: OrderPayment = { method: 'mercadopago', amount };
  const card: OrderPayment = {
    method: 'stripe',
    amount,
    reference: `pi_${code}`,
    type: code % 3 ? 'CREDIT_CARD' : 'DEBIT_CARD',
    brand: code % 2 ? 'visa' : 'mastercard',
  };
  const balance = Math.min(120.5, amount);
  const details = [
    { id: code, amount: Math.min(100, balance), type: 'V' },
    { id: code + 1, amount: cents(balance - 100) / 100, type: 'S' },
  ].filter((entry) => entry.amount > 0);
  const ways: Record<Paying, OrderPayment[]> = {
    unpaid: [web],
    voucher: [{ ...web, reference: String(code), type: 'OXXO' }],
    web: [{ ...web, reference: String(code), type: 'CREDIT_CARD', brand: 'visa' }],
    oxxo: [{ method: 'stripe', amount, reference: `pi_${code}`, type: 'OXXO' }],
    card: [card],
    store: [{ method: 'pay_in_store', amount }],
    balance: [
      { ...card, amount: cents(amount - balance) / 100 },
      { method: 'balance', amount: balance, details },
    ],
    credit: [{ method: 'credit', amount }],
  };
  return ways[paying].filter((payment) => payment.amount > 0);
};

const linesOf = (member: boolean, seed: string, bearsFee: boolean): OrderLine[] => {
  const { whole, pick, some } = choicesOf(`${seed}/lines`);
  const count = member ? whole(1, 7) : whole(1, 3);
  const lines = some(sold, count).map((product) => {
    const size = pick(product.sizes);
    const qty = member ? whole(1, 3) : 1;
    return { product, size, qty, price: member ? size.price.member : size.price.customer };
  });
  const fee = productById(FEE_ID);
  const [feeSize] = fee?.sizes ?? [];
  if (!bearsFee || !fee || !feeSize) return lines;
  return [...lines, { product: fee, size: feeSize, qty: 1, price: feeSize.price.member }];
};

const deliveryPrice = { delivery: 79, pickit: 49, pickup: 0, apartado: 0 };
const wasSent: OrderStatus[] = ['SHIPPED', 'DELIVERED'];

const pastOrder = (
  customer: Customer,
  at: number,
  now: Date,
): Omit<Order, 'id' | 'number'> | undefined => {
  const seed = `${customer.number}/purchase ${at}`;
  const { whole, pick } = choicesOf(seed);
  const situation = underWay[at] ?? ended[(at - underWay.length) % ended.length];
  const [home] = customer.addresses;
  if (!situation || !home) return undefined;
  const [kind, status, wanted] = situation;
  // The credit line is for members.
  const paying = wanted === 'credit' && !isMember(customer) ? 'card' : wanted;

  const lines = linesOf(isMember(customer), seed, paying === 'credit' && at % 2 === 1);
  const subtotal = lines.reduce((sum, { price, qty }) => sum + price * qty, 0);
  const hasReturnGuide = kind === 'delivery' && at % 5 === 0;
  const coupon = at % 6 === 4 ? 'BIENVENIDA10' : undefined;
  const discount = coupon ? -Math.round(subtotal * 10) / 100 : 0;
  const shipping = deliveryPrice[kind];
  const returnGuide = hasReturnGuide ? RETURN_GUIDE : 0;
  const total = cents(subtotal + discount + shipping + returnGuide) / 100;

  const isAtStore = kind === 'pickup' || kind === 'apartado';
  const store = pick(physicalStores.slice(0, 8));
  const address = isAtStore ? storeAddress(customer, store) : addressOf(home);
  const code = whole(100_000_000, 999_999_999);
  // A few hours apart at first, so that nothing under way looks forgotten.
  const days = at < underWay.length ? at * 0.4 + 0.1 : 7 + (at - underWay.length) * 5.3;
  return {
    owner: customer.number,
    kind,
    hasReturnGuide,
    storeId: isAtStore ? store.id : ONLINE_STORE_ID,
    address: kind === 'pickit' ? pointAddress(address) : address,
    lines,
    payments: paymentsOf(paying, dueNow(kind, paying, total), code),
    ...{ subtotal, discount, shipping, returnGuide, total, coupon },
    placedAt: new Date(now.getTime() - days * DAY_MS),
    status,
    registeredAt: 0,
    ...(paying === 'unpaid' || paying === 'voucher' ? { preferenceId: `pref-${code}` } : {}),
    ...(wasSent.includes(status) && { courier: 'Envíos del Valle', guideNumber: `EV${code}` }),
    ...(status === 'SCHEDULED' && {
      appointment: { at: `${openDayIn(2 + (at % 3))} 12:00`, code: String(code).slice(0, 6) },
    }),
  };
};

const FIRST_ID = 310_000;
/** The stores count apart from the shop's backend. */
export const numberOf = (id: number) => 52_000_000 + id;

/** What the customers bought before the sandbox started, the oldest first. */
export const createPastOrders = (world: World): Order[] =>
  Object.entries(counts)
    .flatMap(([number, count]) => {
      const customer = customersOf(world).get(number);
      const indexes = Array.from({ length: count }, (_, at) => at);
      return customer ? indexes.map((at) => pastOrder(customer, at, world.startedAt)) : [];
    })
    .filter((order) => order !== undefined)
    .sort((a, b) => a.placedAt.getTime() - b.placedAt.getTime())
    .map((order, at) => ({ ...order, id: FIRST_ID + at, number: numberOf(FIRST_ID + at) }));
