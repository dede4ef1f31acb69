import { remoteConfigs } from '@/config/remoteConfig';
import type { OrderItem } from '@/domain/orderDocument';
import type { PaymentFunds, PaymentWishes } from '@/domain/payment';
import { Status } from '@/utils/status';

/** How the current purchase is to be paid. All amounts are pesos; what pays how much follows from them. */
export interface CheckoutPaymentState extends PaymentWishes, PaymentFunds {
  /** Of the customer's balances and credit. */
  loading: Status;
  balance: number;
  /** She has a line, which isn't offered until it is known when it needs a code. */
  isCreditUnknown?: boolean;
  /** What she has entered for her credit line to pay, until she applies it or goes on. */
  enteredCredit?: number;
  /** The credit line's fee as a line of the order, when it is due. */
  pendingSemesterItem: OrderItem | null;
  /** Without it the shipping amount of the cart's totals holds. */
  deliveryPrice?: number;
}

export const pickPaymentWishes = (payment: CheckoutPaymentState): PaymentWishes => ({
  paymentModality: payment.paymentModality,
  usePayOnStore: payment.usePayOnStore,
  balanceChosen: payment.balanceChosen,
  balanceWishes: payment.balanceWishes,
  creditChosen: payment.creditChosen,
  // Also before she has applied it.
  creditWish: payment.enteredCredit ?? payment.creditWish,
  isCreditFirst: payment.isCreditFirst,
  orderPaymentToken: payment.orderPaymentToken,
});

export const checkoutPaymentInitialState: CheckoutPaymentState = {
  loading: Status.IDLE,
  subtotal: 0,
  balance: 0,
  credit: 0,
  semesterActivation: 0,
  creditCanBuy: false,
  partialBalances: [],
  paymentModality: 'total',
  usePayOnStore: false,
  balanceChosen: false,
  balanceWishes: {},
  creditChosen: false,
  creditWish: 0,
  isCreditFirst: false,
  enteredCredit: undefined,
  orderTokenConfig: null,
  orderPaymentToken: null,
  pendingSemesterItem: null,
  paymentGateway: remoteConfigs.paymentGatewayConfig().default_payment_gateway,
  deliveryPrice: undefined,
};
