import type { CartId } from '@/domain/cart';
import { isMembership } from '@/domain/purchaseKinds';
import { watchBagEnd } from '@/state/cart/cartAccess';
import { getCartItemsList } from '@/state/cart/cartOperations';
import { dropFromBag } from '@/state/cart/lonePurchase';
import { holdFunds } from '@/state/checkout/checkoutPaymentOperations';
import { getOpenCheckout } from '@/state/checkout/visitWatch';
import type { OrderId } from '@/state/order/orderInitialState';
import { orderCreationStatusSelector } from '@/state/order/orderSelectors';
import { cartOf, isKnownOrder, type SentOrder, sentOrdersOf } from '@/state/order/sentOrder';
import { type AppThunk, stateStore } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { findMoment } from './inside/confirmationMoment';
import { confirmOrder, tellRegistered } from './inside/confirmOrder';
import { learnOfOrder } from './inside/learnOfOrder';
import { isPaymentOnItsWay } from './inside/paymentOnItsWay';
import { readWebAnswer } from './inside/providerPages';
import { keepSurplus } from './inside/surplus';
import { findStanding, LOOKS } from './orderStanding';
import { isOrderShown } from './showOrder';
import { PAYMENT_FAILURES } from './takePayment';

// An order that she has sent stays on record until nothing more is to be heard of it. Whoever sends,
// pays, leaves or reopens one has it followed here.

/** Most payments reach the shop within seconds; on a page that was loaded anew she may take minutes. */
const PAUSES_S = [0, 1, 2, 3, 5, 10, 10, 15, 15, 30, 30, 60, 60, 120, 300, 600];
const NOT_PAID = 'El pago de tu pedido no se realizó.';

/** Who follows which cart's order: whoever begins anew takes the place of the last one. */
const followers = new Map<string, () => boolean>();

/** Asks until it is known what became of an order, and lets her know. */
export const followOrder =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isHere = watchSession();
    const cartId = String(cartOf(sent));
    followers.set(cartId, isHere);
    for (const seconds of PAUSES_S) {
      await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
      if (!isHere() || followers.get(cartId) !== isHere) return;
      if (!(await dispatch(lookAfter(sent, LOOKS)))) break;
      // Most orders are registered in the first second.
      if (seconds > 0) await keepSurplus(sent);
    }
    if (followers.get(cartId) === isHere) followers.delete(cartId);
  };

/** Asks once, and does what follows. Answers whether there is more to hear. */
const lookAfter =
  (sent: SentOrder, looks: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const look = async () => {
      const last = await orders.findSame(sent);
      return last && { last, standing: await findStanding(last, orders, looks) };
    };
    // While it isn't sure that there is an order, nobody else may order its cart.
    const isKnown = (await orders.findSame(sent))?.orderId !== undefined;
    const found = await (isKnown ? look() : orders.inTurn(cartOf(sent), look));
    if (!found || !orders.isHere()) return false;
    const { last, standing } = found;
    const known = ('sent' in standing && standing.sent) || last;
    // What was sent before it may have been paid instead.
    const end = await dispatch(learnOfOrder(standing.how === 'placed' ? known : last, standing));
    if (!orders.isHere()) return false;
    if (end === 'unpaid') {
      if (isOrderShown(getState(), last.orderId)) return false;
      const isBag = last.kind === 'bag';
      showToastError(isBag ? `${NOT_PAID} Tus productos siguen en tu bolsa.` : NOT_PAID);
      // What is bought alone is nothing to have in a bag, unless she is about to try it again.
      if (!isBag && getOpenCheckout() !== last.kind) {
        await dispatch(getCartItemsList());
        await dispatch(dropFromBag((last.document.order?.items ?? []).map(({ sku }) => sku)));
      }
    }
    if (!isKnownOrder(known)) return end === 'open';
    if (end === 'registered') void dispatch(tellRegistered(known));
    if (end !== 'confirmed' && end !== 'failed') return end === 'open';
    void dispatch(confirmOrder(known, end === 'failed'));
    // Its page doesn't wait for the money.
    return isMembership(known);
  };

/** At the start, and after a sign-in. */
export const followOrders = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  await orders.takeBack();
  for (const sent of (await orders.read()).reverse()) {
    // The provider's page may have been open.
    if (!sent.isComplete) await orders.update(sent, { leftPageAt: Date.now() });
    void dispatch(followOrder(sent));
  }
};

/**
 * The app is back from the background: she may have paid in her bank's, or at a till. Whoever follows an
 * order may rest for minutes by now.
 */
export const lookAfterOrders = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isAsking = ({ orderId }: SentOrder) =>
    getState().order.orderCreated.orderStatusLoading === Status.LOADING &&
    isOrderShown(getState(), orderId);
  const orders = await sentOrdersOf(selectUserCustomerId(getState())).read();
  await Promise.all(
    orders.filter((sent) => !isAsking(sent)).map((sent) => dispatch(lookAfter(sent, 1))),
  );
};

watchBagEnd(() => void stateStore.dispatch(lookAfterOrders()));
holdFunds(async (customerId) =>
  (await isPaymentOnItsWay(customerId)) ? PAYMENT_FAILURES.unknown : undefined,
);

/** She leaves an order's page before it could tell her the shop's last word, if it knew of one at all. */
export const leaveOrder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { order, orderCreated } = getState().order;
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  const { magentoOrderId } = orderCreated;
  const isKnown = magentoOrderId !== undefined;
  const sent = await (isKnown ? orders.findOrder(magentoOrderId) : orders.find(order?.cart_id));
  if (!sent) return;
  if (isKnown) await orders.update(sent, { seen: 'left' });
  await dispatch(followOrder(sent));
};

/** A new try came to nothing: what was sent of this cart before may have been paid after all. */
export const followEarlierOrder =
  (cartId: CartId | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sent = await sentOrdersOf(selectUserCustomerId(getState())).find(cartId);
    if (sent?.earlier?.orderId !== undefined) await dispatch(followOrder(sent));
  };

/** She has paid one of her orders on its own page, which tells her so. */
export const followPaidOrder =
  (orderId: OrderId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const sent = await orders.findOrder(orderId);
    if (!sent) return;
    await orders.update(sent, { isComplete: true, seen: 'told' });
    await dispatch(followOrder(sent));
  };

/**
 * A provider's page has ended for which no flow waits: it was loaded anew. Answers whether the order's
 * confirmation has taken its place.
 */
export const followFromPage =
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
    const told = isComplete ? { isComplete, paymentStatus: status } : { leftPageAt: Date.now() };
    await orders.update(sent, told);
    // What the provider says is enough to confirm it: nobody waits for the shop.
    if (isComplete && !sent.seen) {
      const confirmation = dispatch(confirmOrder({ ...sent, ...told }));
      if (findMoment(getState(), sent) === 'now') await confirmation;
    }
    void dispatch(followOrder(sent));
    return isShown();
  };
