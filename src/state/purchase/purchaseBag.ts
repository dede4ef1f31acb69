import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { addMultipleCartItems, removeAllItemsFromCart } from '@/state/cart/cartOperations';
import { getCartItemsList, totalsArrived } from '@/state/cart/cartReading';
import {
  getCurrentCoupon,
  selectCart,
  selectRemovingAllCartItemsStatus,
} from '@/state/cart/cartSelectors';
import { addingMultipleCartItemsFinish } from '@/state/cart/cartSlice';
import { removeCouponsFromCart } from '@/state/cart/couponOperations';
import { keepBagCoupon } from '@/state/cart/linkedCoupon';
import { dropFromBag, setGoodsAside } from '@/state/checkout/lonePurchase';
import { purchaseTurn } from '@/state/checkout/returnGoods';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { noteLeftPurchase } from '@/state/waitingGoods/waitingGoods';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { readIfOwed } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';

// Subscriptions and memberships are bought through the bag, which then holds nothing else.

export interface LonePurchase {
  skus: string[];
}

const tries = latestOfCustomer();

/**
 * Puts a purchase, and only it, into the bag, where it stays as long as it is wanted. Answers whether it can be
 * paid. What else is in it comes back afterwards.
 */
export const bagAlone =
  (purchase: LonePurchase, isWanted = () => true): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isLast = tries.begin();
    const put = async () => isWanted() && dispatch(putAlone(purchase));
    if ((await purchaseTurn(put)) && isWanted()) return true;
    // Chosen once more meanwhile, it is needed; the next one takes out what isn't.
    if (isLast()) await dispatch(dropFromBag());
    return false;
  };

const putAlone =
  ({ skus }: LonePurchase): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // A visitor's can't be ordered.
    readIfOwed('hand-over');
    await dispatch(getCartItemsList({ isTold: true }));
    // What else is in it would be paid along.
    if (getState().cart.listLoading === Status.FAILED) return false;
    const customerId = selectUserCustomerId(getState());
    const rememberPurchase = () => noteLeftPurchase(customerId, skus);
    if (holdsOnly(getState(), skus)) {
      await rememberPurchase();
      // It may have stayed when the line broke off.
      return dispatch(dropCoupon());
    }
    if (selectCart(getState()).items.length > 0) {
      // One with a minimum goes with the goods, before the bag is empty.
      await totalsArrived();
      await dispatch(keepBagCoupon());
      await dispatch(setGoodsAside());
      if (!(await dispatch(emptyBag()))) return false;
    }
    await rememberPurchase();
    const items = skus.map((sku) => ({ sku, qty: 1 }));
    const areAllThere = (await dispatch(addMultipleCartItems(items))).length === items.length;
    dispatch(addingMultipleCartItemsFinish());
    return areAllThere && dispatch(dropCoupon());
  };

/**
 * It was meant for what she had in her bag, and may be good for one order only: it waits for her next goods.
 * Answers whether she can pay: without it, or because the shop insists on it.
 */
const dropCoupon = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await totalsArrived();
  if (!getCurrentCoupon(getState())) return true;
  await dispatch(keepBagCoupon());
  const isRemoved = await dispatch(removeCouponsFromCart());
  return isRemoved === false || !getCurrentCoupon(getState());
};

export const holdsOnly = (state: RootState, skus: string[]): boolean => {
  const { items } = selectCart(state);
  return (
    items.length === skus.length && items.every(({ sku, qty }) => skus.includes(sku) && qty === 1)
  );
};

/** Answers whether nothing is left in it; what is, she hears of. */
const emptyBag = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  await dispatch(removeAllItemsFromCart());
  if (!isSameSession()) return false;
  if (selectRemovingAllCartItemsStatus(getState()) === Status.SUCCESS) {
    await dispatch(getCartItemsList());
    if (selectCart(getState()).items.length === 0) return true;
  }
  showToastError(NOT_COMPLETED_MESSAGE);
  return false;
};
