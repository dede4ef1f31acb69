export enum StripeStatus {
  IDLE = 0,
  /** The payment sheet is to be shown. */
  OPEN = 1,
  /** The payment went through. */
  FINISHED = 2,
}

export interface StripeState {
  flowStatus: StripeStatus;
  /** The client secret of the payment. */
  paymentIntent?: string;
  paymentResult: 'success' | Record<string, never>;
}

export const stripeInitialState: StripeState = {
  flowStatus: StripeStatus.IDLE,
  paymentIntent: undefined,
  paymentResult: {},
};
