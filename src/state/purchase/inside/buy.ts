import type { CartId } from '@/domain/cart';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument } from '@/domain/orderDocument';
import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { paymentsService } from '@/services/paymentsService';
import { RefusedRequest } from '@/services/request';
import { getServerTime } from '@/services/serverClock';
import {
  findGatewayPayment,
  isOfCart,
  type KnownOrder,
  type OrderChoices,
  type PurchaseReport,
  type SentOrder,
  type SentOrders,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import { mayBePaidByCard } from '@/state/payment/cardIntents';
import { followOrder } from '@/state/payment/followOrder';
import { findEnd, isOver } from '@/state/payment/orderEnd';
import { findStanding, isBagPutAway, LOOKS } from '@/state/payment/orderStanding';
import {
  type Charge,
  isUnsure,
  type PaymentOutcome,
  takePayment,
} from '@/state/payment/takePayment';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';

/** What is ordered, and what has to go along. */
export interface Goods {
  document: OrderDocument;
  /** The header that came with the cart's totals. */
  cartTotal: string;
  /** Proves that she confirmed the use of her credit line. */
  paymentToken?: string | null;
  choices?: OrderChoices;
  report?: PurchaseReport;
}

export interface Purchase {
  kind: PurchaseKind;
  cartId: CartId | undefined;
  /**
   * Puts the order together. Called once it is sure that the cart isn't ordered yet; `unpaid` is an
   * order of it that waits for its payment. Answer nothing, and nothing is ordered.
   */
  prepare: (unpaid?: KnownOrder) => Promise<Goods | undefined>;
  /** Whoever has left before it is sent orders nothing, and isn't taken to a payment later. */
  isWanted?: () => boolean;
}

export type PurchaseOutcome =
  /** Nothing more is needed from her. `payment` is there if she has paid just now. */
  | { how: 'placed'; sent: KnownOrder; payment?: PaymentOutcome }
  /** The order is there and waits: bought again, the same one is paid. */
  | { how: 'unpaid'; sent: KnownOrder; payment: PaymentOutcome }
  /** There is no order. */
  | { how: 'failed'; error: unknown }
  /** It was sent, and nobody knows whether there is one now: nobody may say that it failed. */
  | { how: 'unknown'; error: unknown }
  /** What became of an earlier try can't be read now, so nothing was ordered. She can try again. */
  | { how: 'unread' }
  /** Nothing was prepared, or she has left before it was sent. */
  | { how: 'dropped' };

/**
 * Orders a cart and takes its payment. Called again after whatever went wrong, it finds out what became
 * of the first try, and pays that if nothing has changed: nothing is ordered or paid twice.
 *
 *   const outcome = await dispatch(buy({ kind: 'renewal', cartId, prepare: async () => goods }));
 *   if (outcome.how === 'placed') showNumber(outcome.sent.orderId);
 *
 * The order counts also after she has left; who asked looks after the own screen. For cards the flow
 * holds a `<CardPayment />`, as `takePayment` says.
 */
export const buy =
  ({ isWanted = () => true, ...purchase }: Purchase): AppThunk<Promise<PurchaseOutcome>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const isSameSession = watchSession();
    const isAwaited = () => isSameSession() && isWanted();
    const ordered = await orders.inTurn(purchase.cartId, () =>
      order({ ...purchase, isWanted: isAwaited }, orders),
    );
    if (ordered.how === 'unpaid') {
      const { sent, payment } = ordered;
      return payment ? { ...ordered, payment } : dispatch(pay(sent, orders, isAwaited));
    }
    if (ordered.how !== 'placed' || ordered.sent.kind === purchase.kind) return ordered;
    // What she has bought with this cart is something else, and the shop has put the cart away.
    if (isSameSession()) void dispatch(followOrder(ordered.sent));
    return { how: 'dropped' };
  };

type Ordered =
  | Exclude<PurchaseOutcome, { how: 'unpaid' }>
  /** With a `payment`, no other one may begin. */
  | { how: 'unpaid'; sent: KnownOrder; payment?: PaymentOutcome };

const order = async (
  { kind, cartId, prepare, isWanted }: Required<Purchase>,
  orders: SentOrders,
): Promise<Ordered> => {
  const last = await orders.find(cartId);
  const standing = last && (await findStanding(last, orders));
  if (!isWanted()) return { how: 'dropped' };
  if (standing?.how === 'unknown') return describeUnknown(standing.sent);
  if (standing?.how === 'placed') return standing;
  const unpaid = standing?.how === 'unpaid' ? standing.sent : undefined;
  let goods: Goods | undefined;
  try {
    goods = await prepare(unpaid);
  } catch (error) {
    return { how: 'failed', error };
  }
  if (!goods || !isWanted()) return { how: 'dropped' };
  const { document, choices, report } = goods;
  // What was sent after it may have taken its place, for other goods or another total.
  const isLast = unpaid?.document === last?.document;
  const isAgain = unpaid !== undefined && isLast && isSame(unpaid.document, document);
  if (unpaid && (await mayBePaidByCard(unpaid, isAgain))) return describeUnknown(unpaid);
  if (unpaid && isAgain) return { how: 'unpaid', sent: unpaid };
  const before = await findBoughtBefore(kind, document, orders);
  if (before) return before;

  const { customerId } = orders;
  const sent = { kind, customerId, document, choices, report, ...placeInTime(document, last) };
  await orders.remember(sent);
  return isWanted() ? send(sent, goods, orders) : { how: 'dropped' };
};

