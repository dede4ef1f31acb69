export const MONTHMAP = [
  'Enero',
  'Febrero',
  'Marzo',
  'Abril',
  'Mayo',
  'Junio',
  'Julio',
  'Agosto',
  'Septiembre',
  'Octubre',
  'Noviembre',
  'Diciembre',
];

export const DAY_MS = 86_400_000;

/** The backend leaves dates out, or sends null. */
type DateText = string | null | undefined;

/** Midnight of a day that exists; nothing for 31 February. */
const localDay = (year = Number.NaN, month = Number.NaN, day = Number.NaN): Date | null => {
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 && date.getDate() === day ? date : null;
};

/** Reads a text in the device's time. A text without an hour is that very day, wherever one is. */
export const toLocalDate = (value: Date | DateText): Date | null => {
  if (!value) return null;
  if (typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value)) {
    return localDay(...value.split('-').map(Number));
  }
  const date = typeof value === 'string' ? new Date(value.replace(/ /g, 'T')) : value;
  return Number.isNaN(date.getTime()) ? null : date;
};

/** True from the eighteenth birthday on. */
export const isOlderThan18 = (birthDate: Date): boolean =>
  new Date(birthDate.getFullYear() + 18, birthDate.getMonth(), birthDate.getDate()) <= new Date();

/** A moment as a clock and a calendar show it. */
interface Moment {
  year: number;
  month: number;
  day: number;
  hours: number;
  minutes: number;
  seconds: number;
}

const toMoment = (date: Date): Moment => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
  hours: date.getHours(),
  minutes: date.getMinutes(),
  seconds: date.getSeconds(),
});

const twoDigits = (value: number) => String(value).padStart(2, '0');
/** A day as texts name it: "2024-05-10", by the device's calendar. */
export const toDateText = (date: Date): string => write(toMoment(date), 'yyyy-MM-dd');

const monthName = ({ month }: Moment) => MONTHMAP[month - 1] ?? '';

const WRITERS: Record<string, ((moment: Moment) => string) | undefined> = {
  yyyy: ({ year }) => String(year),
  LLLL: monthName,
  MMMM: (moment) => monthName(moment).toLowerCase(),
  MMM: (moment) => monthName(moment).toLowerCase().slice(0, 3),
  MM: ({ month }) => twoDigits(month),
  M: ({ month }) => String(month),
  dd: ({ day }) => twoDigits(day),
  d: ({ day }) => String(day),
  HH: ({ hours }) => twoDigits(hours),
  mm: ({ minutes }) => twoDigits(minutes),
  ss: ({ seconds }) => twoDigits(seconds),
};

/** MMMM is "enero", LLLL "Enero"; text in single quotes is copied. */
const write = (moment: Moment, pattern: string): string =>
  pattern.replace(
    /'([^']*)'|([a-z])\2*/gi,
    (letters, quoted) => quoted ?? WRITERS[letters]?.(moment) ?? letters,
  );

/** The numbers of the text, in the order that the pattern names them. */
const read = (text: string, pattern: string): Date | null => {
  const numbers = text.match(/\d+/g) ?? [];
  const fields = pattern.match(/[a-z]+/gi) ?? [];
  const numberOf = (letter: string) =>
    Number(numbers[fields.findIndex((field) => field.startsWith(letter))] ?? 0);
  const date = localDay(numberOf('y'), numberOf('M'), numberOf('d'));
  date?.setHours(numberOf('H'), numberOf('m'), numberOf('s'));
  return date;
};

/** "5 de enero de 2024", "5 enero 2024" (minimal) or "5/enero/2024" (slashes). */
export const formatDateWithOptions = (
  value: Date | DateText,
  option?: 'minimal' | 'slashes',
): string => {
  const date = toLocalDate(value);
  if (!date) return '';
  const pattern = { minimal: 'd MMMM yyyy', slashes: 'd/MMMM/yyyy' };
  return write(toMoment(date), option ? pattern[option] : "d 'de' MMMM 'de' yyyy");
};

/** "5 de enero 2024" for 2024-01-05. */
export const formatDate = (text: DateText): string =>
  formatStringDate(text, 'yyyy-MM-dd', "d 'de' MMMM yyyy");

