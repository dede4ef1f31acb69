import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { RootState } from '@/state/store';

const describe = ({ cart, order }: RootState) => {
  const { cartInfo } = cart.analytics;
  return {
    ...cartInfo,
    value: order.order?.total_amount || cartInfo.value,
    coupon: String(order.order?.coupon_id ?? ''),
  };
};

/** What the standard event tells of the delivery. */
export const getShippingRecord = (state: RootState) => ({
  ...describe(state),
  shipping_tier: String(state.order.delivery?.shipping_fee ?? ''),
});

/** What it tells of the payment. */
export const getPaymentRecord = (state: RootState, payment_type: 'card' | 'oxxo') => {
  const record = describe(state);
  return { ...record, value: getPaymentBalanceSelector(state).total || record.value, payment_type };
};
