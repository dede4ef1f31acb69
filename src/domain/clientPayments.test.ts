import type { CustomCartPayment } from './clientOrders';
import {
  dateOfPayment,
  momentOfDay,
  momentOfPayment,
  readAmount,
  titleOfPayment,
} from './clientPayments';

const now = new Date(2024, 4, 10, 21, 30);
beforeEach(() => void jest.useFakeTimers({ now }));
afterEach(() => void jest.useRealTimers());

const payment = (date?: string): CustomCartPayment => ({
  id: 1,
  amount: 100,
  date,
  status: date ? 'paid' : 'open',
});

test('payments are numbered after the down payment', () => {
  const titles = (hasDownPayment: boolean) =>
    [0, 1, 2].map((place) => titleOfPayment(place, hasDownPayment));
  expect(titles(true)).toEqual(['Enganche', '1 º pago', '2 º pago']);
  expect(titles(false)).toEqual(['1 º pago', '2 º pago', '3 º pago']);
});

test.each<[string, (string | undefined)[], number, string, number | string | Date]>([
  ['the first one waits since the order', [undefined], 0, '2024-05-07T23:00:00', 3],
  ['nothing waits since today', [undefined], 0, '2024-05-10T08:00:00', now],
  ['a paid one has its day', ['2024-05-01T18:00:00.000Z'], 0, '', '2024-05-01T18:00:00.000Z'],
  ['the next one waits since the last', ['2024-05-05', undefined], 1, '', 5],
  ['later ones wait for the one before', [undefined, undefined], 1, '2024-05-01', now],
])('%s', (_, dates, place, createdAt, expected) => {
  expect(dateOfPayment(dates.map(payment), place, createdAt)).toEqual(expected);
});

test.each([
  ['$1,234.50', 1234.5],
  ['1,234', 1234],
  // Phones of other regions have no key for a point.
  ['350,50', 350.5],
  ['300', 300],
  ['.5', 0.5],
  ['', undefined],
  ['0', undefined],
  ['0.00', undefined],
  ['12 pesos', undefined],
  ['1e3', undefined],
  ['1.2.3', undefined],
])('%j is read as %p', (text, amount) => {
  expect(readAmount(text)).toBe(amount);
});

test('a chosen day stays that day in every part of the country', () => {
  const dayIn = (timeZone: string, moment = '') =>
    new Date(moment).toLocaleDateString('es-MX', { timeZone });
  const everywhere = ['America/Tijuana', 'America/Mexico_City', 'America/Cancun'];
  const chosen = momentOfDay(new Date(2024, 4, 3));
  expect(everywhere.map((zone) => dayIn(zone, chosen))).toEqual(Array(3).fill('3/5/2024'));
  const known = momentOfPayment(payment('2024-05-03'));
  expect(everywhere.map((zone) => dayIn(zone, known))).toEqual(Array(3).fill('3/5/2024'));
  // Today's noon may still be to come.
  expect(momentOfDay(new Date(2024, 4, 10))).toBe(now.toISOString());
  expect(momentOfPayment(payment('2024-05-03T02:00:00.000Z'))).toBe('2024-05-03T02:00:00.000Z');
  expect(momentOfPayment(payment())).toBeUndefined();
});