/** Rewrites a date from one pattern to another; empty for a text without that date. */
export const formatStringDate = (
  text: DateText,
  from = 'yyyy-MM-dd HH:mm:ss',
  to = 'dd MMMM yyyy',
): string => {
  const date = read(text ?? '', from);
  return date ? write(toMoment(date), to) : '';
};

/** Writes a UTC time as clocks in Mexico City show it; empty for a text that is no date. */
export const formatGMT_0StringDate = (text: DateText, pattern = 'dd MMMM yyyy'): string => {
  const date = readGMT_0Date(text);
  return date ? write(toMexicoCityMoment(date), pattern) : '';
};

/** Nothing for a text that is no date. */
export const readGMT_0Date = (text: DateText): Date | undefined => {
  if (!text) return undefined;
  // Phones can't read "2024-01-05 18:00:00 GMT".
  const time = text.replace(/^(\d{4}.*) GMT(\+0000)?$/, '$1');
  const date = new Date(namesItsZone(time) ? time : `${time.replace(' ', 'T')}Z`);
  return Number.isNaN(date.getTime()) ? undefined : date;
};

const namesItsZone = (text: string) => /GMT|Z$|[+-]\d\d:?\d\d$|^\d{4}-\d\d-\d\d$/.test(text);

/**
 * Mexico gave up summer time in 2022. Phones whose time zones are older would add an hour to it, and show
 * what was ordered shortly before midnight a day late.
 */
export const MEXICO_CITY_OFFSET_MS = -6 * 3_600_000;

/** Which day it is in Mexico City, where promotions end; days are counted. */
export const getMexicanDay = (time: number): number =>
  Math.floor((time + MEXICO_CITY_OFFSET_MS) / DAY_MS);

const toMexicoCityMoment = (date: Date): Moment => {
  const there = new Date(Number(date) + MEXICO_CITY_OFFSET_MS);
  return {
    year: there.getUTCFullYear(),
    month: there.getUTCMonth() + 1,
    day: there.getUTCDate(),
    hours: there.getUTCHours(),
    minutes: there.getUTCMinutes(),
    seconds: there.getUTCSeconds(),
  };
};

/** Midnight of a day written day, month, year. */
export const getDateFromLocalDateFormat = (
  text?: string | null,
  { splitChar = '/' }: { splitChar?: string } = {},
): Date | null => {
  const [day, month, year] = (text ?? '').split(splitChar).map(Number);
  return localDay(year, month, day);
};

const DATE_FORMATS: Record<string, string | undefined> = {
  'dd/mm/yyyy': 'dd/MM/yyyy',
  'dd-mm-yyyy': 'dd-MM-yyyy',
  'dd-month': "dd 'de' LLLL",
  'dd-month-yyyy': "dd 'de' LLLL yyyy",
};

export const getFormatedDate = (
  value: Date | DateText,
  format = 'dd/mm/yyyy',
): string | undefined => {
  const date = toLocalDate(value);
  const pattern = DATE_FORMATS[format];
  return date && pattern ? write(toMoment(date), pattern) : undefined;
};

export interface DateRange {
  from: Date;
  to: Date;
}

export const getRangeMonthsValueToNow = (months: number): DateRange => {
  const to = new Date();
  const from = new Date(to);
  from.setMonth(to.getMonth() - months);
  // Three months before 31 May is the end of February, not the beginning of March.
  if (from.getDate() !== to.getDate()) from.setDate(0);
  return { from, to };
};

export const getRangeYearsValues = (year: number | string): DateRange => ({
  from: new Date(Number(year), 0, 1),
  to: new Date(Number(year), 11, 31, 23, 59, 59),
});

/** Calendar days until today; null for tomorrow and without a date, 0 for a text that is none. */
export const getDaysSinceDate = (value?: Date | string | null): number | null => {
  if (!value) return null;
  const date = toLocalDate(value);
  const days = date ? dayNumber(new Date()) - dayNumber(date) : 0;
  return days === -1 ? null : days;
};

const dayNumber = (date: Date) =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;

export const areDatesEqual = (one: Date, other: Date): boolean =>
  dayNumber(one) === dayNumber(other);
