import { cartService } from '@/services/cartService';
import type { AppThunk } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { changeCart } from './cartAccess';
import { getCartTotalList } from './cartOperations';
import { selectCartId } from './cartSelectors';
import * as slice from './cartSlice';

export const applyCouponToCart =
  (code: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const cartId = selectCartId(getState());
    if (!cartId) return;
    dispatch(slice.applyingCoupon());
    try {
      if (await changeCart(() => cartService.applyCouponToCart(cartId, code))) {
        dispatch(slice.appliedCoupon());
        void dispatch(getCartTotalList());
      } else {
        dispatch(slice.appliedCouponFailure());
        showToastError('Cupón invalido!');
      }
    } catch {
      dispatch(slice.appliedCouponFailure());
    }
  };

export const removeCouponsFromCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const cartId = selectCartId(getState());
  if (!cartId) return;
  dispatch(slice.removingCoupon());
  const remove = () => cartService.removeCouponsFromCart(cartId);
  if (await changeCart(remove).catch(() => false)) {
    dispatch(slice.removeCoupon());
    void dispatch(getCartTotalList());
  } else {
    showToastError('Error al eliminar cupón');
  }
  dispatch(slice.removeCouponFinish());
};
