import type { PaymentGateway } from '@/config/remoteConfig';
import {
  type BalanceWishes,
  balanceChooser,
  type PartialBalance,
  toBalanceLists,
  type UsedBalanceEntry,
  type UsedBalanceValues,
} from './balances';
import { PAYMENT_METHOD } from './orderCodes';
import { multiply, subtract, sum, toCents } from './prices';

/** The providers that take cards. */
export const Gateway = { MERCADOPAGO: 'mercadopago', STRIPE: 'stripe' } as const satisfies Record<
  string,
  PaymentGateway
>;

/** Whether a provider says that it has the money. */
export const isApproved = (status?: string): boolean =>
  status === 'approved' || status === 'authorized';

/** A bank still looks into it, and may charge her yet. */
export const IN_REVIEW = 'in_process';
export const isInReview = (status?: string): boolean => status === IN_REVIEW;

/** A layaway: a deposit is paid now, the rest when the order is collected. */
export interface Apartado {
  selected: boolean;
  total: number;
  /** The deposit. */
  amount: number;
  amountStore: number;
}

/** What she has said of how she pays; all amounts follow from it. */
export interface PaymentWishes {
  /** Everything now, or a layaway. */
  paymentModality: 'total' | 'reserve';
  usePayOnStore: boolean;
  /** Whether she has ticked that her balances, or her credit line, pay. */
  balanceChosen: boolean;
  creditChosen: boolean;
  /** Which of her balances pay, and how much, as far as she has said so. */
  balanceWishes: BalanceWishes;
  /** How much her credit line is to pay, as far as it can. */
  creditWish: number;
  /** She chose it before her balances, which pay what it leaves; else it pays what they leave. */
  isCreditFirst: boolean;
  /** Proves that she confirmed her credit; empty where her code was right and brought no proof. */
  orderPaymentToken: string | null;
}

/** What a purchase costs, and what there is to pay it. */
export interface PaymentFunds extends CreditOffer {
  /** The purchase without the credit line's half-yearly fee. */
  subtotal: number;
  /** That fee, when it is due. */
  pendingSemesterItem: { price: number | string; qty: number } | null;
  partialBalances: PartialBalance[];
  /** When the use of credit has to be confirmed with a code. */
  orderTokenConfig: OrderTokenConfig | null;
  /** The gateway that is offered. */
  paymentGateway?: PaymentGateway;
}

/** What pays how much. */
export interface PaymentDivision {
  pendingSemesterTotalValue: number;
  apartado: Apartado;
  usedBalanceValues: UsedBalanceValues;
  usedBalance: number;
  usedCredit: number;
  /** She has to type a code before her credit pays anything. */
  needsCreditCode: boolean;
  /** What balances and credit leave for a gateway or the store: of the purchase, or of a layaway's deposit. */
  amountNow: number;
  /** What they leave of the whole purchase. */
  total: number;
  useMercadoPago: boolean;
  useStripe: boolean;
}

/** One way of paying and what it pays. */
export interface PaymentPart {
  payment_method: PaymentGateway | 'pay_in_store' | 'credit' | 'balance';
  amount: number;
  details?: UsedBalanceEntry[];
}

/** What a provider has to charge. */
export const isGatewayPayment = ({ payment_method }: { payment_method: string }): boolean =>
  payment_method === Gateway.MERCADOPAGO || payment_method === Gateway.STRIPE;

/** What a store's till has to take. */
export const isTillPayment = ({ payment_method }: { payment_method: string }): boolean =>
  payment_method === PAYMENT_METHOD.PAY_IN_STORE;

/** Said wherever she chooses to pay so, or has. */
export const CASH_TAKES_TIME =
  'Los pagos en efectivo pueden demorar hasta 2 días para reflejarse en Corvessa';

/** Pesos. Stripe refuses less, by card and as a voucher. */
const LEAST_BY_STRIPE = 10;

/** Whether its provider would refuse to charge so little. */
export const isTooLittle = ({ payment_method, amount }: PaymentPart): boolean =>
  payment_method === Gateway.STRIPE && amount < LEAST_BY_STRIPE;

const DEPOSIT_PERCENT = 5;

/** The deposit is a whole number of pesos. */
export const toApartado = (total: number): Apartado => {
  const amount = Math.ceil((toCents(total) * DEPOSIT_PERCENT) / 100 / 100);
  return { selected: true, total, amount, amountStore: subtract(total, amount) };
};

const NO_LAYAWAY: Apartado = { selected: false, total: 0, amount: 0, amountStore: 0 };

