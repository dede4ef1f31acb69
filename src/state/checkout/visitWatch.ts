import { latest, latestOfCustomer } from '@/utils/lateAnswers';

const visits = latestOfCustomer();
let isOpen = () => false;

/**
 * A visit to the checkout lasts from its opening until she leaves it, or has ordered. What it began
 * asks after every wait whether it still lasts, so that nothing of it reaches the next one. An order
 * on its way doesn't depend on it.
 */
export const beginCheckoutVisit = (): void => {
  isOpen = visits.begin();
};
export const endCheckoutVisit = visits.cancel;
export const watchCheckoutVisit = visits.watch;
export const isInCheckout = (): boolean => isOpen();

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
