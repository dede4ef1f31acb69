import { findSurplus, type Piece } from '@/domain/pieces';
import { cartService } from '@/services/cartService';
import { askTwice, changeCart, fillCart, lookIntoCart } from '@/state/cart/cartAccess';
import { getCartItemsList, tellLostCoupon, totalsArrived } from '@/state/cart/cartReading';
import { selectCartId } from '@/state/cart/cartSelectors';
import { setupCart } from '@/state/cart/cartSlice';
import { turnOf } from '@/state/operations';
import { isAwaitingShop, isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { changeBagNote, readBagNote, type WaitingGoods } from '@/state/waitingGoods/waitingGoods';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { oweReading } from '@/utils/owedReadings';
import { settleCarrier } from './shippingInformationOperations';
import { getOpenCheckout, getVisitedCart } from './visitWatch';

/** On a slow line she may choose one while the last is still on its way out of her bag, or into it. */
export const purchaseTurn = <Result>(task: () => Promise<Result>): Promise<Result> =>
  inTurn(turnOf('lone purchase'), task);

/** The last pieces, for instance. */
const MAY_BE_HELD = '. Si los tiene un pedido por pagar, lo encuentras en Mis pedidos.';

/**
 * The one way back into her bag, for whatever waits for nothing any more. Whoever hears of an end calls it:
 * she has left a payment or a purchase that is bought alone, an order has ended, the shop has put a cart away,
 * the app has started. Into a bag that she is about to pay comes only what she sees there, and the shop has put
 * away. Answers false when it has to be tried again.
 */
export const returnGoods = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const customerId = selectUserCustomerId(getState());
  return purchaseTurn(async () => {
    const { alone, waiting } = await readBagNote(customerId);
    const paid = [getVisitedCart(), selectCartId(getState())].map(String);
    const isFree = ({ cartId }: WaitingGoods) =>
      getOpenCheckout()
        ? cartId !== undefined && paid.includes(String(cartId))
        : alone.length === 0;
    const due = waiting.filter((one) => !one.isOpen && isFree(one));
    if (due.length === 0 || !isSameSession()) return true;
    // Two notes may tell of the same piece.
    const goods: Piece[] = [];
    for (const one of due) goods.push(...findSurplus(one.goods, goods));
    try {
      const orders = sentOrdersOf(customerId);
      const awaiting = (await orders.read()).filter(isAwaitingShop);
      const id = await changeCart(async () => {
        const next = await askTwice(cartService.getLastActiveCart);
        if (awaiting.some((sent) => isOfCart(sent, next?.id))) throw new Error('No next bag yet');
        const missing = findSurplus(goods, next?.id ? await lookIntoCart(next.id) : []);
        return dispatch(fillCart(missing, next?.id, MAY_BE_HELD));
      });
      for (const { coupon } of due) {
        const apply = () => cartService.applyCouponToCart(id, coupon ?? '');
        if (coupon && !(await askTwice(apply))) tellLostCoupon(coupon);
      }
      await orders.moveGoods(goods, id);
      const isDone = ({ cartId }: WaitingGoods) => due.some((one) => one.cartId === cartId);
      await changeBagNote(customerId, (note) => ({
        waiting: note.waiting.filter((one) => !isDone(one)),
      }));
      if (!isSameSession()) return true;
      // It is her bag from now on, and goes where she has chosen.
      dispatch(setupCart({ id }));
      await dispatch(settleCarrier());
      await dispatch(getCartItemsList());
      await totalsArrived();
      return true;
    } catch {
      if (isSameSession()) oweReading('purchase', () => dispatch(returnGoods()));
      return false;
    }
  });
};