/** Divides what is due among her balances, her credit and the rest, as she wishes and as far as they go. */
export const dividePayment = (payment: PaymentWishes & PaymentFunds): PaymentDivision => {
  const { subtotal, creditWish, orderPaymentToken } = payment;
  const isLayaway = payment.paymentModality === 'reserve';
  const apartado = isLayaway ? toApartado(subtotal) : NO_LAYAWAY;
  const due = isLayaway ? apartado.amount : subtotal;
  // Credit that waits for its code keeps its part.
  const creditPart = isLayaway ? 0 : Math.min(creditWish, getCreditLimit(payment), due);
  const { balance, vales, changeNotes } = balanceChooser(
    toBalanceLists(payment.partialBalances),
    payment.balanceChosen ? subtract(due, payment.isCreditFirst ? creditPart : 0) : 0,
    payment.balanceWishes,
    isLayaway,
  );
  const usedBalance = sum([balance.total, vales.total, changeNotes.total]);
  const rest = subtract(due, usedBalance);
  const isUnproved = orderPaymentToken === null && needsCode(rest, payment.orderTokenConfig);
  const usedCredit = isUnproved ? 0 : Math.min(creditPart, rest);
  const amountNow = subtract(rest, usedCredit);
  const usesGateway = amountNow > 0 && !payment.usePayOnStore;
  const useMercadoPago = usesGateway && payment.paymentGateway === Gateway.MERCADOPAGO;
  return {
    pendingSemesterTotalValue: getFee(payment.pendingSemesterItem),
    apartado,
    usedBalanceValues: {
      balance: balance.partials,
      vales: vales.partials,
      changeNotes: changeNotes.partials,
    },
    usedBalance,
    usedCredit,
    needsCreditCode: payment.creditChosen && isUnproved,
    amountNow,
    total: subtract(subtotal, usedBalance, usedCredit),
    useMercadoPago,
    useStripe: usesGateway && !useMercadoPago,
  };
};

/** The same with a delivery that costs so much more. A layaway that isn't collected is paid in full. */
export const divideWith = (
  payment: PaymentWishes & PaymentFunds,
  extra: number,
  isCollected: boolean,
): PaymentDivision =>
  dividePayment({
    ...payment,
    subtotal: Math.max(0, sum([payment.subtotal, extra])),
    paymentModality: isCollected ? payment.paymentModality : 'total',
  });

/** What the credit line's half-yearly fee comes to. */
export const getFee = (item: PaymentFunds['pendingSemesterItem']): number =>
  item ? multiply(item.price, item.qty) : 0;

/** What the credit line is charged: what she uses of it, and its fee if that is due. */
export const getCreditCharge = ({
  usedCredit,
  pendingSemesterTotalValue,
}: Pick<PaymentDivision, 'usedCredit' | 'pendingSemesterTotalValue'>): number =>
  usedCredit > 0 ? sum([usedCredit, pendingSemesterTotalValue]) : 0;

/** Everything that pays an order. The parts add up to its grand total, or to a layaway's deposit. */
export const getPaymentParts = (
  payment: PaymentDivision & Pick<PaymentWishes, 'usePayOnStore'>,
): PaymentPart[] => {
  const { amountNow, usedBalance } = payment;
  const { balance, changeNotes, vales } = payment.usedBalanceValues;
  const parts: PaymentPart[] = [
    { payment_method: Gateway.MERCADOPAGO, amount: payment.useMercadoPago ? amountNow : 0 },
    { payment_method: Gateway.STRIPE, amount: payment.useStripe ? amountNow : 0 },
    { payment_method: 'pay_in_store', amount: payment.usePayOnStore ? amountNow : 0 },
    { payment_method: 'credit', amount: getCreditCharge(payment) },
    {
      payment_method: 'balance',
      amount: usedBalance,
      details: [...balance, ...changeNotes, ...vales],
    },
  ];
  return parts.filter(({ amount }) => amount > 0);
};

/** The credit line as the backend tells it. */
export interface CreditOffer {
  credit: number;
  /** False while the line isn't active yet. */
  creditCanBuy?: boolean;
  /** The half-yearly fee, when it is due. */
  semesterActivation?: number;
}

/** How much of her purchases the credit line can pay: it bears its own fee. */
export const getCreditLimit = ({
  credit,
  creditCanBuy,
  semesterActivation = 0,
}: CreditOffer): number =>
  creditCanBuy === false ? 0 : Math.max(0, subtract(credit, semesterActivation));

/** From which amount on a purchase on credit has to be confirmed with a code. */
export interface OrderTokenConfig {
  enabled: boolean;
  token_required_amount: number;
}

const needsCode = (amount: number, rule: OrderTokenConfig | null): boolean =>
  rule?.enabled === true && toCents(amount) >= toCents(rule.token_required_amount);
