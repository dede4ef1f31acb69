import type { OrderDetails } from '@/domain/orderHistory';
import { isBrokenOff, isPaid } from '@/domain/orderProgress';
import { Gateway } from '@/domain/payment';
import { findCartItems, getCartItems } from '@/services/cartService';
import { getOrderDetails } from '@/services/orderHistoryService';
import {
  getDetailStripe,
  getMercadoPagoPaymentRef,
  getOrderStatus,
} from '@/services/paymentsService';
import {
  isKnownOrder,
  isStanding,
  type KnownOrder,
  type OrderStanding,
  type SentOrder,
  stageOf,
} from '@/state/order/orderCourse';
import { cartOf, findGatewayPayment, type SentOrders } from '@/state/order/sentOrder';
import { readSheetStatus } from './cardIntents';
import { findLostOrder } from './inside/lostOrder';

// A payment is proved by the provider's answer or by the order's details; a voucher by that answer or by
// its address. A creation status, a closed cart, a reference or a named card prove neither.

/** Enough for an order whose answer was lost just now. */
export const LOOKS = 3;

/** `looks`: how often a lost answer is looked for, with pauses. */
export const findStanding = async (
  sent: SentOrder,
  orders: SentOrders,
  looks = 1,
): Promise<OrderStanding> => {
  if (isKnownOrder(sent)) return readStanding(await askAgain(sent, orders));
  try {
    const orderId = await findLostOrder(sent, orders, looks);
    if (orderId === undefined) return { how: 'none' };
    const known: KnownOrder = { ...sent, orderId, stage: 'unpaid' };
    await orders.remember(known);
    return await readStanding(known);
  } catch {
    return { how: 'unknown' };
  }
};

/** What the card sheet has taken may have been a voucher, which she still has to pay. */
const askAgain = async (sent: KnownOrder, orders: SentOrders): Promise<KnownOrder> => {
  if (!sent.unnamedIntent || sent.stage !== 'reviewed') return sent;
  const stage = stageOf(await readSheetStatus(sent.unnamedIntent));
  if (stage !== 'reviewed') await orders.update(sent, { stage });
  return { ...sent, stage };
};

/** What can't be read proves nothing: an order may have no status and no details until it is paid. */
const readStanding = async (sent: KnownOrder): Promise<OrderStanding> => {
  const [status, details] = await Promise.all([
    getOrderStatus(sent.orderId).catch(() => null),
    getOrderDetails(sent.customerId, sent.orderId)
      .then((found) => ({ ...found, isPaid: isPaid(found), isBrokenOff: isBrokenOff(found) }))
      .catch(() => undefined),
  ]);
  if (details?.isPaid) {
    return {
      how: 'placed',
      sent: { ...sent, stage: 'paid' },
      isFinal: true,
      isPaid: true,
      isNumberless: status === 'PENDING',
    };
  }
  if (status === 'FAILED') return { how: 'none' };
  if (details?.isBrokenOff) return { how: 'none', hasExpired: sent.isRegistered };
  const standing: KnownOrder = isStanding(sent) ? sent : { ...sent, stage: 'awaited' };
  if (!findGatewayPayment(sent)) {
    return { how: 'placed', sent: standing, isFinal: Boolean(status) && status !== 'PENDING' };
  }
  // Once she has paid, a voucher from before is no news of it.
  const awaitsTill =
    details !== undefined &&
    standing.stage === 'awaited' &&
    (await hasVoucher(details).catch(() => false));
  if (!awaitsTill && !isStanding(sent)) return { how: 'unpaid', sent };
  // Its provider may tell of a voucher before the shop has heard of it.
  const isFinal = awaitsTill && (!cartOf(sent) || (await isBagPutAway(sent).catch(() => false)));
  return { how: 'placed', sent: standing, isFinal };
};

/** Whether she can pay an order at a till. Fails when its provider doesn't say. */
export const hasVoucher = async ({ payment }: OrderDetails): Promise<boolean> => {
  for (const { payment_method, reference } of payment) {
    if (!reference) continue;
    const gateway = payment_method.toLowerCase();
    const address =
      (gateway === Gateway.STRIPE &&
        (await getDetailStripe(reference)).payment_method?.voucher_url) ||
      (gateway === Gateway.MERCADOPAGO &&
        (await getMercadoPagoPaymentRef(reference)).external_resource_url);
    if (address) return true;
  }
  return false;
};

/**
 * Whether nobody should be asked to pay it now: it is paid, or has come to stand. One that had its
 * voucher before may be paid in another way.
 */
export const isSettled = (
  before: SentOrder,
  standing: OrderStanding,
): standing is Extract<OrderStanding, { how: 'placed' }> =>
  standing.how === 'placed' && (standing.sent.stage === 'paid' || !isStanding(before));

/** Whether the shop has closed its cart, which says nothing of its payment. Fails when it can't say. */
export const isBagPutAway = async (sent: SentOrder): Promise<boolean> => {
  const cartId = cartOf(sent) ?? '';
  const lines = await getCartItems(cartId);
  // Asked once more, it says why it refuses.
  return (lines === undefined ? await findCartItems(cartId) : lines) === null;
};
