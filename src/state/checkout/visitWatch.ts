import type { CartId } from '@/domain/cart';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { latest, latestOfCustomer } from '@/utils/lateAnswers';

const visits = latestOfCustomer();
let open: { kind: PurchaseKind; cartId?: CartId; isOpen: () => boolean } = {
  kind: 'bag',
  isOpen: () => false,
};

/**
 * A visit to the checkout lasts from its opening until she leaves it, or has ordered. What it began
 * asks after every wait whether it still lasts, so that nothing of it reaches the next one. An order
 * on its way doesn't depend on it.
 */
export const beginCheckoutVisit = (kind: PurchaseKind, cartId?: CartId): void => {
  open = { kind, cartId, isOpen: visits.begin() };
};
export const endCheckoutVisit = visits.cancel;
export const watchCheckoutVisit = visits.watch;

/** What she is about to pay, if anything. */
export const getOpenCheckout = (): PurchaseKind | undefined =>
  open.isOpen() ? open.kind : undefined;

/** With which cart it opened. The shop may have put that away since. */
export const getVisitedCart = (): CartId | undefined => open.cartId;

/** `latest()` for what a visit reads: an answer also comes too late once the visit is over. */
export const latestOfVisit = () => {
  const { begin } = latest();
  return {
    begin: () => {
      const isLatest = begin();
      const isSameVisit = watchCheckoutVisit();
      return () => isLatest() && isSameVisit();
    },
  };
};
