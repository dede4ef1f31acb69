import { createSelector } from '@reduxjs/toolkit';
import { findListOf } from '@/domain/orderDocument';
import { validateOrder } from '@/domain/orderValidation';
import { isApproved, isGatewayPayment, isInReview, isTillPayment } from '@/domain/payment';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

const selectOrderState = ({ order }: RootState) => order;

export const orderCreatedSelector = ({ order }: RootState) => order.orderCreated;
export const orderCreationStatusSelector = ({ order }: RootState) => order.creationStatus;
/** What she sees confirmed now. */
export const selectConfirmedKind = ({ order }: RootState) =>
  order.creationStatus === 'success' ? order.kind : undefined;
/** Whose form is over: its order was sent, whatever became of it. */
export const selectSentKind = ({ order }: RootState) =>
  order.creationStatus === 'success' || order.creationStatus === 'unknown' ? order.kind : undefined;
export const orderPaymentLoadingSelector = ({ order }: RootState) =>
  order.loading === Status.LOADING;

/** Other prices are on their way. Those that she has agreed to stay while her order is checked. */
export const selectIsPricing = ({ cart, order }: RootState) =>
  cart.totalLoading === Status.LOADING && order.loading !== Status.LOADING;

/** In which of her lists she finds it. */
export const selectOrderList = ({ order }: RootState) => findListOf(order);

/**
 * What a provider or a till has still to get for the order. What balances and credit cover is paid with
 * it.
 */
export const selectPaymentDue = createSelector(
  [({ order }: RootState) => order.payment_details, orderCreatedSelector],
  (payments = [], { paymentStatus }) => {
    if (isApproved(paymentStatus)) return undefined;
    const open = payments.find((payment) => isGatewayPayment(payment) || isTillPayment(payment));
    if (!open) return undefined;
    return {
      amount: open.amount,
      isAtTill: isTillPayment(open),
      isInReview: isInReview(paymentStatus),
    };
  },
);

/** What the customer can be told of the order that she has sent. */
type OrderOutcome = 'processing' | 'placed' | 'failed' | 'unknown';
export const selectOrderOutcome = ({ order }: RootState): OrderOutcome => {
  const { orderStatusLoading, status } = order.orderCreated;
  if (orderStatusLoading === Status.FAILED) return 'unknown';
  if (orderStatusLoading !== Status.SUCCESS) return 'processing';
  return status === 'FAILED' ? 'failed' : 'placed';
};

/** A provider has her money, and the shop has ended the order. */
export const selectIsChargedInVain = ({ order }: RootState): boolean =>
  order.orderCreated.status === 'FAILED' && isApproved(order.orderCreated.paymentStatus);

/** What a purchase has come to that is confirmed where it was made. */
export type PurchaseResult =
  'open' | 'paying' | 'failed' | 'unknown' | 'unconfirmed' | 'registered' | 'paid';
export const selectPurchaseResult = (state: RootState): PurchaseResult => {
  const { loading, creationStatus, orderCreated } = state.order;
  if (loading === Status.LOADING) return 'paying';
  if (orderCreated.status === 'FAILED') return 'failed';
  if (creationStatus === 'unknown' || creationStatus === 'unconfirmed') return creationStatus;
  if (loading === Status.FAILED) return 'failed';
  if (creationStatus !== 'success') return 'open';
  return selectPaymentDue(state) ? 'registered' : 'paid';
};

export const orderLogInformationSelector = createSelector(
  [selectOrderState],
  ({ customer, order, delivery, payment_details }) => ({
    customerId: customer?.customer_id,
    cartID: order?.cart_id,
    deliveryInfo: delivery,
    order,
    payment: payment_details,
  }),
);

/** Whether the order agrees with the bag and the chosen delivery. The error is for the log. */
export const validateOrderInformationSelector = createSelector(
  [
    selectOrderState,
    ({ checkoutStores }: RootState) => checkoutStores.delivery,
    ({ cart }: RootState) => cart.cart.totals,
  ],
  ({ order, delivery, payment_details }, chosenDelivery, totals) =>
    validateOrder({ order, delivery, payment_details }, chosenDelivery, totals),
);
