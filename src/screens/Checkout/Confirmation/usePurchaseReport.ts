import { useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { percentOf } from '@/domain/prices';
import { selectAnalyticsCartInfo } from '@/state/cart/cartSelectors';
import { finalizeSizebayOrder } from '@/state/cart/fitAdviceNotices';
import type { AppDispatch, RootState } from '@/state/store';
import { logAnalyticsPurchase } from '@/utils/analytics';

const TAX = 16;

/** Tells the reports and the fit service of a purchase, once it is sure. */
export const usePurchaseReport = (isPlaced: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  useEffect(() => {
    const { user, order } = getState();
    const { magentoOrderId } = order.orderCreated;
    if (!isPlaced || !order.order) return;
    const { total_amount: value = 0, coupon_id, items = [] } = order.order;
    if (magentoOrderId !== undefined) {
      void dispatch(finalizeSizebayOrder(user.sizebaySessionId ?? '', magentoOrderId, items));
    }
    void logAnalyticsPurchase({
      ...selectAnalyticsCartInfo(getState()),
      ...{ value, coupon: String(coupon_id ?? '') },
      transaction_id: String(magentoOrderId ?? ''),
      shipping: order.delivery?.shipping_fee,
      tax: percentOf(value, TAX),
    });
  }, [dispatch, getState, isPlaced]);
};
