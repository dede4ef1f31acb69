import { habitsOf } from './habits';
import type { Order, OrderPayment } from './orderRecord';
import { gatewayPaymentOf, orders } from './orders';
import { recordsOf, type World } from './world';

// What the payment providers remember. Of two payments for one order, neither knows of the other.

export const VISA = { type: 'CREDIT_CARD', brand: 'visa' };
export const VOUCHER = { type: 'OXXO' };

/** A preference of the web checkout, or a payment that the card sheet is asked to take. */
export interface ProviderPayment {
  /** Not a secret. The order names it once the shop has heard of it. */
  reference: string;
  orderId: number;
  /** What the provider names, which isn't always that it was paid. */
  method?: Pick<OrderPayment, 'type' | 'brand'>;
  /** She has paid it, or has its voucher; the shop may hear of that later. */
  isUsed?: boolean;
}

/** By their secrets. */
export const intentsOf = recordsOf(() => new Map<string, ProviderPayment>());

const FIRST = 1_300_000_000;

/** By their ids; past orders bring theirs along. */
export const preferencesOf = recordsOf((world) => {
  const preferences = new Map<string, ProviderPayment>();
  for (const { id, preferenceId } of orders(world).all) {
    if (preferenceId) preferences.set(preferenceId, { reference: `${FIRST + id}`, orderId: id });
  }
  return preferences;
});

export const newWebReference = (world: World): string => `${FIRST + preferencesOf(world).size}`;

/** The money that they have taken, whatever the shop makes of it. */
export const chargesOf = recordsOf((): { order_id: number; amount: number }[] => []);

export const charge = (world: World, order: Order): void => {
  chargesOf(world).push({ order_id: order.id, amount: gatewayPaymentOf(order)?.amount ?? 0 });
};

/** Nothing is paid yet. Some providers and shops name a card all the same. */
export const begin = (world: World, order: Order, payment: ProviderPayment): ProviderPayment => {
  if (habitsOf(world).begunPayment === 'named') {
    payment.method = VISA;
    Object.assign(gatewayPaymentOf(order) ?? {}, { reference: payment.reference, ...VISA });
  }
  return payment;
};
