import type { PurchaseKind } from '@/domain/purchaseKinds';
import { updateCart } from '@/state/cart/cartReading';
import { selectCartId } from '@/state/cart/cartSelectors';
import { analyticsClearCart, cartResetState, forgetPickit } from '@/state/cart/cartSlice';
import { initializeCheckoutPaymentData } from '@/state/checkout/choosePayment';
import { returnGoods } from '@/state/checkout/returnGoods';
import { beginCheckoutVisit, endCheckoutVisit } from '@/state/checkout/visitWatch';
import { checkoutPaymentsResetState } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { checkoutStoresResetState } from '@/state/checkoutStores/checkoutStoresSlice';
import { orderCreationStatusSelector, selectOrderOutcome } from '@/state/order/orderSelectors';
import { orderResetState } from '@/state/order/orderSlice';
import { endChoices } from '@/state/payment/endChoices';
import { leaveOrder } from '@/state/payment/followOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { noteLeftPurchase } from '@/state/waitingGoods/waitingGoods';
import { refreshBag } from './inside/orderCheck';
import { setOrderCustomer } from './orderOperations';

// From the checkout's first step to the end of its confirmation. Both screens call what leaves them
// when they are taken away, so that it doesn't matter how the customer left.

/** The checkout opens. For her bag, what she had chosen the last time still holds. */
export const openCheckout =
  (kind: PurchaseKind = 'bag'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    endCheckoutVisit();
    dispatch(forgetVisit());
    beginCheckoutVisit(kind, selectCartId(getState()));
    const payment = kind === 'bag' && dispatch(initializeCheckoutPaymentData());
    await Promise.all([dispatch(refreshBag()), dispatch(setOrderCustomer()), payment]);
  };

/** What was sent goes on to the confirmation. The bag stays, and what she chose for it. */
export const leaveCheckout = (): AppThunk => (dispatch, getState) => {
  endCheckoutVisit();
  const status = orderCreationStatusSelector(getState());
  const isSent = status === 'success' || status === 'unknown';
  if (isSent) void noteLeftPurchase(selectUserCustomerId(getState()), []);
  else dispatch(forgetVisit());
  void dispatch(returnGoods());
};

/** The bag was ordered, unless that failed. Where nobody knows, the server's bag counts. */
export const leaveConfirmation = (): AppThunk => (dispatch, getState) => {
  const status = orderCreationStatusSelector(getState());
  if (status === null) return;
  const outcome = selectOrderOutcome(getState());
  // The shop still works on it, but has it.
  const isAccepted = outcome === 'processing' && status === 'success';
  if (isAccepted || status === 'unknown' || outcome === 'unknown') void dispatch(leaveOrder());
  const isOrdered = isAccepted || outcome === 'placed';
  const { kind, order } = getState().order;
  if (isOrdered && kind === 'bag') dispatch(endChoices(getState().order));
  const isItsBag = order?.cart_id === selectCartId(getState());
  if (isItsBag && isOrdered) {
    dispatch(cartResetState());
    dispatch(analyticsClearCart());
  } else if (outcome !== 'failed') void dispatch(updateCart());
  dispatch(forgetVisit());
};

const forgetVisit = (): AppThunk => (dispatch) => {
  dispatch(forgetPickit());
  dispatch(checkoutStoresResetState());
  dispatch(checkoutPaymentsResetState());
  dispatch(orderResetState());
};
