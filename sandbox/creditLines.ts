import { customersOf } from './customers';
import { isoDay } from './data/days';
import { productBySizeSku } from './data/products';
import { recordsOf, type World } from './world';

interface Payment {
  amount: number;
  date: string;
  before: number;
  after: number;
}

/** What a member owes for one purchase. Amounts are pesos. */
export interface Credit {
  id: number;
  /** The purchase that it paid, unless it is older than the sandbox. */
  orderId?: string;
  /** The line's fee is in it. */
  bearsFee?: boolean;
  startedOn: string;
  initial: number;
  balance: number;
  periodsLate: number;
  payments: Payment[];
  settledOn?: string;
  moratorium: number;
  lateCharges: number;
  bonus: number;
}

export interface CreditLine {
  limit: number;
  /** What she paid too much. */
  inFavor: number;
  credits: Credit[];
  /** Until then the half-yearly fee is paid. */
  feePaidUntil?: string;
  hasAskedForMore: boolean;
  /** What she said last that she would pay. */
  promise?: { id: number; total: number };
}

/** Why a member has no credit line yet. */
interface NoCredit {
  code: number;
  amount: number;
  text: string[];
}

export const FORTNIGHTS = 8;
export const CREDIT_FEE_SKU = '11263596';
const LATE_CHARGE = 18.5;
const cents = (pesos: number) => Math.round(pesos * 100);
const fortnight = (number: number) => isoDay(number * 14);

/** A credit begun so many fortnights ago, of which so many payments were made. */
const credit = (id: number, begun: number, initial: number, paid: number, bonus = 0): Credit => {
  const share = Math.ceil(initial / FORTNIGHTS);
  const payments = Array.from({ length: paid }, (_, index) => {
    const before = initial - share * index;
    const amount = Math.min(share, before);
    return { amount, date: fortnight(index + 1 - begun), before, after: before - amount };
  });
  const balance = payments.at(-1)?.after ?? initial;
  const periodsLate = balance > 0 ? Math.max(0, begun - paid - 1) : 0;
  return {
    id,
    startedOn: fortnight(-begun),
    initial,
    balance,
    periodsLate,
    payments,
    ...(balance === 0 && { settledOn: payments.at(-1)?.date }),
    moratorium: 0,
    lateCharges: periodsLate * LATE_CHARGE,
    bonus,
  };
};

const createLine = (): CreditLine => ({
  limit: 8000,
  inFavor: 35.5,
  credits: [
    credit(700118, 3, 1240, 2),
    credit(700105, 5, 896, 2),
    credit(700121, 1, 649, 0),
    credit(700064, 16, 1480, 8, 45),
    credit(700081, 12, 760, 8, 20),
  ],
  hasAskedForMore: false,
});

const underReview: NoCredit = {
  code: 5,
  amount: 0,
  text: ['Estamos revisando tu solicitud.', 'Te avisaremos en un plazo de 48 horas.'],
};

/** By customer number; whoever isn't named can't have credit. */
export const creditsOf = recordsOf(
  (): Map<string, CreditLine | NoCredit> =>
    new Map<string, CreditLine | NoCredit>([
      ['100001', createLine()],
      [
        '100006',
        {
          code: 1,
          amount: 5000,
          text: ['¡Tienes un crédito preautorizado!', 'Actívalo en cualquier tienda Corvessa.'],
        },
      ],
      ['100007', underReview],
    ]),
);

const nothing: NoCredit = {
  code: 0,
  amount: 0,
  text: ['Por el momento no cuentas con una línea de crédito.'],
};

export const creditOf = (world: World, customerNumber: string): CreditLine | NoCredit =>
  creditsOf(world).get(customerNumber) ?? nothing;

/** False for those who have a line already, or aren't members. */
export const applyForCredit = (world: World, customerNumber: string): boolean => {
  const isMember = customersOf(world).get(customerNumber)?.membership !== undefined;
  if (!isMember || 'limit' in creditOf(world, customerNumber)) return false;
  creditsOf(world).set(customerNumber, underReview);
  return true;
};

export const creditLineOf = (world: World, customerNumber: string): CreditLine | undefined => {
  const credit = creditOf(world, customerNumber);
  return 'limit' in credit && customersOf(world).has(customerNumber) ? credit : undefined;
};

export const owed = (credits: Credit[], field: 'balance' | 'initial' = 'balance') =>
  credits.reduce((sum, credit) => sum + cents(credit[field]), 0) / 100;

export const availableOn = ({ limit, credits }: CreditLine) =>
  Math.max(0, cents(limit) - cents(owed(credits))) / 100;

/** What using the line costs now: twice a year it charges a fee. */
export const creditFeeOf = ({ feePaidUntil }: CreditLine): number => {
  if (feePaidUntil && feePaidUntil >= isoDay(0)) return 0;
  return productBySizeSku(CREDIT_FEE_SKU)?.size.price.member ?? 0;
};
