import { toDateText } from '@/utils/dates';
import { changeDate, getChoices, toMonth } from './dateParts';

const day = (year: number, month: number, date: number) => new Date(year, month - 1, date);
const appointment = [day(2026, 12, 26), day(2027, 1, 6)] as const;
const since1930 = [day(1930, 1, 1), day(2027, 1, 5)] as const;

test.each([
  { range: appointment, date: day(2026, 12, 30), months: [12, 1], days: [26, 31] },
  { range: appointment, date: day(2027, 1, 2), months: [12, 1], days: [1, 6] },
  { range: since1930, date: day(2027, 1, 5), months: [1], days: [1, 5] },
  { range: since1930, date: day(2024, 2, 5), months: [1, 12], days: [1, 29] },
])('$date leaves the months $months and the days $days', ({ range, date, months, days }) => {
  const choices = getChoices(date, ...range);
  const ends = (all: number[]) => [...new Set([all[0], all.at(-1)])];
  expect(ends(choices.months.map((month) => (month % 12) + 1))).toEqual(months);
  expect(ends(choices.days)).toEqual(days);
});

test.each<[string, Date, Parameters<typeof changeDate>[1], string]>([
  [
    'January follows December',
    day(2026, 12, 30),
    { month: toMonth(day(2027, 1, 1)) },
    '2027-01-06',
  ],
  ['and leads back to it', day(2027, 1, 5), { month: toMonth(day(2026, 12, 1)) }, '2026-12-26'],
  ['the next year', day(2026, 12, 30), { year: 2027 }, '2027-01-06'],
])('%s', (_, date, part, changed) => {
  expect(toDateText(changeDate(date, part, ...appointment))).toBe(changed);
});
