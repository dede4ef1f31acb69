import type { CardPaymentFailure } from '@/platform/cardPaymentsTypes';
import type { OrderId } from '@/state/order/orderInitialState';

export enum StripeStatus {
  IDLE = 0,
  /** The payment sheet is to be shown. */
  OPEN = 1,
  /** It answered. */
  FINISHED = 2,
}

export interface StripeState {
  flowStatus: StripeStatus;
  /** The client secret of the payment. */
  paymentIntent?: string;
  orderId?: OrderId;
  /** The provider's own interface has taken the chooser's place. */
  isWithProvider: boolean;
  /** Empty until the sheet has answered. A voucher is what she asked for, and is still to be paid. */
  paymentResult: 'success' | 'voucher' | Partial<CardPaymentFailure>;
}

export const stripeInitialState: StripeState = {
  flowStatus: StripeStatus.IDLE,
  paymentIntent: undefined,
  isWithProvider: false,
  paymentResult: {},
};
