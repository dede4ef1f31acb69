import { addMonths, format, parseISO } from 'date-fns';

/** The data's dates lie around the day on which the sandbox starts, so that offers never grow old. */
const today = new Date();

const dayFromToday = (days: number) =>
  new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2024-06-30" */
export const isoDay = (days: number) => {
  const day = dayFromToday(days);
  return `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;
};

/** "30/06/2024" */
export const writtenDay = (days: number) => isoDay(days).split('-').reverse().join('/');

/** Time that she buys comes after what she has left. */
export const extend = (endsOn = '', months = 0): string => {
  const from = endsOn > isoDay(0) ? endsOn : isoDay(0);
  return format(addMonths(parseISO(from), months), 'yyyy-MM-dd');
};
