import { type PaymentGateway, remoteConfigs } from '@/config/remoteConfig';
import type { BalanceWishes, PartialBalance } from '@/domain/balances';
import type { OrderItem } from '@/domain/orderDocument';
import type { OrderTokenConfig, PaymentChoice } from '@/domain/payment';
import { Status } from '@/utils/status';

/** How the current purchase is to be paid. All amounts are pesos. */
export interface CheckoutPaymentState extends PaymentChoice {
  /** Of the customer's balances and credit. */
  loading: Status;
  balance: number;
  /** What the credit line still allows, and whether this purchase may use it. */
  credit: number;
  creditCanBuy?: boolean;
  /** She has a line, which isn't offered until it is known when it needs a code. */
  isCreditUnknown?: boolean;
  /** The fee that using the credit line costs twice a year. */
  semesterActivation?: number;
  partialBalances: PartialBalance[];
  /** Whether she has ticked that her balances, or her credit line, pay. */
  balanceChosen: boolean;
  creditChosen: boolean;
  /** Which of her balances pay, and how much, as far as she has said so. */
  balanceWishes: BalanceWishes;
  /** What her credit leaves her balances, also while those aren't spent yet and it could pay it. */
  balancePart: number;
  /** How much her credit line is to pay, as far as it can. */
  creditWish: number;
  /** What she has entered for her credit line to pay, until she applies it or goes on. */
  enteredCredit?: number;
  /** What balances and credit leave to be paid, be it by a gateway or at the store. */
  total: number;
  /** When the use of credit has to be confirmed with a code. */
  orderTokenConfig: OrderTokenConfig | null;
  /** Proves that she confirmed it; empty where her code was right and brought no proof. */
  orderPaymentToken: string | null;
  /** The fee as a line of the order, when it is due. */
  pendingSemesterItem: OrderItem | null;
  paymentModality: string;
  /** The gateway that is offered. */
  paymentGateway?: PaymentGateway;
  /** Without it the shipping amount of the cart's totals holds. */
  deliveryPrice?: number;
}

/** What she has said of how she pays; all amounts follow from it. */
export type PaymentWishes = Pick<
  CheckoutPaymentState,
  | 'paymentModality'
  | 'usePayOnStore'
  | 'balanceChosen'
  | 'balanceWishes'
  | 'balancePart'
  | 'creditChosen'
  | 'creditWish'
  | 'orderPaymentToken'
>;

export const pickPaymentWishes = (payment: CheckoutPaymentState): PaymentWishes => ({
  paymentModality: payment.paymentModality,
  usePayOnStore: payment.usePayOnStore,
  balanceChosen: payment.balanceChosen,
  balanceWishes: payment.balanceWishes,
  balancePart: payment.balancePart,
  creditChosen: payment.creditChosen,
  // Also before she has applied it.
  creditWish: payment.enteredCredit ?? payment.creditWish,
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
  balanceChosen: false,
  creditChosen: false,
  balanceWishes: {},
  balancePart: 0,
  creditWish: 0,
  enteredCredit: undefined,
  usedBalanceValues: { balance: [], vales: [], changeNotes: [] },
  usedBalance: 0,
  usedCredit: 0,
  total: 0,
  orderTokenConfig: null,
  orderPaymentToken: null,
  pendingSemesterItem: null,
  pendingSemesterTotalValue: 0,
  useMercadoPago: true,
  useStripe: false,
  usePayOnStore: false,
  paymentModality: 'total',
  paymentGateway: remoteConfigs.paymentGatewayConfig().default_payment_gateway,
  apartado: { selected: false, total: 0, amount: 0, amountStore: 0 },
  deliveryPrice: undefined,
};
