import type { CartId } from '@/domain/cart';
import type { OrderDocument, OrderRequest } from '@/domain/orderDocument';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { paymentsService } from '@/services/paymentsService';
import { isTurnedDown, lookIfAllowed, statusOf } from '@/services/request';
import { getCartItemsList } from '@/state/cart/cartReading';
import { selectCartId } from '@/state/cart/cartSelectors';
import {
  hear,
  isKnownOrder,
  type KnownOrder,
  type OrderChoices,
  type PurchaseReport,
  type SentOrder,
  stageOf,
} from '@/state/order/orderCourse';
import {
  beginRecord,
  findGatewayPayment,
  isOfBag,
  isOfCart,
  isOfOtherPhone,
  mayBePaidAnew,
  type SentOrders,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import { findCardPayment } from '@/state/payment/cardIntents';
import { type EarlierPayment, settleDoubts } from '@/state/payment/doubts';
import { EARLIER_NOT_PAID, followOrder } from '@/state/payment/followOrder';
import { hearOfOrder } from '@/state/payment/hearOfOrder';
import { findStanding, isBagPutAway, LOOKS } from '@/state/payment/orderStanding';
import { type PaymentOutcome, takePayment } from '@/state/payment/takePayment';
import { giveBagBack } from '@/state/payment/unpaidBag';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { showToast, showToastError } from '@/utils/toast';
import { askAboutWaiting, findWaitingOrder, isBetterPaid } from './waitingOrder';

/** What is ordered, and what has to go along. */
export interface Goods {
  document: OrderDocument;
  /** What the shop is sent, where that isn't the same. */
  request?: OrderRequest;
  /** The header that came with the cart's totals. */
  cartTotal: string;
  /** Proves that she confirmed the use of her credit line. */
  paymentToken?: string | null;
  choices?: OrderChoices;
  report?: PurchaseReport;
  renews?: string;
}

export interface Purchase {
  kind: PurchaseKind;
  cartId: CartId | undefined;
  /**
   * Puts the order together. Called once it is sure that no order of the cart stands. Answer nothing,
   * and nothing is ordered.
   */
  prepare: () => Promise<Goods | undefined>;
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
  /** Asked about an earlier order, she has gone back; or she is about to read that it was charged in vain. */
  | { how: 'withdrawn' }
  /**
   * Nothing was prepared, or she has left before it was sent. `isReviewed`: her bank looks into the payment of
   * another purchase with this cart. `isUnsure`: she says that she has paid that, and nobody knows yet.
   */
  | { how: 'dropped'; isReviewed?: boolean; isUnsure?: boolean };

/**
 * Orders a cart and takes its payment. Called again after whatever went wrong, it finds out what became
 * of the earlier tries, and pays one if nothing has changed. Where she may have paid, she is asked.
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
    const isAwaited = () => orders.isHere() && isWanted();
    const ordered = await orders.inTurn(() =>
      dispatch(order({ ...purchase, isWanted: isAwaited }, orders)),
    );
    const outcome =
      ordered.how === 'due' ? await dispatch(pay(ordered, orders, isAwaited)) : ordered;
    if (outcome.how === 'unpaid' && outcome.payment.how === 'unknown') {
      return outcome.sent.kind === purchase.kind ? outcome : { how: 'dropped', isUnsure: true };
    }
    if (outcome.how !== 'placed' || !orders.isHere()) return outcome;
    await dispatch(hearOfOrder(outcome.sent, outcome));
    // Of another phone's order there is nothing to show her here.
    if (outcome.sent.kind === purchase.kind && !isOfOtherPhone(outcome.sent)) return outcome;
    // What she has bought is something else.
    void dispatch(followOrder(outcome.sent));
    return { how: 'dropped', isReviewed: outcome.sent.stage === 'reviewed' };
  };

/** Its payment is taken next. `isNew`: she may never have heard of it. */
interface DueOrder {
  how: 'due';
  sent: KnownOrder;
  isNew?: boolean;
}
type Ordered = PurchaseOutcome | DueOrder;

const DROPPED: PurchaseOutcome = { how: 'dropped' };
const ORDERED_UNSEEN = 'Tu pedido quedó registrado y falta pagarlo. Lo encuentras en Mis pedidos.';

const order =
  (
    { kind, cartId, prepare, isWanted }: Required<Purchase>,
    orders: SentOrders,
  ): AppThunk<Promise<Ordered>> =>
  async (dispatch) => {
    const before = await dispatch(lookBack((sent) => isOfBag(sent, cartId), orders));
    if (!isWanted()) return DROPPED;
    if (before) return before;

    let goods: Goods | undefined;
    try {
      goods = await prepare();
    } catch (error) {
      return { how: 'failed', error };
    }
    if (!goods || !isWanted()) return DROPPED;
    const { document, choices, report, renews } = goods;
    const mayBePaid = (sent: SentOrder) => mayBePaidAnew(sent, { kind, document });
    // The shop may have put away the bag in which she bought the same.
    const isElsewhere = (sent: SentOrder) => !isOfBag(sent, cartId) && mayBePaid(sent);
    const elsewhere = await dispatch(lookBack(isElsewhere, orders));
    if (elsewhere) return elsewhere;
    const tries = (await orders.findOfBag(document.order?.cart_id)).filter(isKnownOrder);
    const same = tries.find(
      (sent) =>
        sent.stage === 'unpaid' && sent.replacedBy === undefined && isSame(sent.document, document),
    );
    if (same) return { how: 'due', sent: same };

    // Also about other goods: once their cart is sent anew, their order may be over, and her money gone.
    const earlier = await dispatch(settleDoubts(mayBePaid, isWanted));
    if (earlier) return describeEarlier(earlier);
    const waiting = await findWaitingOrder(orders, (sent) => isBetterPaid(sent, kind, document));
    if (waiting && isWanted()) {
      if (!(await askAboutWaiting(waiting))) return { how: 'withdrawn' };
      // It may have been paid before she answered.
      const since = await dispatch(lookBack(mayBePaid, orders));
      if (since) return since;
    }
    if (!isWanted()) return DROPPED;

    const { customerId } = orders;
    const record = await replaceLost(document, orders);
    const sent = { ...record, kind, customerId, document, choices, report, renews };
    const outcome = await send(sent, goods, orders);
    const isConflict =
      kind === 'bag' && outcome.how === 'failed' && statusOf(outcome.error) === 409;
    const holding = isConflict && (await findWaitingOrder(orders, mayBePaid));
    if (!holding || !isWanted()) return outcome;
    await askAboutWaiting(holding, true);
    // The bag may have changed elsewhere just as well.
    void dispatch(getCartItemsList());
    return { how: 'withdrawn' };
  };

/** Answers the earlier order that keeps her from a new one, if any does. */
const lookBack =
  (
    pick: (sent: SentOrder) => boolean,
    orders: SentOrders,
  ): AppThunk<Promise<Ordered | undefined>> =>
  async (dispatch, getState) => {
    for (const sent of await orders.read()) {
      if (!pick(sent) || sent.replacedBy !== undefined) continue;
      const standing = await findStanding(sent, orders);
      if (standing.how === 'unknown') return { how: 'unread' };
      if (standing.how === 'placed') return standing;
      const isOver = standing.how === 'none' && isKnownOrder(sent);
      if (isOver && (await orders.findSame(sent))?.stage === 'paid') {
        // She reads first that she was charged for it.
        void dispatch(followOrder(sent));
        return { how: 'withdrawn' };
      }
      const isBack = await dispatch(giveBagBack(sent));
      // Whoever follows the order tries again. Forgotten, it would take her goods along; and her own bag would
      // look empty if the shop has put it away. What else she sees in it is checked before she pays.
      if (!isBack && (isOver || isOfCart(sent, selectCartId(getState())))) return { how: 'unread' };
      if (!isOver || !orders.isHere()) continue;
      await orders.forget(sent);
      if (hear(sent, standing).end !== 'over' && !sent.seen) showToastError(EARLIER_NOT_PAID);
    }
    return undefined;
  };

/** Another cart may have the same goods, and the shop may say by now that they take longer. */
const PASSING = ['cart_id', 'delivery_estimate'];

const isSame = (one: OrderDocument, other: OrderDocument): boolean => {
  const write = (document: OrderDocument) =>
    JSON.stringify(document, (name, value) => (PASSING.includes(name) ? undefined : value));
  return write(one) === write(other);
};

const describeEarlier = ({ how, sent }: EarlierPayment): PurchaseOutcome => {
  if (how === 'placed') return { how, sent };
  return { how: 'unpaid', sent, payment: how === 'ended' ? { how, status: 'expired' } : { how } };
};

/** What never got an answer, and wasn't found, gives way. Sent again, it is looked for since then. */
const replaceLost = async (document: OrderDocument, orders: SentOrders) => {
  const record = beginRecord();
  for (const sent of await orders.findOfBag(document.order?.cart_id)) {
    if (isKnownOrder(sent)) continue;
    if (isSame(sent.document, document)) record.sentAt = sent.sentAt;
    await orders.forget(sent);
  }
  return record;
};

/**
 * Sends it once: each time may make an order. Only the backend's own no means that there is none. Not
 * even that always does: a network that sends a request twice may bring the no to the second one.
 */
const send = async (sent: SentOrder, goods: Goods, orders: SentOrders): Promise<Ordered> => {
  const { request = sent.document, cartTotal, paymentToken } = goods;
  await orders.remember(sent);
  if (!orders.isHere()) return DROPPED;
  try {
    const answer = await paymentsService.createOrder(request, cartTotal, paymentToken);
    if (answer.m_order_id === undefined) throw new Error('The order has no id');
    const known: KnownOrder = { ...sent, orderId: answer.m_order_id, stage: 'unpaid' };
    await orders.remember(known);
    if (!findGatewayPayment(known)) return { how: 'placed', sent: { ...known, stage: 'awaited' } };
    return { how: 'due', sent: known, isNew: true };
  } catch (error) {
    const isRefused = isTurnedDown(error);
    const isSure = isRefused && !(await isBagPutAway(sent).catch(() => true));
    const standing = await findStanding(sent, orders, isSure ? 1 : LOOKS);
    if (standing.how === 'placed') return standing;
    if (standing.how === 'unpaid') return { how: 'due', sent: standing.sent, isNew: true };
    if (isSure) await orders.forget(sent);
    const isOpen = !isSure && (isRefused || standing.how === 'unknown');
    return { how: isOpen ? 'unknown' : 'failed', error };
  }
};

const pay =
  (
    { sent, isNew }: DueOrder,
    orders: SentOrders,
    isWanted: () => boolean,
  ): AppThunk<Promise<PurchaseOutcome>> =>
  async (dispatch) => {
    // The same card payment, shown again, can't take money twice.
    const isRepeated = findCardPayment(sent) !== undefined;
    const mayBePaid = (one: SentOrder) =>
      one.key === sent.key ? !isRepeated : mayBePaidAnew(one, sent);
    const earlier = await dispatch(settleDoubts(mayBePaid, isWanted));
    if (earlier) return describeEarlier(earlier);

    const payment: PaymentOutcome = isWanted()
      ? await dispatch(takePayment({ sent, isWanted }))
      : { how: 'late' };
    if (payment.how === 'paid' || payment.how === 'pending') {
      const stage = payment.how === 'paid' ? 'paid' : stageOf(payment.status);
      return { how: 'placed', sent: { ...sent, stage }, payment };
    }
    if (!orders.isHere()) return DROPPED;
    if (await isRefused(sent, payment)) await dispatch(hearOfOrder(sent, { how: 'refused' }));
    const isBack = await orders.inTurn(() => dispatch(giveBagBack(sent)));
    if (!isBack || (await orders.findSame(sent))?.isInDoubt) void dispatch(followOrder(sent));
    if (payment.how !== 'late') return { how: 'unpaid', sent, payment };
    if (isNew && orders.isHere()) {
      showToast({ type: 'info', text1: ORDERED_UNSEEN, isLong: true });
    }
    return DROPPED;
  };

/**
 * Whether the shop takes no payment of an order any more: it says so, or has been in trouble with it for long. One that
 * was never payable needs a clear no. Else the trouble is the provider's, and a new order would meet it, too.
 */
const isRefused = async (sent: KnownOrder, payment: PaymentOutcome): Promise<boolean> => {
  const error = payment.how === 'notOpened' ? payment.error : undefined;
  if (error instanceof Error && isTurnedDown(error.cause)) return true;
  const open = async () => {
    if (error) throw error;
    return false;
  };
  return lookIfAllowed(`payment of ${sent.key}`, open, sent.wasPayable === true).catch(() => false);
};
