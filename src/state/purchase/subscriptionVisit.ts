import { resetCatalogsSubscription } from '@/state/catalogs/catalogsSlice';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import { watchCheckoutVisit } from '@/state/checkout/visitWatch';
import { orderCreationStatusSelector, selectOrderOutcome } from '@/state/order/orderSelectors';
import type { AppThunk } from '@/state/store';
import { leaveCheckout, leaveConfirmation, openCheckout } from './checkoutVisit';
import { agreeToAnother } from './inside/buyAnother';
import { setSubscriptionOrderDeliveryInfo } from './orderOperations';

/** The payment opens. Answers whether the order has the address that it needs. */
export const openSubscriptionPayment = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const opening = dispatch(openCheckout('subscription'));
  const isWanted = watchCheckoutVisit();
  await opening;
  return (
    (await dispatch(agreeToAnother('subscription', isWanted))) &&
    dispatch(giveSubscriptionAddress())
  );
};

export const giveSubscriptionAddress =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    await dispatch(setSubscriptionOrderDeliveryInfo());
    return getState().order.delivery !== undefined;
  };

/** However the payment ends: what wasn't ordered leaves the bag. */
export const leaveSubscriptionPayment = (): AppThunk => (dispatch, getState) => {
  const status = orderCreationStatusSelector(getState());
  // Read before the checkout forgets it.
  if (status !== 'success' && status !== 'unknown') void dispatch(dropFromBag());
  dispatch(leaveCheckout());
};

export const leaveSubscriptionConfirmation = (): AppThunk => (dispatch, getState) => {
  const hasFailed = selectOrderOutcome(getState()) === 'failed';
  const skus = getState().order.order?.items?.map(({ sku }) => sku) ?? [];
  dispatch(leaveConfirmation());
  void dispatch(dropFromBag(hasFailed ? skus : []));
  dispatch(resetCatalogsSubscription());
};
