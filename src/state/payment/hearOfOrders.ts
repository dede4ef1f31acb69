import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { openConfirmation } from '@/routes/confirmations';
import { getOrderCreationStatus } from '@/services/paymentsService';
import { updateCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import type { OrderId } from '@/state/order/orderInitialState';
import { orderCreationStatusSelector } from '@/state/order/orderSelectors';
import {
  cartOf,
  isOfCart,
  type KnownOrder,
  type SentOrder,
  type SentOrders,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { awaitMembership } from './inside/awaitMembership';
import { findMoment, isPayingElse } from './inside/confirmationMoment';
import { closePageOf, readWebAnswer } from './inside/providerPages';
import { findStanding, type OrderStanding } from './orderStanding';
import { showSentOrder } from './orderSuccess';
import { PAYMENT_FAILURES } from './takePayment';

// An order that she has sent stays on record until she has seen it confirmed, or the backend says that
// there is none. However late the app hears of it, and from wherever: here it is decided what becomes of it.

/** Most payments reach the shop within seconds; on a page that was loaded anew she may take minutes. */
const PAUSES_MS = [0, 5000, 10_000, 15_000, 30_000, 60_000, 120_000, 300_000, 600_000];
const LOOKS = 3;
const LONGEST_WAIT_MS = 60_000;
const NOT_PAID = 'El pago de tu pedido no se realizó.';

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** At the start, and after a sign-in. */
export const hearOfOrders = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  const leftPageAt = Date.now();
  for (const sent of (await orders.read()).reverse()) {
    // The provider's page may have been open.
    if (!sent.isComplete) await orders.remember({ ...sent, leftPageAt });
    void dispatch(hearOfOrder(sent));
  }
};

/** Who asks for which cart's order: whoever begins anew takes the place of the last one. */
const asking = new Map<string, object>();

/** Asks until it is known what became of an order, and lets her know. */
export const hearOfOrder =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const orders = sentOrdersOf(sent.customerId);
    const cartId = cartOf(sent);
    const me = {};
    asking.set(String(cartId), me);
    for (const milliseconds of PAUSES_MS) {
      await pause(milliseconds);
      if (!isSameSession() || asking.get(String(cartId)) !== me) return;
      const how = await orders.inTurn(cartId, async () => {
        const last = await orders.find(cartId);
        // She has seen it, or has ordered something else with this cart.
        if (!last || last.sentAt !== sent.sentAt) return 'none';
        const standing = await findStanding(last, orders, LOOKS);
        if (isSameSession()) await dispatch(settle(last, standing, orders));
        const isAtWork = standing.how === 'placed' && last.isLeft && !standing.isFinal;
        return isAtWork ? 'unknown' : standing.how;
      });
      if (how === 'placed' || how === 'none') return;
    }
  };

const settle =
  (sent: SentOrder, standing: OrderStanding, orders: SentOrders): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { orderId, isShown } = sent;
    // Its page doesn't wait for the shop's last word.
    const wasSeen = isShown && isMembership(sent);
    if (standing.how === 'placed') {
      // What was sent after it never arrived.
      if (standing.sent.orderId !== orderId) await orders.remember(standing.sent);
      if (wasSeen) {
        if (standing.isFinal) await orders.forget(sent);
      } else if (!sent.isLeft || standing.isFinal) void dispatch(confirmOrder(standing.sent));
    } else if (standing.how === 'none') {
      // She has seen it accepted: the same page tells her that it failed after all.
      if (isShown && !wasSeen && orderId !== undefined) {
        void dispatch(confirmOrder({ ...sent, orderId }, true));
        return;
      }
      await orders.forget(sent);
      if (isShown || sent.isComplete) showToastError(NOT_PAID);
    }
  };

/** They wait until she has finished something else; each with the question whether she is still here. */
const waiting = new Map<OrderId, () => boolean>();

/**
 * The order stands, and its confirmation opens. While she is in the middle of something else, a toast
 * tells her, and the confirmation follows afterwards. Whoever has left it while the shop was still at
 * work only needs the toast, unless the order `hasFailed` since.
 */
export const confirmOrder =
  (sent: KnownOrder, hasFailed = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { orderId } = sent;
    if (waiting.get(orderId)?.()) return;
    const isSameSession = watchSession();
    waiting.set(orderId, isSameSession);
    const orders = sentOrdersOf(sent.customerId);
    const findNow = () => findMoment(getState(), sent);
    let isTold = false;
    try {
      if (sent.isLeft && !hasFailed) {
        await orders.forget(sent);
        await tellRegistered(sent, isSameSession);
        // The shop has put the ordered bag away.
        if (isSameSession()) await dispatch(updateCart());
        return;
      }
      for (;;) {
        while (isTold && isSameSession() && findNow() === 'later') await pause(1000);
        const last = await orders.findOrder(orderId);
        // She has come to its confirmation by herself.
        if (!last || (last.isShown && !sent.isShown) || !isSameSession()) return;
        const moment = findNow();
        if (moment === 'now') break;
        if (moment === 'paying') dispatch(closePageOf(orderId));
        else if (!isTold && !sent.isShown) void tellRegistered(sent, isSameSession);
        isTold = moment === 'later';
        await pause(1000);
      }
      dispatch(show(sent));
    } finally {
      if (waiting.get(orderId) === isSameSession) waiting.delete(orderId);
    }
  };

