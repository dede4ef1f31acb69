import { addMonths, format, parseISO } from 'date-fns';

/**
 * Counted from today unless told. Data that is made at the start lies around that day, and ends as time
 * goes by; what an answer works out anew each time counts from the day on which it began.
 */
const dayFrom = (start: Date, days: number) =>
  new Date(start.getFullYear(), start.getMonth(), start.getDate() + days);

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2024-06-30" */
export const isoDay = (days: number, start = new Date()) => {
  const day = dayFrom(start, days);
  return `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;
};

/** "30/06/2024" */
export const writtenDay = (days: number, start?: Date) =>
  isoDay(days, start).split('-').reverse().join('/');

/** Time that she buys comes after what she has left. */
export const extend = (endsOn = '', months = 0, boughtAt?: Date): string => {
  const bought = isoDay(0, boughtAt);
  const from = endsOn > bought ? endsOn : bought;
  return format(addMonths(parseISO(from), months), 'yyyy-MM-dd');
};
