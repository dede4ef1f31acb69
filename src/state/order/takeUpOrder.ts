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
  ({ document, ...choices }: SentOrder): AppThunk =>
  (dispatch) => {
    dispatch(setCustomer(document.customer));
    dispatch(setCartInfo(document.order ?? {}));
    dispatch(setDeliveryInfo(document.delivery));
    dispatch(setPaymentDetails(document.payment_details));
    dispatch(checkoutStoresUpdateCheckoutType(choices.checkoutType));
    dispatch(checkoutStoresUpdateDeliverySelected(choices.deliverySelected));
    dispatch(checkoutStoresUpdateScheduleSelected(choices.scheduleSelected));
    dispatch(setPayOnStore(choices.usePayOnStore));
  };
