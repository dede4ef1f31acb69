import type { PaymentGateway } from '@/config/remoteConfig';
import type { UsedBalanceEntry, UsedBalanceValues } from './balances';
import { toCents } from './prices';

/** The providers that take cards. */
export const Gateway = { MERCADOPAGO: 'mercadopago', STRIPE: 'stripe' } as const satisfies Record<
  string,
  PaymentGateway
>;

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
  /** That fee, when it is due. */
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

const DEPOSIT_PERCENT = 5;

/** The deposit is a whole number of pesos. */
export const toApartado = (total: number): Apartado => {
  const amount = Math.ceil((toCents(total) * DEPOSIT_PERCENT) / 100 / 100);
  return { selected: true, total, amount, amountStore: subtract(total, amount) };
};

/** In cents, so that no fraction of one is left over. */
export const subtract = (amount: number, ...less: number[]): number =>
  less.reduce((cents, part) => cents - toCents(part), toCents(amount)) / 100;

const isDepositOnly = ({ apartado, usePayOnStore }: PaymentChoice) =>
  apartado.selected && !usePayOnStore;

/** What balances, credit, and a gateway or the store share: the purchase, or a layaway's deposit. */
export const getAmountDue = (payment: PaymentChoice): number =>
  isDepositOnly(payment) ? payment.apartado.amount : payment.subtotal;

/** What balances and credit leave for the gateway or the store. */
export const getAmountLeft = (payment: PaymentChoice): number =>
  subtract(getAmountDue(payment), payment.usedBalance, payment.usedCredit);

/**
 * Everything that pays an order. The parts add up to its grand total, or to the deposit of a layaway.
 * The credit line bears its own fee.
 */
export const getPaymentParts = (payment: PaymentChoice): PaymentPart[] => {
  const { balance, changeNotes, vales } = payment.usedBalanceValues;
  const left = getAmountLeft(payment);
  const fee = isDepositOnly(payment) ? 0 : payment.pendingSemesterTotalValue;
  const parts: PaymentPart[] = [
    { payment_method: Gateway.MERCADOPAGO, amount: payment.useMercadoPago ? left : 0 },
    { payment_method: Gateway.STRIPE, amount: payment.useStripe ? left : 0 },
    { payment_method: 'pay_in_store', amount: payment.usePayOnStore ? left : 0 },
    { payment_method: 'credit', amount: subtract(payment.usedCredit, -fee) },
    {
      payment_method: 'balance',
      amount: payment.usedBalance,
      details: upTo(payment.usedBalance, [...balance, ...changeNotes, ...vales]),
    },
  ];
  return parts.filter(({ amount }) => amount > 0);
};

/** The entries as far as they are needed: the purchase may have become cheaper since they were chosen. */
const upTo = (total: number, entries: UsedBalanceEntry[]): UsedBalanceEntry[] => {
  let missing = toCents(total);
  return entries.flatMap((entry) => {
    const cents = Math.min(toCents(entry.amount), missing);
    missing -= cents;
    return cents > 0 ? { ...entry, amount: cents / 100 } : [];
  });
};
