import type { CartLine } from '@/domain/cart';
import { countPieces, findSurplus } from '@/domain/pieces';
import { cartService, isAccepted } from '@/services/cartService';
import { lookIfAllowed } from '@/services/request';
import { changeCart, lookIntoCart, watchBag } from '@/state/cart/cartAccess';
import { updateCart } from '@/state/cart/cartReading';
import { selectCartId } from '@/state/cart/cartSelectors';
import { analyticsClearCart } from '@/state/cart/cartSlice';
import { findCoupon } from '@/state/cart/rememberCoupon';
import { returnGoods } from '@/state/checkout/returnGoods';
import { getOpenCheckout } from '@/state/checkout/visitWatch';
import { turnOf } from '@/state/operations';
import { isKnownOrder, isStanding, type SentOrder } from '@/state/order/orderCourse';
import { cartOf, goodsOf, isAwaitingShop, isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import { type AppThunk, stateStore } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { changeBagNote, noteGoods, readBagNote, without } from '@/state/waitingGoods/waitingGoods';
import { inTurn } from '@/utils/oneByOne';
import { showToast } from '@/utils/toast';
import { leaveBought } from './inside/boughtElsewhere';
import { findStanding, isBagPutAway } from './orderStanding';

// A shop may close a cart as soon as it is ordered. If she doesn't pay, her next cart takes its place:
// it gets the goods, and "Pagar" there pays the same order. If she does, it gets what else was in the last one.

const BOUGHT =
  'Lo que salió de tu bolsa ya se compró con otro pedido. Lo encuentras en Mis pedidos.';

/**
 * She is back from a provider without having paid, or the order has failed. Call it in the orders' turn. Answers
 * false when it has to be tried again.
 */
export const giveBagBack =
  (sent: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const last = await sentOrdersOf(sent.customerId).findSame(sent);
    try {
      if (last && isToComeBack(last)) await dispatch(noteItsGoods(last));
    } catch {
      return false;
    }
    return dispatch(returnGoods());
  };

/** Nobody has looked after its goods yet. */
const isToComeBack = (sent: SentOrder): boolean =>
  isKnownOrder(sent) &&
  sent.nextCartId === undefined &&
  !sent.isRegistered &&
  sent.replacedBy === undefined;

const noteItsGoods =
  (last: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(last.customerId);
    const cartId = cartOf(last);
    const isSeen = getOpenCheckout() === last.kind && isOfCart(last, selectCartId(getState()));
    // What is bought alone is in a bag only while she pays it.
    const ordered = last.kind === 'bag' || isSeen ? goodsOf(last) : [];
    const readCart = () => isBagPutAway(last);
    // A shop may keep a closed one to itself. Goods that are still in it don't come back twice.
    const isClosed =
      ordered.length > 0 && (await lookIfAllowed(`cart of ${last.key}`, readCart, true));
    // Her payment may have closed it just now.
    if (isClosed && (await findStanding(last, orders)).how === 'placed') return;
    const goods = isClosed ? await leaveBought(last, ordered, await orders.read()) : ordered;
    if (!orders.isHere()) return;
    // Whoever took its payment may have heard of it meanwhile.
    if (!isStanding(last) && isStanding((await orders.findSame(last)) ?? last)) return;
    // Since it stood, they may have made room for something else.
    if (isClosed || isStanding(last)) {
      const coupon = last.document.order?.coupon_code;
      await noteGoods(last.customerId, { goods, coupon, cartId: isClosed ? cartId : undefined });
    }
    await orders.update(last, { nextCartId: cartId });
    if (findSurplus(ordered, goods).length === 0) return;
    showToast({ type: 'info', text1: BOUGHT, isLong: true });
    await dispatch(updateCart());
  };

/** Her bag is empty until it has the goods of an order that she left unpaid. On a slow line that takes a minute. */
export const isBagComingBack = (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const isLeft = (sent: SentOrder) =>
    isToComeBack(sent) && !isStanding(sent) && !isOfCart(sent, selectCartId(getState()));
  const { waiting } = await readBagNote(customerId);
  const orders = await sentOrdersOf(customerId).read();
  return waiting.some(({ isOpen }) => !isOpen) || orders.some(isLeft);
};

/** What she has ordered is in her bag until the shop has registered it, unless she has taken it out. */
export const isBagOrdered =
  (lines: Pick<CartLine, 'sku'>[]): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const ordered = (await orders.findOfBag(selectCartId(getState()))).filter(isAwaitingShop);
    return ordered.flatMap(goodsOf).some(({ sku }) => lines.some((line) => line.sku === sku));
  };

/** She goes on shopping while the shop still registers an order: whatever is in its bag by then is noted. */
const noteBag = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const cartId = selectCartId(getState());
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  if ((await orders.findOfBag(cartId)).length === 0) return;
  // The shop has just put it away, or doesn't answer: what was known last counts.
  const lines = await lookIntoCart(cartId).catch(() => undefined);
  if (lines) {
    await noteGoods(orders.customerId, { goods: findSurplus(lines), cartId, isOpen: true });
  }
};
// Whoever has an order on record has loaded this.
watchBag(() => void inTurn(turnOf('bag that is ordered'), () => stateStore.dispatch(noteBag())));

/** The shop has put an ordered bag away: what no order has taken goes into her next one. */
export const fillNextBag =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isInHand = () => isOfCart(sent, selectCartId(getState()));
    if (isInHand()) dispatch(analyticsClearCart());
    const orders = await sentOrdersOf(sent.customerId).read();
    const ordered = orders.filter((one) => isStanding(one) && isOfCart(one, cartOf(sent)));
    const leaveOrdered = without(ordered.flatMap(goodsOf));
    const code = await findCoupon(cartOf(sent));
    const isUsed = ordered.some(({ document }) => document.order?.coupon_code === code);
    const coupon = isUsed ? undefined : code;
    await changeBagNote(sent.customerId, ({ waiting }) => ({
      waiting: waiting.map((one) =>
        one.isOpen && isOfCart(sent, one.cartId)
          ? { ...leaveOrdered(one), isOpen: false, coupon }
          : one,
      ),
    }));
    await dispatch(returnGoods());
    if (isInHand()) void dispatch(updateCart());
  };

/** The order stands after all: what went back into her bag leaves it. Fails when it has to be tried again. */
export const takeGoodsOut =
  (sent: SentOrder): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { nextCartId: cartId } = sent;
    if (cartId === undefined) return;
    await changeCart(async () => {
      const lines = await cartService.getCartItems(cartId);
      if (lines === undefined) throw new Error('The shop doesn’t say what is in her bag');
      for (const { sku, qty, itemId } of lines ?? []) {
        const left = qty - countPieces(goodsOf(sent).filter((piece) => piece.sku === sku));
        if (left === qty) continue;
        const answer = await (left > 0
          ? cartService.updateCartItemQuantity(itemId, left, cartId)
          : cartService.removeItemFromCart(cartId, itemId));
        if (!isAccepted(answer)) throw new Error(`${sku} stays in her bag`);
      }
    });
    await sentOrdersOf(sent.customerId).update(sent, { nextCartId: undefined });
    dispatch(analyticsClearCart());
    void dispatch(updateCart());
  };
