import { isoDay } from './data/days';
import { hashOf } from './data/random';
import type { Order } from './orderRecord';

const DAYS = 12;
const HOURS = [10, 11, 12, 13, 16, 17, 18];

const isSunday = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay() === 0;

/** In so many days, or the day after where that is a Sunday. */
export const openDayIn = (days: number): string => {
  const day = isoDay(days);
  return isSunday(day) ? isoDay(days + 1) : day;
};

/** When a store can hand this order over: "2024-05-10 10:00". Others have booked the rest. */
export const slotsFor = ({ id, storeId }: Order) =>
  Array.from({ length: DAYS }, (_, at) => isoDay(at + 1))
    .filter((day) => !isSunday(day))
    .flatMap((day) =>
      HOURS.filter((hour) => hashOf(`${storeId}/${id}/${day}/${hour}`) % 4 > 0).map((hour) => ({
        start_date: `${day} ${hour}:00`,
        end_date: `${day} ${hour + 1}:00`,
      })),
    );

/** "viernes, 10 de mayo de 2024, 10:00 h" */
export const writtenAppointment = (at: string) => {
  const [day = '', hour = ''] = at.split(' ');
  const written = new Date(`${day}T12:00:00Z`).toLocaleDateString('es-MX', {
    dateStyle: 'full',
    timeZone: 'UTC',
  });
  return `${written}, ${hour} h`;
};
