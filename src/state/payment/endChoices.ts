import type { OrderDocument } from '@/domain/orderDocument';
import { isGatewayPayment, isTillPayment } from '@/domain/payment';
import { selectHasOthers } from '@/state/cart/cartSelectors';
import { chooseBalance, chooseCredit } from '@/state/checkout/choosePayment';
import { getOpenCheckout } from '@/state/checkout/visitWatch';
import {
  checkoutChoicesResetState,
  choseInCheckout,
} from '@/state/checkoutChoices/checkoutChoicesSlice';
import {
  checkoutPaymentInitialState,
  pickPaymentWishes,
} from '@/state/checkoutPayment/checkoutPaymentInitialState';
import { goodsOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';

/**
 * A bag's order stands, and what she chose was for that. Other goods in her bag still go where she has said, but
 * the balance and the credit that she gave for this order don't pay them.
 */
export const endChoices =
  (document: OrderDocument): AppThunk =>
  (dispatch, getState) => {
    if (!selectHasOthers(getState(), goodsOf({ document }))) {
      dispatch(checkoutChoicesResetState());
      return;
    }
    const isFromHer = (part: { payment_method: string }) =>
      !isGatewayPayment(part) && !isTillPayment(part);
    if (!document.payment_details?.some(isFromHer)) return;
    const { payment } = getState().checkoutChoices;
    if (payment) {
      const { paymentModality } = payment;
      const none = pickPaymentWishes(checkoutPaymentInitialState);
      dispatch(choseInCheckout({ payment: { ...none, paymentModality } }));
    }
    // An open checkout has its own copy.
    if (getOpenCheckout() !== 'bag') return;
    void dispatch(chooseBalance(false));
    void dispatch(chooseCredit(false));
  };
