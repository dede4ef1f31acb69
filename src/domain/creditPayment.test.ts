import {
  type CreditPaymentChoice,
  type CreditPaymentChoices,
  choiceFor,
  isPaidOn,
  mustPayOverdueFirst,
  toPaymentPromise,
} from './creditPayment';
import type { FinavelCredit } from './creditRows';

const credit = (id_credito: number, pago: number | string, atraso = 0): FinavelCredit => ({
  id_credito,
  proximo: { pago },
  periodos: { atraso },
  saldo: { final: 1000, liquida: '900.50' },
});
const other = (text: string): CreditPaymentChoice => ({ option: 'other', text });
const minimum: CreditPaymentChoice = { option: 'minimum' };
const settle: CreditPaymentChoice = { option: 'settle' };

test('amounts are added to the cent and promised by credit number', () => {
  const credits = [credit(7, 100.1), credit(3, '200.20'), credit(5, 10)];
  expect(toPaymentPromise(credits, { 7: minimum, 3: minimum })).toEqual({
    lines: [
      { id_credito: 3, importe: 200.2 },
      { id_credito: 7, importe: 100.1 },
    ],
    total: 300.3,
  });
});

test.each([
  ['900.50', 900.5],
  ['.5', 0.5],
  ['900.51', 0],
  ['', 0],
  ['0', 0],
  ['1e2', 0],
  ['-5', 0],
  ['12.345', 0],
])('of the typed amount "%s", %p is paid', (text, total) => {
  expect(toPaymentPromise([credit(7, 100)], { 7: other(text) }).total).toBe(total);
});

test('what is unknown or nothing is never promised', () => {
  const credits = [{ id_credito: 7 }, credit(3, 0)];
  expect(toPaymentPromise(credits, { 7: settle, 3: minimum })).toEqual({ lines: [], total: 0 });
});

test('overdue credits come first, and what was chosen on the others waits for them', () => {
  const credits = [credit(1, 100, 2), credit(2, 50, 1), credit(3, 80)];
  const choose = (choices: CreditPaymentChoices, id: number, choice: CreditPaymentChoice) => ({
    ...choices,
    [id]: choice,
  });
  expect(mustPayOverdueFirst(credits, {})).toBe(true);

  const short = choose(choose({}, 1, other('60')), 2, settle);
  expect(mustPayOverdueFirst(credits, short)).toBe(true);
  expect(toPaymentPromise(credits, short).total).toBe(960.5);

  const covered = choose(choose(short, 1, other('100')), 3, minimum);
  expect(mustPayOverdueFirst(credits, covered)).toBe(false);
  expect(toPaymentPromise(credits, covered).total).toBe(1080.5);

  // Its minimum is more than what settles it.
  expect(mustPayOverdueFirst([credit(1, 950, 1)], { 1: settle })).toBe(false);

  const corrected = choose(covered, 1, other('99.99'));
  expect(credits.map((each) => choiceFor(credits, corrected, each)?.option)).toEqual([
    'other',
    'settle',
    undefined,
  ]);
  expect(toPaymentPromise(credits, corrected).total).toBe(1000.49);
  expect(toPaymentPromise(credits, choose(corrected, 1, minimum)).total).toBe(1080.5);
});

test.each([
  {
    what: 'she owes less on one',
    now: [{ ...credit(1, 100), saldo: { final: 900 } }],
    isPaid: true,
  },
  { what: 'she owes nothing any more', now: [], isPaid: true },
  { what: 'nothing has changed', now: [credit(1, 100), credit(2, 50)], isPaid: false },
  { what: 'the order that used one has expired', now: [credit(1, 100)], isPaid: false },
])('where $what, a payment counts: $isPaid', ({ now, isPaid }) => {
  expect(isPaidOn([credit(1, 100), credit(2, 50)], now)).toBe(isPaid);
  expect(isPaidOn([], now)).toBe(false);
});
