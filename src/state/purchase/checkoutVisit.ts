import type { PurchaseKind } from '@/domain/purchaseKinds';
import { getCartTotalList, updateCart } from '@/state/cart/cartOperations';
import { selectCartId } from '@/state/cart/cartSelectors';
import { analyticsClearCart, cartResetState, forgetPickit } from '@/state/cart/cartSlice';
import { initializeCheckoutPaymentData } from '@/state/checkout/checkoutPaymentOperations';
import { beginCheckoutVisit, endCheckoutVisit } from '@/state/checkout/visitWatch';
import { checkoutPaymentsResetState } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { checkoutStoresResetState } from '@/state/checkoutStores/checkoutStoresSlice';
import { orderCreationStatusSelector, selectOrderOutcome } from '@/state/order/orderSelectors';
import { orderResetState } from '@/state/order/orderSlice';
import { leaveOrder } from '@/state/payment/followOrder';
import type { AppThunk } from '@/state/store';
import { deleteData, STORAGE_IDENTIFIERS } from '@/utils/storage';
import { setOrderCustomer } from './orderOperations';

// From the checkout's first step to the end of its confirmation. Both screens call what leaves them
// when they are taken away, so that it doesn't matter how the customer left.

/** The checkout opens: nothing is left of the last one. */
export const openCheckout =
  (kind: PurchaseKind = 'bag'): AppThunk<Promise<void>> =>
  async (dispatch) => {
    beginCheckoutVisit(kind);
    dispatch(forgetChoices());
    const totals = dispatch(getCartTotalList());
    dispatch(initializeCheckoutPaymentData());
    await Promise.all([totals, dispatch(setOrderCustomer())]);
  };

/** What was sent goes on to the confirmation; all else is forgotten, and the bag stays. */
export const leaveCheckout = (): AppThunk => (dispatch, getState) => {
  endCheckoutVisit();
  void deleteData(STORAGE_IDENTIFIERS.LONE_PURCHASE);
  const status = orderCreationStatusSelector(getState());
  if (status !== 'success' && status !== 'unknown') dispatch(forgetChoices());
};

/** The bag was ordered, unless that failed. Where nobody knows, the server's bag counts. */
export const leaveConfirmation = (): AppThunk => (dispatch, getState) => {
  const status = orderCreationStatusSelector(getState());
  if (status === null) return;
  const outcome = selectOrderOutcome(getState());
  // The shop still works on it, but has it.
  const isAccepted = outcome === 'processing' && status === 'success';
  if (isAccepted || status === 'unknown' || outcome === 'unknown') void dispatch(leaveOrder());
  const isItsBag = getState().order.order?.cart_id === selectCartId(getState());
  if (isItsBag && (isAccepted || outcome === 'placed')) {
    dispatch(cartResetState());
    dispatch(analyticsClearCart());
  } else if (outcome !== 'failed') void dispatch(updateCart());
  dispatch(forgetChoices());
};

const forgetChoices = (): AppThunk => (dispatch) => {
  dispatch(forgetPickit());
  dispatch(checkoutStoresResetState());
  dispatch(checkoutPaymentsResetState());
  dispatch(orderResetState());
};
