import { toDateText } from '@/utils/dates';
import { changeDate } from './dateParts';

const first = new Date(2026, 11, 28);
const last = new Date(2027, 0, 8);

test.each<[string, Date, Parameters<typeof changeDate>[1], string]>([
  ['January follows December', new Date(2026, 11, 30), { month: 0 }, '2027-01-08'],
  ['and leads back to it', new Date(2027, 0, 5), { month: 11 }, '2026-12-28'],
  ['no month but these two', new Date(2026, 11, 30), { month: 5 }, '2026-12-28'],
  ['a day before the first', new Date(2026, 11, 30), { day: 3 }, '2026-12-28'],
  ['the next year', new Date(2026, 11, 30), { year: 2027 }, '2027-01-08'],
])('%s', (_, date, part, changed) => {
  expect(toDateText(changeDate(date, part, first, last))).toBe(changed);
});
