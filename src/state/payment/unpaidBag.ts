import type { CartId, CartLine } from '@/domain/cart';
import { findSurplus } from '@/domain/pieces';
import { cartService, isAccepted } from '@/services/cartService';
import { askTwice, changeCart, lookIntoCart, putBack } from '@/state/cart/cartAccess';
import { getCartItemsList, totalsArrived, updateCart } from '@/state/cart/cartOperations';
import { selectCart, selectCartId } from '@/state/cart/cartSelectors';
import { analyticsClearCart, removeCoupon, setupCart } from '@/state/cart/cartSlice';
import { rememberCoupon } from '@/state/cart/rememberCoupon';
import { settleCarrier } from '@/state/checkout/shippingInformationOperations';
import { getOpenCheckout, isBagTaken } from '@/state/checkout/visitWatch';
import { checkoutChoicesResetState } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { isStanding, type SentOrder } from '@/state/order/orderCourse';
import { cartOf, goodsOf, isOfBag, isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { showToast } from '@/utils/toast';
import { leaveBought } from './inside/boughtElsewhere';
import { findStanding, isBagPutAway } from './orderStanding';

// A shop may close a cart as soon as it is ordered. If she doesn't pay, her next cart takes its place:
// it gets the goods, and "Pagar" there pays the same order.

const HELD = 'Tu pedido por pagar tiene apartados tus productos. Lo encuentras en Mis pedidos.';
const BOUGHT =
  'Lo que salió de tu bolsa ya se compró con otro pedido. Lo encuentras en Mis pedidos.';

/**
 * She is back from a provider without having paid, or the order has failed. Only the first look counts: a
 * cart that closes later may have been bought on another phone. Call it in the orders' turn. Fails when
 * it has to be tried again.
 */
export const giveBagBack =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const last = await orders.findSame(sent);
    if (!last || !isToComeBack(last)) return;
    const isInCheckout = () =>
      getOpenCheckout() === last.kind && isOfCart(last, selectCartId(getState()));
    // What is bought alone is in a bag only while she pays it, and nothing else is then.
    if (last.kind === 'bag' ? isBagTaken() : !isInCheckout()) return;
    if (!(await isBagPutAway(last))) return orders.update(last, { isCartOpen: true });
    // Her payment may have closed it just now.
    const { how } = await findStanding(last, orders);
    if (how === 'placed' || !orders.isHere()) return;

    const goods =
      last.kind === 'bag'
        ? await leaveBought(last, goodsOf(last), await orders.read())
        : goodsOf(last);
    const isBought = findSurplus(goodsOf(last), goods).length > 0;
    // What she chose was for them, unless she chooses for other goods by now.
    const isChoosingAnew = getOpenCheckout() !== undefined && !isInCheckout();
    if (goods.length === 0 && !isChoosingAnew) dispatch(checkoutChoicesResetState());
    const nextCartId = await dispatch(putBack(goods, [last]));
    const hasCoupon = goods.length === 0 || (await applyItsCoupon(last, nextCartId));
    const missing = findSurplus(goods, await lookIntoCart(nextCartId));
    const isWhole = hasCoupon && missing.length === 0;
    await orders.update(last, { missing });
    for (const other of await orders.read()) {
      if (isOfBag(other, cartOf(last))) await orders.update(other, { nextCartId });
    }
    if (!orders.isHere()) return;
    const isHeld = missing.length > 0 && how === 'unpaid';
    if (isBought || isHeld) {
      showToast({ type: 'info', text1: isBought ? BOUGHT : HELD, isLong: true });
    }
    // The order itself may hold the last piece, or her coupon: she goes on seeing what she can pay.
    if (isWhole || !isInCheckout()) await dispatch(takeUpCart(nextCartId));
  };

/** Nobody has found out yet whether its cart is still open. */
const isToComeBack = (sent: SentOrder): boolean =>
  sent.orderId !== undefined &&
  !(sent.isCartOpen || sent.isRegistered) &&
  sent.nextCartId === undefined &&
  sent.replacedBy === undefined;

