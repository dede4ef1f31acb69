import { isMembership } from '@/domain/purchaseKinds';
import { isCovered } from '@/platform/layers';
import { findPaidHere, hasPlaceFor } from '@/routes/confirmations';
import { selectCart } from '@/state/cart/cartSelectors';
import { getOpenCheckout } from '@/state/checkout/visitWatch';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import type { KnownOrder, SentOrder } from '@/state/order/orderCourse';
import { isOfBag } from '@/state/order/sentOrder';
import type { RootState } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { Status } from '@/utils/status';
import { isChoosing } from './providerPages';

/** The provider's page of another order is open. */
export const isPayingElse = ({ orderId }: KnownOrder): boolean =>
  ![undefined, orderId].includes(findPaidHere());

/** Whether she is about to pay for what is in it. */
const isInItsCheckout = (state: RootState, sent: SentOrder): boolean => {
  const { id, items } = selectCart(state);
  // The shop may have put its bag away.
  const isItsBag = isMembership(sent) || isOfBag(sent, id) || items.length === 0;
  return getOpenCheckout() === sent.kind && isItsBag;
};

/**
 * May the confirmation of an order open by itself?
 *
 * - `now`: it takes the place of the form in which she bought it, of its provider's page, or of a page
 *   on which nothing can be lost.
 * - `paying`: she pays this very order, which leads to the confirmation.
 * - `later`: she is in the middle of something else.
 */
export const findMoment = (state: RootState, sent: KnownOrder): 'now' | 'paying' | 'later' => {
  const { order, mercadopago, stripe } = state;
  const { magentoOrderId, orderStatusLoading } = order.orderCreated;
  if (mercadopago.flowStatus === MPStatus.OPEN) {
    return mercadopago.orderId === sent.orderId ? 'paying' : 'later';
  }
  const isConfirming =
    order.creationStatus === 'success' ||
    order.creationStatus === 'unknown' ||
    orderStatusLoading === Status.LOADING;
  if (isConfirming) return magentoOrderId === sent.orderId ? 'paying' : 'later';
  if (isChoosing(stripe, sent.orderId)) return 'paying';
  if (stripe.flowStatus === StripeStatus.OPEN || isPayingElse(sent)) return 'later';

  const isItsCheckout = isInItsCheckout(state, sent);
  if (order.loading === Status.LOADING) return isItsCheckout ? 'paying' : 'later';
  if (getOpenCheckout() && !isItsCheckout) return 'later';
  return !isCovered() && hasPlaceFor(sent.kind, sent.orderId) ? 'now' : 'later';
};
