import { balancesOf, hasEnded } from './balances';
import { availableOn, creditFeeOf, creditLineOf, creditsOf } from './creditLines';
import { isoDay } from './data/days';
import { Refusal } from './refusals';
import { readToken, signToken } from './signedTokens';
import { recordsOf, type World } from './world';

/** What an order takes from one balance, vale or credit note. */
export interface UsedBalance {
  id: number | string;
  amount: number;
  type: string;
}

const typeOf: Record<string, string> = { S: 'SALDOS', V: 'VALES', N: 'NOTAS CREDITO' };
const cents = (pesos: number) => Math.round(pesos * 100);

const entryOf = (world: World, customerNumber: string, { id, type }: UsedBalance) => {
  const entry = balancesOf(world)
    .get(customerNumber)
    ?.find((candidate) => String(candidate.id) === String(id) && candidate.type === typeOf[type]);
  if (!entry) throw new Refusal(400, `There is no balance ${type} ${id}`);
  return entry;
};

/** All of it or, if one entry doesn't suffice, nothing. */
export const spendBalances = (world: World, customerNumber: string, used: UsedBalance[]): void => {
  const left = new Map<ReturnType<typeof entryOf>, number>();
  for (const part of used) {
    const entry = entryOf(world, customerNumber, part);
    const rest = (left.get(entry) ?? cents(entry.balance)) - cents(part.amount);
    if (part.amount <= 0 || rest < 0 || hasEnded(entry))
      throw new Refusal(400, `Balance ${part.id} doesn't suffice`);
    left.set(entry, rest);
  }
  for (const [entry, rest] of left) entry.balance = rest / 100;
};

export const returnBalances = (world: World, customerNumber: string, used: UsedBalance[]): void => {
  for (const part of used) {
    const entry = entryOf(world, customerNumber, part);
    entry.balance = (cents(entry.balance) + cents(part.amount)) / 100;
  }
};

/** From this amount on, a purchase on credit has to be confirmed with a code. */
export const PAYMENT_TOKEN_FROM = 500;
const TOKEN_USE = 'order-payment';
const TOKEN_LIFETIME = 3600;
const usedTokensOf = recordsOf(() => new Set<string>());

/** It serves every try at one purchase, until an order stands. */
export const spendPaymentToken = (world: World, paymentToken?: string): void => {
  if (paymentToken) usedTokensOf(world).add(paymentToken);
};

/** For whoever typed the right code. */
export const issuePaymentToken = (customerNumber: string): string =>
  signToken({ token_use: TOKEN_USE, username: customerNumber }, TOKEN_LIFETIME);

interface CreditPurchase {
  orderId: string;
  /** With the line's fee, where it is due. */
  amount: number;
  /** The order's "payment-token" header. */
  paymentToken?: string;
}

/** Charges an order to the customer's credit line, which must allow it. */
export const spendCredit = (
  world: World,
  customerNumber: string,
  { orderId, amount, paymentToken = '' }: CreditPurchase,
): void => {
  const line = creditLineOf(world, customerNumber);
  if (!line || cents(amount) > cents(availableOn(line))) {
    throw new Refusal(400, "The credit line doesn't allow this purchase");
  }
  const fee = creditFeeOf(line);
  if (amount < fee) throw new Refusal(400, 'The fee of the credit line is missing');
  if (cents(amount) - cents(fee) >= cents(PAYMENT_TOKEN_FROM)) {
    const claims = readToken(paymentToken, TOKEN_USE);
    if (claims?.username !== customerNumber || usedTokensOf(world).has(paymentToken)) {
      throw new Refusal(403, 'The use of the credit line was not confirmed');
    }
  }

  const ids = [...creditsOf(world).values()].flatMap((credit) =>
    'credits' in credit ? credit.credits.map(({ id }) => id) : [],
  );
  line.credits.push({
    id: Math.max(700_000, ...ids) + 1,
    orderId,
    startedOn: isoDay(0),
    initial: amount,
    balance: amount,
    periodsLate: 0,
    payments: [],
    moratorium: 0,
    lateCharges: 0,
    bonus: 0,
    bearsFee: fee > 0,
  });
  if (fee) line.feePaidUntil = isoDay(182);
};

/** The order came to nothing. */
export const returnCredit = (world: World, customerNumber: string, orderId: string): void => {
  const line = creditLineOf(world, customerNumber);
  const credit = line?.credits.find((candidate) => candidate.orderId === orderId);
  if (!line || !credit) return;
  line.credits = line.credits.filter((candidate) => candidate !== credit);
  if (credit.bearsFee) line.feePaidUntil = undefined;
};
