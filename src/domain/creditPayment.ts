import type { CreditPaymentLine } from './credit';
import type { FinavelCredit } from './creditRows';
import { toCents } from './prices';

/** What she pays on one credit. */
export type CreditPaymentChoice =
  | { option: 'minimum' }
  | { option: 'settle' }
  /** As she typed it. */
  | { option: 'other'; text: string };

/** By credit number. A credit that isn't named is not paid. */
export type CreditPaymentChoices = Partial<Record<number, CreditPaymentChoice>>;

/** "155" or "155.5". */
const AMOUNT = /^\d*\.?\d{0,2}$/;

/** In cents; 0 when it can't be paid: nothing typed yet, more than she owes, or nothing known. */
const centsOf = (credit: FinavelCredit, choice?: CreditPaymentChoice): number => {
  const most = toCents(credit.saldo?.liquida ?? Number.NaN);
  if (!choice) return 0;
  if (choice.option === 'minimum') return toCents(credit.proximo?.pago ?? 0) || 0;
  if (choice.option === 'settle') return most || 0;
  const typed = AMOUNT.test(choice.text.trim()) ? toCents(choice.text) : 0;
  return typed <= most ? typed : 0;
};

/** Whether the amount of an option can be paid at all. */
export const isPayable = (credit: FinavelCredit, choice: CreditPaymentChoice): boolean =>
  centsOf(credit, choice) > 0;

/** She has typed what can't be paid. Nothing typed leaves the credit out. */
export const isMistyped = (credit: FinavelCredit, choice?: CreditPaymentChoice): boolean =>
  choice?.option === 'other' && choice.text.trim() !== '' && !isPayable(credit, choice);

export const isOverdue = ({ periodos }: FinavelCredit): boolean =>
  Number(periodos?.atraso ?? 0) > 0;

/** What counts as paid for now: the minimum, or less where that already settles the credit. */
const dueOf = (credit: FinavelCredit): number => {
  const minimum = centsOf(credit, { option: 'minimum' });
  return Math.min(minimum, centsOf(credit, { option: 'settle' }) || minimum);
};

/** Until every overdue credit gets its minimum at least, nothing can be paid on the others. */
export const mustPayOverdueFirst = (
  credits: FinavelCredit[],
  choices: CreditPaymentChoices,
): boolean =>
  credits.some(
    (credit) => isOverdue(credit) && centsOf(credit, choices[credit.id_credito]) < dueOf(credit),
  );

/**
 * Whether these credits have been paid on since: she owes less on one, or nothing any more. One that is
 * gone beside others as they were has not been paid: the order that used it came to nothing.
 */
export const isPaidOn = (before: FinavelCredit[], now: FinavelCredit[]): boolean => {
  const owed = ({ saldo }: FinavelCredit) => toCents(saldo?.final ?? Number.NaN);
  const left = before.flatMap((credit) =>
    now
      .filter(({ id_credito }) => id_credito === credit.id_credito)
      .map((same) => owed(same) < owed(credit)),
  );
  return left.length > 0 ? left.includes(true) : before.length > 0;
};

/** What she has chosen for a credit. While overdue credits come first, it waits, and isn't paid. */
export const choiceFor = (
  credits: FinavelCredit[],
  choices: CreditPaymentChoices,
  credit: FinavelCredit,
): CreditPaymentChoice | undefined =>
  isOverdue(credit) || !mustPayOverdueFirst(credits, choices)
    ? choices[credit.id_credito]
    : undefined;

/** What she promises to pay, by credit number, and the sum of it. */
export const toPaymentPromise = (
  credits: FinavelCredit[],
  choices: CreditPaymentChoices,
): { lines: CreditPaymentLine[]; total: number } => {
  const amounts = credits
    .map((credit) => ({
      id: credit.id_credito,
      cents: centsOf(credit, choiceFor(credits, choices, credit)),
    }))
    .filter(({ cents }) => cents > 0)
    .sort((a, b) => a.id - b.id);
  return {
    lines: amounts.map(({ id, cents }) => ({ id_credito: id, importe: cents / 100 })),
    total: amounts.reduce((sum, { cents }) => sum + cents, 0) / 100,
  };
};
