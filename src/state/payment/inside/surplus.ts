import type { CartId } from '@/domain/cart';
import type { OrderDetails } from '@/domain/orderHistory';
import { findShared, findSurplus, leaveOut, type Piece } from '@/domain/pieces';
import { cartService } from '@/services/cartService';
import { getOrderDetails } from '@/services/orderHistoryService';
import { askTwice, lookIntoCart, putBack, watchBag } from '@/state/cart/cartAccess';
import { tellLostCoupon, updateCart } from '@/state/cart/cartOperations';
import { selectCartId } from '@/state/cart/cartSelectors';
import { analyticsClearCart } from '@/state/cart/cartSlice';
import { readLeftPurchase } from '@/state/cart/leftPurchase';
import { findCoupon } from '@/state/cart/rememberCoupon';
import { settleCarrier } from '@/state/checkout/shippingInformationOperations';
import { isBagTaken } from '@/state/checkout/visitWatch';
import { turnOf } from '@/state/operations';
import type { SentOrder } from '@/state/order/orderCourse';
import { cartOf, isAwaitingShop, isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import { type AppThunk, stateStore } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';

// She goes on shopping while the shop still registers an order. It puts the ordered bag away with all
// that is in it by then, so what came later is kept here, and goes into her next one.

const toPieces = ({ document }: SentOrder): Piece[] =>
  (document.order?.items ?? []).map(({ sku, qty }) => ({ sku, qty }));

/** Reckons anew what its bag has beyond the order, whoever changed it on whatever device. */
export const keepSurplus = (sent: SentOrder): Promise<void> =>
  inTurn(turnOf(`surplus of cart ${cartOf(sent)}`), async () => {
    const orders = sentOrdersOf(sent.customerId);
    const last = await orders.findSame(sent);
    if (!last || last.isRegistered || last.replacedBy !== undefined) return;
    try {
      const lines = await lookIntoCart(cartOf(last));
      // Until it is paid she may still take its goods out and put them back.
      const kept = isAwaitingShop(last)
        ? findShared(lines, last.kept ?? toPieces(last))
        : toPieces(last);
      await orders.update(last, { kept, surplus: findSurplus(lines, kept) });
    } catch {
      // The shop has just put it away, or doesn't answer: what was known last counts.
    }
  });

const followBag = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const cartId = selectCartId(getState());
  const orders = await sentOrdersOf(selectUserCustomerId(getState())).read();
  await Promise.all(orders.filter((sent) => isOfCart(sent, cartId)).map(keepSurplus));
};
// Whoever has an order on record has loaded this.
watchBag(() => void stateStore.dispatch(followBag()));

/**
 * Another phone may have ordered with the same bag what this one took for an addition. The shop's order
 * names its products only, not their sizes.
 */
const leaveOrdered = async ({ customerId, orderId, document, surplus = [] }: SentOrder) => {
  if (surplus.length === 0 || orderId === undefined) return surplus;
  const { products } = await getOrderDetails(customerId, orderId);
  const known = (document.order?.items ?? []).map(({ product_id, qty }) => ({
    sku: product_id,
    qty,
  }));
  const ordered = products.map(({ id_art, qty_ordered }) => ({ sku: id_art, qty: qty_ordered }));
  return leaveOut(surplus, findSurplus(ordered, known));
};

/** The shop has put an ordered bag away. Fails when the next one can't be filled: then it is tried again. */
export const fillNextBag =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isInHand = isOfCart(sent, selectCartId(getState()));
    if (isInHand) dispatch(analyticsClearCart());
    // A subscription or a membership that she only tried to buy doesn't come back.
    const tried = isBagTaken() ? [] : await readLeftPurchase(sent.customerId);
    const surplus = (await leaveOrdered(sent)).filter(({ sku }) => !tried.includes(sku));
    if (surplus.length > 0) {
      const nextCartId = await dispatch(putBack(surplus, [sent]));
      await sentOrdersOf(sent.customerId).moveGoods(surplus, nextCartId);
      await moveCoupon(sent, nextCartId);
    }
    if (!isInHand && surplus.length === 0) return;
    // In the middle of a checkout its total has the delivery in it.
    void dispatch(updateCart()).then(() => dispatch(settleCarrier()));
  };

/** She has used the order's own; another one is for what she has added since. */
const moveCoupon = async (sent: SentOrder, nextCartId: CartId): Promise<void> => {
  const coupon = await findCoupon(cartOf(sent));
  if (!coupon || coupon === sent.document.order?.coupon_code) return;
  const isKept = await askTwice(() => cartService.applyCouponToCart(nextCartId, coupon));
  if (!isKept) tellLostCoupon(coupon);
};

/**
 * An order that another phone has made may be of the bag that is in her hand now. Notes what else is in it,
 * and answers how she gets that back once the order has taken the bag along.
 */
export const keepOthers =
  (ordered: OrderDetails['products']): AppThunk<Promise<() => Promise<void>>> =>
  async (dispatch, getState) => {
    const isHere = watchSession();
    const cartId = selectCartId(getState());
    const lines = await lookIntoCart(cartId).catch(() => []);
    const others = leaveOut(
      findSurplus(lines),
      ordered.map(({ id_art, qty_ordered }) => ({ sku: id_art, qty: qty_ordered })),
    );
    return async () => {
      if (!cartId || (await cartService.getCartItems(cartId)) !== null) return;
      // To the next customer, too, the shop says that there is no such bag.
      if (!isHere()) return;
      if (others.length > 0) await dispatch(putBack(others, []));
      void dispatch(updateCart());
    };
  };
