import { getDetailStripe, paymentsService } from '@/services/paymentsService';
import type { SentOrder } from '@/state/order/sentOrder';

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

/** It has become a voucher: whoever would rather pay by card begins another one. */
export const endCardPayment = (secret: string): void => {
  for (const [key, last] of open) if (last.secret === secret) open.delete(key);
};

/** What the provider names of a payment. A card may have been declined, or only typed in. */
export const readCardMethod = async (secret: string) =>
  (await getDetailStripe(secret.split('_secret_')[0] ?? '')).payment_method;
