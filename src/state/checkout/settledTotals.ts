import { getCartTotalList, totalsArrived } from '@/state/cart/cartReading';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectHasReturnGuide } from '@/state/checkoutStores/checkoutStoresSelectors';
import type { AppThunk } from '@/state/store';
import { Status } from '@/utils/status';

/**
 * Reads the totals again unless they fit what was chosen: with the credit line's fee just when
 * credit pays something, and with the return guide when the goods travel with one. Answers whether
 * they do now.
 */
export const settleTotals = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // Those that are on their way may be the right ones.
  if (getState().cart.totalLoading === Status.LOADING) await totalsArrived();
  const { cart } = getState();
  const { totals } = cart.cart;
  const { creditChosen, usedCredit } = getPaymentBalanceSelector(getState());
  const useCredit = usedCredit > 0;
  const hasDevolutionGuide = selectHasReturnGuide(getState());
  const isSettled =
    cart.totalLoading === Status.SUCCESS &&
    creditChosen === useCredit &&
    Boolean(totals?.useCredit) === useCredit &&
    Boolean(totals?.hasDevolutionGuide) === hasDevolutionGuide;
  return isSettled || dispatch(getCartTotalList({ hasDevolutionGuide, useCredit }));
};
