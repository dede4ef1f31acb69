import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { setSubscriptionType } from '@/state/catalogs/catalogsSlice';
import { setPayOnStore } from '@/state/checkoutPayment/checkoutPaymentSlice';
import {
  checkoutStoresUpdateCheckoutType,
  checkoutStoresUpdateDeliverySelected,
  checkoutStoresUpdateScheduleSelected,
} from '@/state/checkoutStores/checkoutStoresSlice';
import type { AppThunk } from '@/state/store';
import { setCartInfo, setCustomer, setDeliveryInfo, setPaymentDetails } from './orderSlice';
import type { SentOrder } from './sentOrder';

/** Puts an order back as it was sent, whatever was chosen since. */
export const takeUpOrder =
  ({ document, choices }: SentOrder): AppThunk =>
  (dispatch) => {
    dispatch(setCustomer(document.customer));
    dispatch(setCartInfo(document.order ?? {}));
    dispatch(setDeliveryInfo(document.delivery));
    dispatch(setPaymentDetails(document.payment_details));
    if (choices) {
      dispatch(checkoutStoresUpdateCheckoutType(choices.checkoutType));
      dispatch(checkoutStoresUpdateDeliverySelected(choices.deliverySelected));
      dispatch(checkoutStoresUpdateScheduleSelected(choices.scheduleSelected));
      dispatch(setPayOnStore(choices.usePayOnStore));
    }
    const { subscription_details } = document.order ?? {};
    if (!subscription_details) return;
    const { SUBSCRIPTION_FULL, SUBSCRIPTION_INDIVIDUAL_PLUS } = SUBSCRIPTION_TYPES;
    const isFull = subscription_details.type === 'full';
    dispatch(setSubscriptionType(isFull ? SUBSCRIPTION_FULL : SUBSCRIPTION_INDIVIDUAL_PLUS));
  };
