import { percentOf } from '@/domain/prices';
import { finalizeSizebayOrder } from '@/state/cart/fitAdviceNotices';
import type { KnownOrder } from '@/state/order/orderCourse';
import type { AppThunk } from '@/state/store';
import { logAnalyticsEvent, logAnalyticsPurchase } from '@/utils/analytics';

const TAX = 16;

/** Tells the reports and the fit-advice service of a purchase that the shop has registered. */
export const reportPurchase =
  ({ kind, orderId, document, report }: KnownOrder): AppThunk =>
  (dispatch) => {
    const { order = {}, delivery } = document;
    if (kind === 'subscription') {
      const isFull = order.subscription_details?.type === 'full';
      void logAnalyticsEvent(
        isFull ? 'catalog_buy_all_inclusive_purchase' : 'catalog_buy_other_purchase',
      );
    }
    if (kind !== 'bag') return;
    const { total_amount: value = 0, coupon_id, items = [] } = order;
    void dispatch(finalizeSizebayOrder(report?.adviceSession ?? '', orderId, items));
    void logAnalyticsPurchase({
      ...report?.cartInfo,
      ...{ value, coupon: String(coupon_id ?? '') },
      transaction_id: String(orderId),
      shipping: delivery?.shipping_fee,
      tax: percentOf(value, TAX),
    });
  };
