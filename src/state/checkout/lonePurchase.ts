import { findSurplus } from '@/domain/pieces';
import { putBack } from '@/state/cart/cartAccess';
import { removeItemsFromCart, updateCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { noteLeftPurchase, readGoodsAside, readLeftPurchase } from '@/state/cart/leftPurchase';
import { forgetKeptCoupon, readKeptCoupon } from '@/state/cart/linkedCoupon';
import { turnOf } from '@/state/operations';
import type { SentOrder } from '@/state/order/orderCourse';
import { goodsOf, isAwaitingShop, isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { writeNote } from '@/utils/customerNotes';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { isOwed, oweReading } from '@/utils/owedReadings';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { getOpenCheckout } from './visitWatch';

const { GOODS_ASIDE } = STORAGE_IDENTIFIERS;

/** On a slow line she may choose one while the last is still on its way out of her bag, or into it. */
export const purchaseTurn = <Result>(task: () => Promise<Result>): Promise<Result> =>
  inTurn(turnOf('lone purchase'), task);

/** Nothing but these: what she wants to have stays. */
export const dropFromBag =
  (skus: string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (skus.length === 0) return;
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    const findLeft = () => selectCart(getState()).items.filter(({ sku }) => skus.includes(sku));
    await purchaseTurn(async () => {
      if (isSameSession() && findLeft().length > 0) {
        await dispatch(removeItemsFromCart(findLeft(), { isGivenUp: false }));
      }
      if (!isSameSession()) return;
      // She may be trying another one by now, which has its own note.
      const isOther = (await readLeftPurchase(customerId)).some((sku) => !skus.includes(sku));
      if (isOther) return;
      // Without a network they stay for now, and what her bag holds may not be known: it is looked at again.
      const areLeft = findLeft().length > 0;
      await sentOrdersOf(customerId).leaveBehind(skus);
      if (areLeft || !isOwed('bag')) await noteLeftPurchase(customerId, areLeft ? skus : []);
      if (areLeft || isOwed('bag')) oweReading('purchase', () => dispatch(dropLeftPurchase()));
    });
  };

/**
 * She chooses anew, or buys none. What else has come into her bag meanwhile stays. Answers whether it is without
 * what she has left.
 */
export const dropPurchase = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const left = await readLeftPurchase(selectUserCustomerId(getState()));
  await dispatch(dropFromBag(left));
  return selectCart(getState()).items.every(({ sku }) => !left.includes(sku));
};

/**
 * The app was closed, or her session ended, in the middle of such a purchase. Without a network nobody knows
 * what is in her bag: it is looked at again later, unless she has begun another purchase by then.
 */
export const dropLeftPurchase = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const left = await readLeftPurchase(selectUserCustomerId(getState()));
  if (left.length === 0) return void dispatch(restoreBag());
  oweReading('purchase', () => dispatch(dropLeftPurchase()));
  await dispatch(updateCart());
  if (!isSameSession() || isOwed('bag') || !isOwed('purchase')) return;
  await dispatch(dropFromBag(left));
  void dispatch(restoreBag());
};

/** What is in her bag makes room for such a purchase. The device remembers it before it is taken out. */
export const setGoodsAside = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const { id, items } = selectCart(getState());
  // She has gone back a step, and chosen another one.
  const left = await readLeftPurchase(customerId);
  // The shop may not have put away yet what she has just bought.
  const orders = sentOrdersOf(customerId);
  const ordered = (await orders.read()).filter(
    (sent) => isAwaitingShop(sent) && isOfCart(sent, id),
  );
  for (const sent of ordered) await orders.update(sent, { missing: goodsOf(sent) });
  const goods = findSurplus(
    items.filter(({ sku }) => !left.includes(sku)),
    ordered.flatMap(goodsOf),
  );
  const aside = [...goods, ...findSurplus(await readGoodsAside(customerId), goods)];
  await writeNote(GOODS_ASIDE, customerId, JSON.stringify(aside));
};

/**
 * An order of hers has them, which she may have paid just now or long ago: they don't come back, nor does the
 * coupon that it has used.
 */
export const keepBoughtOut = (sent: SentOrder): Promise<void> =>
  purchaseTurn(async () => {
    const { coupon } = await readKeptCoupon(sent.customerId);
    if (coupon && coupon === sent.document.order?.coupon_code) await forgetKeptCoupon();
    const goods = await readGoodsAside(sent.customerId);
    if (goods.length === 0) return;
    const others = findSurplus(goods, goodsOf(sent));
    await writeNote(GOODS_ASIDE, sent.customerId, JSON.stringify(others));
  });

/**
 * However such a purchase has ended, what was in her bag before goes back into it. Whoever hears of an end
 * calls it: while there is another one, or she pays for other goods, nothing happens.
 */
export const restoreBag = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const customerId = selectUserCustomerId(getState());
  await purchaseTurn(async () => {
    const goods = await readGoodsAside(customerId);
    const isUnderWay = (await readLeftPurchase(customerId)).length > 0;
    if (goods.length === 0 || isUnderWay || !isSameSession()) return;
    try {
      if (getOpenCheckout()) throw new Error('She is about to pay what is in her bag');
      const orders = sentOrdersOf(customerId);
      const known = await orders.read();
      if (!isSameSession()) return;
      const nextCartId = await dispatch(putBack(goods, known.filter(isAwaitingShop)));
      await writeNote(GOODS_ASIDE, customerId, '[]');
      await orders.moveGoods(goods, nextCartId);
      void dispatch(updateCart());
    } catch {
      if (isSameSession()) oweReading('purchase', () => dispatch(restoreBag()));
    }
  });
};