/** Her bag is empty until it has the goods of an order that she left unpaid. On a slow line that takes a minute. */
export const isBagComingBack = (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
  const orders = await sentOrdersOf(selectUserCustomerId(getState())).read();
  return orders.some(
    (sent) =>
      sent.kind === 'bag' &&
      !isStanding(sent) &&
      isToComeBack(sent) &&
      !isOfCart(sent, selectCartId(getState())),
  );
};

/** What she has ordered is in her bag until the shop has registered it, unless she has taken it out. */
export const isBagOrdered =
  (lines: Pick<CartLine, 'sku'>[]): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const sent = await orders.findOfBag(selectCartId(getState()));
    return sent
      .filter((one) => isStanding(one) && !one.isRegistered)
      .flatMap(goodsOf)
      .some(({ sku }) => lines.some((line) => line.sku === sku));
  };

/** Answers whether the cart has the order's coupon, if there is one. */
const applyItsCoupon = async ({ document }: SentOrder, cartId: CartId): Promise<boolean> => {
  const code = document.order?.coupon_code;
  return !code || Boolean(await askTwice(() => cartService.applyCouponToCart(cartId, code)));
};

/** The next cart is her bag from now on, and goes where she has chosen. */
const takeUpCart =
  (id: CartId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setupCart({ id }));
    await dispatch(settleCarrier());
    await dispatch(getCartItemsList());
    await totalsArrived();
  };

/**
 * The order has failed, and holds nothing any more. Answers whether she has all of it back: what isn't in her
 * bag waits while she pays for that. Fails when it has to be tried again.
 */
export const giveRestBack =
  (sent: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const last = await sentOrdersOf(sent.customerId).findSame(sent);
    if (last?.kind !== 'bag' || last.replacedBy !== undefined) return true;
    if (isBagTaken()) return false;
    const { missing = [], nextCartId, isCartOpen } = last;
    if (nextCartId === undefined && !isCartOpen) return true;
    const held = goodsOf(last).filter(({ sku }) => missing.some((piece) => piece.sku === sku));
    const isOut = findSurplus(held, selectCart(getState()).items).length > 0;
    if (isCartOpen && isOut && getOpenCheckout()) return false;
    if (held.length > 0) await dispatch(putBack(held, isCartOpen ? [] : [last]));
    if (nextCartId !== undefined && isOfCart(last, selectCartId(getState()))) {
      // She went on seeing what she could pay.
      await applyItsCoupon(last, nextCartId);
      await dispatch(takeUpCart(nextCartId));
    } else if (held.length > 0) void dispatch(updateCart());
    return true;
  };

/** The order stands after all: what went back into her bag leaves it. Fails when it has to be tried again. */
export const takeGoodsOut =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { nextCartId: cartId } = sent;
    if (cartId === undefined) return;
    const orders = sentOrdersOf(sent.customerId);
    const coupon = sent.document.order?.coupon_code;
    let isUsed = Boolean(coupon);
    await changeCart(async () => {
      const lines = await cartService.getCartItems(cartId);
      if (lines === undefined) throw new Error('The shop doesn’t say what is in her bag');
      if (lines && coupon) {
        // She may have chosen another one for the rest.
        const totals = await cartService.getTotalizedCart(cartId).catch(() => null);
        isUsed = (totals?.couponCode ?? coupon) === coupon;
      }
      for (const { sku, qty, itemId } of lines ?? []) {
        const ordered = goodsOf(sent).find((piece) => piece.sku === sku)?.qty ?? 0;
        if (ordered === 0) continue;
        const answer = await (qty > ordered
          ? cartService.updateCartItemQuantity(itemId, qty - ordered, cartId)
          : cartService.removeItemFromCart(cartId, itemId));
        if (!isAccepted(answer)) throw new Error(`${sku} stays in her bag`);
      }
      if (lines && isUsed) await cartService.removeCouponsFromCart(cartId);
    });
    await orders.update(sent, { nextCartId: undefined });
    if (!orders.isHere()) return;
    if (isUsed) {
      // She has used it: what is left in her bag doesn't miss it.
      dispatch(removeCoupon());
      void rememberCoupon();
    }
    dispatch(analyticsClearCart());
    void dispatch(updateCart());
  };
