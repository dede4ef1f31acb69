/*
 * Puts a coupon on the cart and takes coupons off, as thunks. Both read the cart's id, mark the
 * status, make the change through changeCart and drop the answer if the session has changed
 * meanwhile. The coupon code itself reaches the store with the totals, which is why they are read
 * again afterwards.
 */
import { cartService } from '@/services/cartService';
import { explainFailure } from '@/services/connection';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { changeCart } from './cartAccess';
import { getCartTotalList } from './cartReading';
import { getCurrentCoupon, selectCartId } from './cartSelectors';
import * as slice from './cartSlice';

/** Answers whether the coupon is a valid one; nothing when that couldn't be found out. */
export const applyCouponToCart =
  (code: string, { isTold = true } = {}): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const cartId = selectCartId(getState());
    if (!cartId) return undefined;
    // Taken before the first await, so that the check afterwards compares with the session that
    // asked.
    const isSameSession = watchSession();
    dispatch(slice.applyingCoupon());
    // true is valid, false refused, undefined not found out. The last two both mark a failure, but
    // with different messages.
    let isValid: boolean | undefined;
    let failure = 'Cupón invalido!';
    try {
      isValid = await changeCart(() => cartService.applyCouponToCart(cartId, code));
      if (isValid === undefined) failure = NOT_CHECKED;
    } catch (error) {
      failure = explainFailure(error, NOT_CHECKED);
    }
    if (!isSameSession()) return undefined;
    dispatch(isValid ? slice.appliedCoupon() : slice.appliedCouponFailure());
    if (!isValid && isTold) showToastError(failure);
    // Where only the answer was lost, they have it.
    if (isValid !== false) void dispatch(getCartTotalList());
    return isValid;
  };

/**
 * May stand below its use: the thunk reads it when it runs, after the module has loaded.
 */
const NOT_CHECKED = 'No pudimos revisar tu cupón. Inténtalo de nuevo en un momento.';

/** Answers whether the shop did it; nothing when it couldn't say. */
export const removeCouponsFromCart =
  (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
    const cartId = selectCartId(getState());
    if (!cartId) return undefined;
    const isSameSession = watchSession();
    dispatch(slice.removingCoupon());
    const remove = () => cartService.removeCouponsFromCart(cartId);
    // An error becomes undefined and is treated like a no: the totals decide whether she is told.
    const isRemoved = await changeCart(remove).catch(() => undefined);
    if (!isSameSession()) return undefined;
    if (isRemoved) dispatch(slice.removeCoupon());
    const totals = dispatch(getCartTotalList());
    if (!isRemoved) {
      // Where only the answer was lost, they come without it.
      await totals;
      // Waiting for the totals leaves time for another change of session.
      if (!isSameSession()) return undefined;
      // Read from the state anew: if the totals came without a coupon, there is nothing to
      // complain of.
      if (getCurrentCoupon(getState())) showToastError('Error al eliminar cupón');
    }
    dispatch(slice.removeCouponFinish());
    return isRemoved;
  };
