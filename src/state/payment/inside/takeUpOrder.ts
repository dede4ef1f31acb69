import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { OrderType } from '@/domain/orderCodes';
import { setSubscriptionType } from '@/state/catalogs/catalogsSlice';
import { setPayOnStore } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import type { SentOrder } from '@/state/order/orderCourse';
import {
  setCartInfo,
  setCustomer,
  setDeliveryInfo,
  setKind,
  setPaymentDetails,
} from '@/state/order/orderSlice';
import type { AppThunk } from '@/state/store';

/** Puts an order back as it was sent, whatever was chosen since. */
export const takeUpOrder =
  ({ kind, document, choices }: SentOrder): AppThunk =>
  (dispatch) => {
    dispatch(setKind(kind));
    dispatch(setCustomer(document.customer));
    dispatch(setCartInfo(document.order ?? {}));
    dispatch(setDeliveryInfo(document.delivery));
    dispatch(setPaymentDetails(document.payment_details));
    if (choices) {
      const { usePayOnStore, checkoutType, deliverySelected, scheduleSelected } = choices;
      dispatch(
        deliverySubmitted({
          ...{ checkoutType, deliverySelected, scheduleSelected },
          delivery: document.delivery ?? null,
          deliverToFinalCustomer: document.order?.deliver_to_final_customer ?? false,
        }),
      );
      dispatch(setPayOnStore(usePayOnStore));
    }
    const { subscription_details, order_type } = document.order ?? {};
    if (!subscription_details || order_type !== OrderType.SUBSCRIPTION) return;
    const { SUBSCRIPTION_FULL, SUBSCRIPTION_INDIVIDUAL_PLUS } = SUBSCRIPTION_TYPES;
    const isFull = subscription_details.type === 'full';
    dispatch(setSubscriptionType(isFull ? SUBSCRIPTION_FULL : SUBSCRIPTION_INDIVIDUAL_PLUS));
  };
