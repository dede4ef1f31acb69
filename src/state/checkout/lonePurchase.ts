import { findSurplus } from '@/domain/pieces';
import { removeItemsFromCart } from '@/state/cart/cartOperations';
import { updateCart } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { forgetKeptCoupon, readKeptCoupon } from '@/state/cart/linkedCoupon';
import type { SentOrder } from '@/state/order/orderCourse';
import { goodsOf, isAwaitingShop, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { changeBagNote, noteGoods, readBagNote, without } from '@/state/waitingGoods/waitingGoods';
import { watchSession } from '@/utils/lateAnswers';
import { isOwed, oweReading, settleReading } from '@/utils/owedReadings';
import { purchaseTurn, returnGoods } from './returnGoods';

/**
 * She has left these, or whatever was in her bag to be bought alone. What else has come into it meanwhile stays,
 * and what had made room for them comes back. Answers whether it is without them.
 */
export const dropFromBag =
  (named?: string[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    const skus = named ?? (await readBagNote(customerId)).alone;
    const findLeft = () => selectCart(getState()).items.filter(({ sku }) => skus.includes(sku));
    const drop = async () => {
      if (isSameSession() && findLeft().length > 0) {
        await dispatch(removeItemsFromCart(findLeft(), { isGivenUp: false }));
      }
      if (!isSameSession()) return;
      // She may be trying another one by now, which has its own note.
      const { alone } = await readBagNote(customerId);
      if (alone.some((sku) => !skus.includes(sku))) return;
      // Without a network they stay for now, and what her bag holds may not be known: it is looked at again.
      const areLeft = findLeft().length > 0;
      const givenUp = skus.map((sku) => ({ sku, qty: 1 }));
      settleReading('purchase');
      await changeBagNote(customerId, ({ waiting }) => ({
        ...(areLeft || !isOwed('bag') ? { alone: areLeft ? skus : [] } : {}),
        waiting: waiting.map(without(givenUp)),
      }));
      if (areLeft || isOwed('bag')) oweReading('purchase', () => dispatch(dropLeftPurchase()));
    };
    if (skus.length > 0) await purchaseTurn(drop);
    void dispatch(returnGoods());
    return findLeft().length === 0;
  };

/**
 * The app was closed, or her session ended, in the middle of such a purchase. Without a network nobody knows
 * what is in her bag: it is looked at again later, unless she has begun another purchase by then.
 */
export const dropLeftPurchase =
  (left?: string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const skus = left ?? (await readBagNote(selectUserCustomerId(getState()))).alone;
    if (skus.length > 0) {
      oweReading('purchase', () => dispatch(dropLeftPurchase()));
      await dispatch(updateCart());
      if (!isSameSession() || isOwed('bag') || !isOwed('purchase')) return;
    }
    await dispatch(dropFromBag(skus));
  };

/** What is in her bag makes room for such a purchase. The device remembers it before it is taken out. */
export const setGoodsAside = (): AppThunk<Promise<unknown>> => async (_dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const { id, items } = selectCart(getState());
  // She has gone back a step, and chosen another one.
  const { alone } = await readBagNote(customerId);
  // The shop may not have put away yet what she has just bought: that comes back only if its order fails.
  const ordered = (await sentOrdersOf(customerId).findOfBag(id)).filter(isAwaitingShop);
  const goods = findSurplus(
    items.filter(({ sku }) => !alone.includes(sku)),
    ordered.flatMap(goodsOf),
  );
  return noteGoods(customerId, { goods });
};

/**
 * An order of hers has them, which she may have paid just now or long ago: they don't come back, nor does the
 * coupon that it has used.
 */
export const keepBoughtOut = (sent: SentOrder): Promise<void> =>
  purchaseTurn(async () => {
    const { coupon } = await readKeptCoupon(sent.customerId);
    if (coupon && coupon === sent.document.order?.coupon_code) await forgetKeptCoupon();
    const leaveOut = without(goodsOf(sent));
    await changeBagNote(sent.customerId, ({ waiting }) => ({
      waiting: waiting.map((one) => (one.isOpen ? one : leaveOut(one))),
    }));
  });
