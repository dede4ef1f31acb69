import { getSubscriptionSku, type SubscriptionPeriod } from '@/domain/catalogs';
import {
  addMultipleCartItems,
  getCartItemsList,
  removeAllItemsFromCart,
} from '@/state/cart/cartOperations';
import { selectCart, selectRemovingAllCartItemsStatus } from '@/state/cart/cartSelectors';
import { addingMultipleCartItemsFinish } from '@/state/cart/cartSlice';
import { resetCatalogsSubscription } from '@/state/catalogs/catalogsSlice';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { leaveCheckout, leaveConfirmation, openCheckout } from './checkoutVisit';
import { setSubscriptionOrderDeliveryInfo } from './orderOperations';
import { orderCreationStatusSelector, selectOrderOutcome } from './orderSelectors';

// A subscription is bought through the bag, which then holds nothing else.

/**
 * Puts the chosen subscriptions, and only them, into the bag. Answers whether they can be paid.
 * `mayEmpty` is asked first when there is something else in it.
 */
export const bagSubscriptions =
  (chosen: SubscriptionPeriod[], mayEmpty: () => Promise<boolean>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await dispatch(getCartItemsList());
    if (selectCart(getState()).items.length > 0) {
      if (!(await mayEmpty()) || !(await dispatch(emptyBag()))) return false;
    }
    const items = chosen.map((period) => ({ sku: getSubscriptionSku(period), qty: 1 }));
    const areAllThere = (await dispatch(addMultipleCartItems(items))).length === items.length;
    dispatch(addingMultipleCartItemsFinish());
    // What is missing has been told; the others don't stay behind.
    if (!areAllThere) await dispatch(emptyBag());
    return areAllThere;
  };

/** Answers whether nothing is left in it; what is, she hears of. */
export const emptyBag = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  await dispatch(removeAllItemsFromCart());
  if (!isSameSession()) return false;
  if (selectRemovingAllCartItemsStatus(getState()) === Status.SUCCESS) {
    await dispatch(getCartItemsList());
    if (selectCart(getState()).items.length === 0) return true;
  }
  showToastError('No pudimos vaciar tu bolsa. Inténtalo de nuevo.');
  return false;
};

/** The payment opens. Answers whether the order has the address that it needs. */
export const openSubscriptionPayment = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  await dispatch(openCheckout());
  return dispatch(giveSubscriptionAddress());
};

export const giveSubscriptionAddress =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    await dispatch(setSubscriptionOrderDeliveryInfo());
    return getState().order.delivery !== undefined;
  };

/** However the payment ends: what wasn't ordered leaves the bag. */
export const leaveSubscriptionPayment = (): AppThunk => (dispatch, getState) => {
  const status = orderCreationStatusSelector(getState());
  dispatch(leaveCheckout());
  if (status !== 'success' && status !== 'unknown') dispatch(dropSubscriptions());
};

export const leaveSubscriptionConfirmation = (): AppThunk => (dispatch, getState) => {
  const hasFailed = selectOrderOutcome(getState()) === 'failed';
  dispatch(leaveConfirmation());
  if (hasFailed) dispatch(dropSubscriptions());
  dispatch(resetCatalogsSubscription());
};

const dropSubscriptions = (): AppThunk => (dispatch, getState) => {
  if (selectCart(getState()).items.length > 0) void dispatch(emptyBag());
};
