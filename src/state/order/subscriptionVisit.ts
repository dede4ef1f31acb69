import { resetCatalogsSubscription } from '@/state/catalogs/catalogsSlice';
import type { AppThunk } from '@/state/store';
import { leaveCheckout, leaveConfirmation, openCheckout } from './checkoutVisit';
import { setSubscriptionOrderDeliveryInfo } from './orderOperations';
import { orderCreationStatusSelector, selectOrderOutcome } from './orderSelectors';
import { dropPurchase } from './purchaseBag';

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
  if (status !== 'success' && status !== 'unknown') dispatch(dropPurchase());
};

export const leaveSubscriptionConfirmation = (): AppThunk => (dispatch, getState) => {
  const hasFailed = selectOrderOutcome(getState()) === 'failed';
  dispatch(leaveConfirmation());
  if (hasFailed) dispatch(dropPurchase());
  dispatch(resetCatalogsSubscription());
};
