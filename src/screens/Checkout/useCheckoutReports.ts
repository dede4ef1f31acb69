import { useEffect, useEffectEvent } from 'react';
import { useSelector, useStore } from 'react-redux';
import { productsFromCartItems } from '@/domain/cartLines';
import { cartItemsCountSelector, selectCart } from '@/state/cart/cartSelectors';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { getShippingRecord } from '@/state/purchase/checkoutRecords';
import type { RootState } from '@/state/store';
import { logAnalyticsAddShippingInfo, logAnalyticsEvent } from '@/utils/analytics';

const countPieces = cartItemsCountSelector();

/** Tells the shop's reports how far a customer comes. Answers how to report a step by its name. */
export const useCheckoutReports = () => {
  const { getState } = useStore<RootState>();
  const order = useSelector((state: RootState) => state.order.order);
  const delivery = useSelector((state: RootState) => state.order.delivery);

  const report = (name: string, step: number) => {
    const state = getState();
    void logAnalyticsEvent(name, {
      ecommerce: {
        checkout: {
          actionField: { step },
          products: productsFromCartItems(selectCart(state).items),
          totalItems: countPieces(state),
          totalRevenue: getPaymentBalanceSelector(state).total,
        },
      },
    });
  };

  const begin = useEffectEvent(() => report('begin_checkout', 1));
  useEffect(() => begin(), []);

  useEffect(() => {
    if (order && delivery) void logAnalyticsAddShippingInfo(getShippingRecord(getState()));
  }, [order, delivery, getState]);

  return report;
};
