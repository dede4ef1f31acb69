import { getDetailStripe, paymentsService } from '@/services/paymentsService';
import { isUnanswered } from '@/services/request';
import type { OrderId } from '@/state/order/orderInitialState';
import { type KnownOrder, type SentOrder, sentOrdersOf } from '@/state/order/sentOrder';

// Each payment that the card sheet begins takes money once; two of them take it twice.

type IntentRequest = Parameters<typeof paymentsService.createPaymentIntent>[0];

/**
 * Tried again, the same payment is shown, however its sheet was closed. One that the provider no longer
 * knows doesn't stand in the way for long. Its secret is never written down.
 */
const open = new Map<OrderId, { amount: string; secret: string; endsAt: number }>();
const OPEN_MS = 15 * 60_000;
/** How long the provider's word counts that one was paid of which the shop never hears. */
const ASKED_MS = 60 * 60_000;

const idOf = (secret: string): string => secret.split('_secret_')[0] ?? '';

const findOpen = (orderId: OrderId) => {
  const last = open.get(orderId);
  return last && Date.now() < last.endsAt ? last : undefined;
};

/** The secret of an order's card payment. */
export const beginCardPayment = async (
  intent: IntentRequest,
  customerId: SentOrder['customerId'],
): Promise<string> => {
  const { orderId, amount } = intent;
  const last = findOpen(orderId);
  if (last?.amount === amount) return last.secret;
  const orders = sentOrdersOf(customerId);
  const { client_secret: secret } = await paymentsService.createPaymentIntent(intent);
  open.set(orderId, { amount, secret, endsAt: Date.now() + OPEN_MS });
  const sent = await orders.findOrder(orderId);
  if (sent) {
    await orders.update(sent, { cardPayment: { id: idOf(secret), begunAt: Date.now() } });
  }
  return secret;
};

/** Of a payment that went through: a card's money is there, a voucher's comes from a till. */
export const isTakenFromCard = async (secret: string): Promise<boolean> => {
  const { payment_method } = await getDetailStripe(idOf(secret));
  const type = payment_method?.type;
  return Boolean(type) && type?.toUpperCase() !== 'OXXO';
};

/**
 * Whether another payment might charge an order twice: after a restart only the provider knows that she
 * has paid by card, until the shop hears of it. `isSame`: she pays again what she did.
 */
export const mayBePaidByCard = async (
  { orderId, cardPayment }: KnownOrder,
  isSame: boolean,
): Promise<boolean> => {
  if (!cardPayment || Date.now() > cardPayment.begunAt + ASKED_MS) return false;
  if (isSame && findOpen(orderId)) return false;
  try {
    const { payment_method } = await getDetailStripe(cardPayment.id);
    return Boolean(payment_method?.type);
  } catch (error) {
    return error instanceof Error && isUnanswered(error.cause);
  }
};
