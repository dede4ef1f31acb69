import { IN_REVIEW } from '@/domain/payment';
import { getDetailStripe, paymentsService } from '@/services/paymentsService';
import type { SentOrder } from '@/state/order/orderCourse';

// Each payment that the card sheet begins takes money once; two of them take it twice.

type IntentRequest = Parameters<typeof paymentsService.createPaymentIntent>[0];

/**
 * Tried again, the same payment is shown, however its sheet was closed. One that the provider no longer
 * knows doesn't stand in the way for long. Its secret is never written down.
 */
const open = new Map<string, { secret: string; endsAt: number }>();
const OPEN_MS = 15 * 60_000;

/** The secret of the card payment that an order would be shown again. */
export const findCardPayment = ({ key }: SentOrder): string | undefined => {
  const last = open.get(key);
  return last && Date.now() < last.endsAt ? last.secret : undefined;
};

/** The secret of an order's card payment. */
export const beginCardPayment = async (sent: SentOrder, intent: IntentRequest): Promise<string> => {
  const last = findCardPayment(sent);
  if (last) return last;
  const { client_secret: secret } = await paymentsService.createPaymentIntent(intent);
  open.set(sent.key, { secret, endsAt: Date.now() + OPEN_MS });
  return secret;
};

/** Names a payment without letting anybody pay it. */
export const idOfIntent = (secret: string): string => secret.split('_secret_')[0] ?? '';

/** It has become a voucher: whoever would rather pay by card begins another one. */
export const endCardPayment = (intentId: string): void => {
  for (const [key, last] of open) if (idOfIntent(last.secret) === intentId) open.delete(key);
};

/** What the provider names of a payment. A card may have been declined, or only typed in. */
export const readCardMethod = async (intentId: string) =>
  (await getDetailStripe(intentId)).payment_method;

/** What has any other name may be a slip for a till, with which nothing is paid yet. */
const CARDS = ['CREDIT_CARD', 'DEBIT_CARD', 'CARD'];

/** How a payment stands that the card sheet has taken, which doesn't say with what. */
export const readSheetStatus = async (intentId: string): Promise<string | undefined> => {
  const method = await readCardMethod(intentId).catch(() => undefined);
  const type = method?.type?.toUpperCase();
  // Her card may be charged all the same: she is asked before she pays again.
  if (!type) return IN_REVIEW;
  if (CARDS.includes(type)) return 'approved';
  // By any other name she may have paid with a card.
  if (type === 'OXXO') endCardPayment(intentId);
  return undefined;
};
