import { areDatesEqual, getDaysSinceDate, toLocalDate } from '@/utils/dates';
import type { CustomCartPayment } from './clientOrders';
import { toCents, writeWithPoint } from './prices';

/** Whether she has the client's money. */
export const isReceived = ({ status }: CustomCartPayment): boolean => status === 'paid';

/** "Enganche" comes first where there is one; the others are numbered. */
export const titleOfPayment = (place: number, hasDownPayment: boolean): string => {
  if (hasDownPayment && place === 0) return 'Enganche';
  return `${hasDownPayment ? place : place + 1} º pago`;
};

/** When a payment was made, or how many days have passed since whatever came before it. */
export const dateOfPayment = (
  payments: CustomCartPayment[],
  place: number,
  createdAt: string | undefined,
  now = new Date(),
): number | Date | string => {
  const payment = payments[place];
  if (payment?.date) return payment.date;
  const before = place === 0 ? createdAt : payments[place - 1]?.date;
  const days = getDaysSinceDate(before) ?? 0;
  return days > 0 ? days : now;
};

/**
 * The amount in a typed text; nothing where there is none. A client who hasn't paid anything has made
 * no payment, so 0 is none either.
 */
export const readAmount = (text: string): number | undefined => {
  const typed = writeWithPoint(text)
    .replace(/[^\p{L}\d_\s.]/gu, '')
    .trim();
  return /^(\d+\.?\d*|\.\d+)$/.test(typed) ? toCents(typed) / 100 || undefined : undefined;
};

/**
 * The moment that stands for a chosen day. Noon is the same day all over Mexico, also for whoever
 * reads it in another of its time zones.
 */
export const momentOfDay = (day: Date, now = new Date()): string => {
  if (areDatesEqual(day, now)) return now.toISOString();
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12).toISOString();
};

/** When a payment was made, as a date-time; nothing for one without a date. */
export const momentOfPayment = ({ date }: CustomCartPayment): string | undefined => {
  const day = date ? toLocalDate(date) : null;
  if (!day) return undefined;
  // A day without an hour.
  return date?.length === 10 ? momentOfDay(day) : day.toISOString();
};
