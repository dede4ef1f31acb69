import { isMembership } from '@/domain/purchaseKinds';
import { findPaidHere } from '@/routes/confirmations';
import { selectCart } from '@/state/cart/cartSelectors';
import { getOpenCheckout } from '@/state/checkout/visitWatch';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { isOfCart, type KnownOrder } from '@/state/order/sentOrder';
import type { RootState } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { Status } from '@/utils/status';

/** The provider's page of another order is open. */
export const isPayingElse = ({ orderId }: KnownOrder): boolean =>
  ![undefined, orderId].includes(findPaidHere());

/** Another purchase or payment is under way, or being confirmed, which this one would overwrite. */
export const isBuyingElse = (state: RootState, sent: KnownOrder): boolean => {
  const { order, mercadopago, stripe } = state;
  const { id: cartId, items } = selectCart(state);
  const isPaying =
    order.loading === Status.LOADING ||
    mercadopago.flowStatus === MPStatus.OPEN ||
    stripe.flowStatus === StripeStatus.OPEN ||
    isPayingElse(sent);
  const isConfirming =
    order.creationStatus === 'success' ||
    order.creationStatus === 'unknown' ||
    order.orderCreated.orderStatusLoading === Status.LOADING;
  const checkout = getOpenCheckout();
  // The shop may have put its bag away.
  const isItsBag = isMembership(sent) || isOfCart(sent, cartId) || items.length === 0;
  const isCheckingOutElse = checkout && !(checkout === sent.kind && isItsBag);
  return isPaying || isConfirming || Boolean(isCheckingOutElse);
};