/** By the number that she knows, once the shop has given it one. */
const tellRegistered = async ({ orderId }: KnownOrder, isSameSession: () => boolean) => {
  const { p_order_id } = await getOrderCreationStatus(orderId, () => false).catch(() => ({
    p_order_id: undefined,
  }));
  const name = p_order_id ? `Tu pedido #${p_order_id}` : 'Tu pedido';
  if (isSameSession()) showToastSuccess(`${name} ha sido registrado con éxito`);
};

const show =
  (sent: KnownOrder): AppThunk =>
  (dispatch) => {
    // What has failed since she paid is explained by it.
    toastBoard.hide();
    dispatch(showSentOrder(sent));
    openConfirmation(sent.kind);
  };

/**
 * A provider's page has ended for which no flow waits: it was loaded anew. Answers whether the order's
 * confirmation has taken its place.
 */
export const hearFromPage =
  (orderId: OrderId | undefined, status?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isShown = () => orderCreationStatusSelector(getState()) === 'success';
    // It has taken the page's place by itself.
    if (isShown()) return true;
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const { how } = readWebAnswer(status);
    if (how === 'refused') showToastError(PAYMENT_FAILURES.refused);
    const sent = await orders.findOrder(orderId);
    if (!sent) return false;
    const isComplete = how === 'paid' || how === 'pending';
    const told = { ...sent, ...(isComplete ? { isComplete } : { leftPageAt: Date.now() }) };
    await orders.remember(told);
    const confirmation = dispatch(isComplete ? confirmOrder(told) : hearOfOrder(told));
    if (isComplete && findMoment(getState(), told) === 'now') await confirmation;
    return isShown();
  };

/**
 * Whoever is about to become or stay a member may have paid that already, on a page that was closed too
 * early. Answers whether that is so: the screen that asks shows the confirmation.
 */
export const findMembership = (...kinds: PurchaseKind[]): AppThunk<Promise<boolean>> =>
  findBought((sent) => kinds.includes(sent.kind) && sent);

/** The same for a bag that the shop has put away: its payment is about to be registered. */
export const findVanishedBag = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const { id } = selectCart(getState());
  const isIt = (sent: SentOrder) => !isMembership(sent) && !isOfCart(sent, id);
  return dispatch(findBought((sent) => isIt(sent) && { ...sent, leftPageAt: Date.now() }));
};

const findBought =
  (pick: (sent: SentOrder) => SentOrder | false): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isShown = () => orderCreationStatusSelector(getState()) === 'success';
    const isSameSession = watchSession();
    for (const sent of await sentOrdersOf(selectUserCustomerId(getState())).read()) {
      if (isShown()) return true;
      const picked = pick(sent);
      // One that she has seen confirmed was another purchase.
      if (!picked || sent.isShown) continue;
      const standing = await findStanding(picked, sentOrdersOf(sent.customerId), LOOKS);
      if (!isSameSession()) return false;
      // Whoever else has noticed may have been faster.
      if (standing.how !== 'placed' || isShown() || isPayingElse(standing.sent)) continue;
      dispatch(show(standing.sent));
    }
    return isShown();
  };

/**
 * She has left an order's page before the backend's last word, which may be a no. `isSeen`: the page
 * said that it is placed. Else a toast follows, by the next start at the latest.
 */
export const settleOrder =
  (orderId: OrderId | undefined, isSeen = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const isSameSession = watchSession();
    const found = await orders.findOrder(orderId);
    if (!found) return;
    const sent = isSeen ? found : { ...found, isShown: true, isLeft: true };
    if (!isSeen) await orders.remember(sent);
    const end = Date.now() + LONGEST_WAIT_MS;
    const isAwaited = () => isSameSession() && Date.now() < end;
    const { status } = await getOrderCreationStatus(sent.orderId, isAwaited).catch(() => ({
      status: undefined,
    }));
    if (!status || !isSameSession()) return;
    const hasFailed = status === 'FAILED';
    if (hasFailed || isSeen || isMembership(sent)) await orders.forget(sent);
    else void dispatch(confirmOrder(sent));
    // Only now is it sure whether her goods are still in it.
    void dispatch(updateCart());
    if (hasFailed) {
      showToastError(
        isMembership(sent) ? NOT_PAID : `${NOT_PAID} Tus productos siguen en tu bolsa.`,
      );
    } else if (isSeen && isMembership(sent)) void dispatch(awaitMembership(sent));
  };
