import { turnOf } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { isOwed, oweReading } from '@/utils/owedReadings';
import { removeItemsFromCart, updateCart } from './cartOperations';
import { selectCart } from './cartSelectors';
import { noteLeftPurchase, readLeftPurchase } from './leftPurchase';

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
      if (isSameSession() && findLeft().length > 0) await dispatch(removeItemsFromCart(findLeft()));
      if (!isSameSession()) return;
      // She may be trying another one by now, which has its own note.
      const isOther = (await readLeftPurchase(customerId)).some((sku) => !skus.includes(sku));
      if (isOther) return;
      // Without a network they stay for now, and what her bag holds may not be known: it is looked at again.
      const areLeft = findLeft().length > 0;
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
  if (left.length === 0) return;
  oweReading('purchase', () => dispatch(dropLeftPurchase()));
  await dispatch(updateCart());
  if (isSameSession() && !isOwed('bag') && isOwed('purchase')) await dispatch(dropFromBag(left));
};