/** Nobody knows what became of an earlier try, or whether `charged` has taken money. */
const describeUnknown = (charged?: KnownOrder): Ordered =>
  charged ? { how: 'unpaid', sent: charged, payment: { how: 'unknown' } } : { how: 'unread' };

/**
 * What is bought alone is easily chosen again. Once the shop has put the first bag away, only this tells
 * that it was paid, on a page that was closed too early.
 */
const findBoughtBefore = async (
  kind: PurchaseKind,
  document: OrderDocument,
  orders: SentOrders,
): Promise<Ordered | undefined> => {
  if (kind === 'bag') return undefined;
  const chosen = ({ order }: OrderDocument) => JSON.stringify(order?.subscription_details);
  for (const sent of await orders.read()) {
    const isOther = sent.kind !== kind || isOfCart(sent, document.order?.cart_id);
    // What she has seen confirmed, she means to buy once more.
    if (isOther || sent.seen) continue;
    if (!isMembership(sent) && chosen(sent.document) !== chosen(document)) continue;
    const standing = await findStanding(sent, orders);
    if (standing.how === 'unknown') return describeUnknown(standing.sent);
    if (standing.how === 'placed') return standing;
  }
  return undefined;
};

const isSame = (one: OrderDocument, other: OrderDocument): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** Sent again, what never got an answer is still the same attempt. */
const placeInTime = (
  document: OrderDocument,
  last?: SentOrder,
): Pick<SentOrder, 'sentAt' | 'earlier'> =>
  last && last.orderId === undefined && isSame(last.document, document)
    ? { sentAt: last.sentAt, earlier: last.earlier }
    : { sentAt: Math.floor(getServerTime() / 1000), earlier: last };

/**
 * Only the backend's own no means that there is no order. Not even that always does: a network that
 * sends a request twice brings the no to the second one, when the shop has put the bag away already.
 */
const send = async (
  sent: SentOrder,
  goods: Goods,
  orders: SentOrders,
  isRepeated = false,
): Promise<Ordered> => {
  const { cartTotal, paymentToken } = goods;
  try {
    const answer = await paymentsService.createOrder(sent.document, cartTotal, paymentToken);
    if (answer.m_order_id === undefined) throw new Error('The order has no id');
    const fields = { orderId: answer.m_order_id, earlier: undefined };
    const known = { ...sent, ...fields };
    await orders.update(sent, fields);
    return { how: findGatewayPayment(known) ? 'unpaid' : 'placed', sent: known };
  } catch (error) {
    const isRefused = error instanceof RefusedRequest && error.status < 500;
    const isSure = isRefused && !(await isBagPutAway(sent).catch(() => true));
    const standing = await findStanding(sent, orders, isSure ? 1 : LOOKS);
    if (standing.how === 'placed') return standing;
    if (standing.how === 'unpaid') {
      if (standing.sent.document === sent.document) return standing;
      // Nobody can tell it from the one before it. Sent once more, the cart is still one order.
      if (!isRefused && !isRepeated) return send(sent, goods, orders, true);
    }
    // An earlier try may have arrived, whatever the last one was told.
    const isMissing = standing.how === 'none' && isRefused && !isSure;
    if (standing.how === 'unknown' || isMissing) return { how: 'unknown', error };
    // A refusal ends this attempt, not what was sent before it.
    if (isRefused && standing.how === 'unpaid') await orders.remember(standing.sent);
    if (isRefused && isOver(findEnd(sent, standing))) await orders.forget(sent);
    return { how: 'failed', error };
  }
};

const pay =
  (
    sent: KnownOrder,
    orders: SentOrders,
    isWanted: () => boolean,
  ): AppThunk<Promise<PurchaseOutcome>> =>
  async (dispatch) => {
    if (!isWanted()) return { how: 'dropped' };
    const { orderId } = sent;
    const payment = await dispatch(takePayment({ orderId, charge: chargeOf(sent), isWanted }));
    if (payment.how === 'late') return { how: 'dropped' };
    if (payment.how === 'paid' || payment.how === 'pending') {
      const paymentStatus = payment.how === 'paid' ? 'approved' : payment.status;
      const told = { isComplete: true, paymentStatus };
      await orders.update(sent, told);
      return { how: 'placed', sent: { ...sent, ...told }, payment };
    }
    if (isUnsure(payment)) await orders.update(sent, { leftPageAt: Date.now() });
    return { how: 'unpaid', sent, payment };
  };

/** The provider charges what the order says, whatever is tapped meanwhile. */
const chargeOf = (sent: KnownOrder): Charge => {
  const { customer, delivery, order } = sent.document;
  const payment = findGatewayPayment(sent);
  return {
    gateway: payment?.payment_method === 'stripe' ? 'stripe' : 'mercadopago',
    amount: payment?.amount ?? 0,
    storeId: delivery?.store_id,
    customer,
    ...(isMembership(sent)
      ? { title: `Pago pedido Corvessa #${sent.orderId}`, orderType: OrderType.ECOMMERCE }
      : { title: 'Pago pedido Corvessa', orderType: order?.order_type }),
  };
};
