import type { PaymentGateway } from '@/config/remoteConfig';
import type { UsedBalanceEntry, UsedBalanceValues } from './balances';
import { PAYMENT_METHOD } from './orderCodes';
import { subtract, sum, toCents } from './prices';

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

/** How a purchase is to be paid. */
export interface PaymentChoice {
  /** The purchase without the credit line's half-yearly fee. */
  subtotal: number;
  /** The credit line's half-yearly fee, when it is due. */
  pendingSemesterTotalValue: number;
  usedBalance: number;
  usedBalanceValues: UsedBalanceValues;
  usedCredit: number;
  useMercadoPago: boolean;
  useStripe: boolean;
  usePayOnStore: boolean;
  apartado: Apartado;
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

/** What balances, credit, and a gateway or the store share: the purchase, or a layaway's deposit. */
export const getAmountDue = ({
  apartado,
  subtotal,
}: Pick<PaymentChoice, 'apartado' | 'subtotal'>): number =>
  apartado.selected ? apartado.amount : subtotal;

/** What balances and credit leave for the gateway or the store. */
export const getAmountLeft = (payment: PaymentChoice): number =>
  subtract(getAmountDue(payment), payment.usedBalance, payment.usedCredit);

/** What she would pay now, and where she collects it, with a delivery that costs so much more. */
export const getAmountsWith = (
  payment: PaymentChoice,
  extra: number,
  isCollected: boolean,
): { amountNow: number; amountAtStore: number } => {
  const subtotal = Math.max(0, sum([payment.subtotal, extra]));
  const selected = payment.apartado.selected && isCollected;
  const apartado = { ...toApartado(subtotal), selected };
  // A cheaper delivery lowers what balances and credit pay once it is chosen: nothing is paid back.
  const amountNow = Math.max(0, getAmountLeft({ ...payment, subtotal, apartado }));
  return { amountNow, amountAtStore: selected ? apartado.amountStore : 0 };
};

/** What the credit line is charged: what she uses of it, and its fee if that is due. */
export const getCreditCharge = ({
  usedCredit,
  pendingSemesterTotalValue,
}: Pick<PaymentChoice, 'usedCredit' | 'pendingSemesterTotalValue'>): number =>
  usedCredit > 0 ? sum([usedCredit, pendingSemesterTotalValue]) : 0;

/** Everything that pays an order. The parts add up to its grand total, or to a layaway's deposit. */
export const getPaymentParts = (payment: PaymentChoice): PaymentPart[] => {
  const { balance, changeNotes, vales } = payment.usedBalanceValues;
  const left = getAmountLeft(payment);
  const parts: PaymentPart[] = [
    { payment_method: Gateway.MERCADOPAGO, amount: payment.useMercadoPago ? left : 0 },
    { payment_method: Gateway.STRIPE, amount: payment.useStripe ? left : 0 },
    { payment_method: 'pay_in_store', amount: payment.usePayOnStore ? left : 0 },
    { payment_method: 'credit', amount: getCreditCharge(payment) },
    {
      payment_method: 'balance',
      amount: payment.usedBalance,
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

export const needsCreditCode = (
  payment: Pick<PaymentChoice, 'apartado' | 'subtotal' | 'usedBalance'>,
  rule: OrderTokenConfig | null,
): boolean =>
  rule?.enabled === true &&
  toCents(subtract(getAmountDue(payment), payment.usedBalance)) >=
    toCents(rule.token_required_amount);
