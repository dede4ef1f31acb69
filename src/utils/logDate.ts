const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

const HOUR_MS = 3_600_000;

/** The first Sunday from that day on, at an hour of UTC. */
const sundayFrom = (year: number, month: number, day: number, hour: number): number => {
  const weekday = new Date(Date.UTC(year, month, day)).getUTCDay();
  return Date.UTC(year, month, day + ((7 - weekday) % 7), hour);
};

/** From the second Sunday of March to the first one of November, at two o'clock there. */
const isSummerTime = (date: Date): boolean => {
  const year = date.getUTCFullYear();
  return Number(date) >= sundayFrom(year, 2, 8, 8) && Number(date) < sundayFrom(year, 10, 1, 7);
};

/**
 * US Central time: March 5, 2024, 3:07:09 PM. Written by hand, since Android takes up to a second to
 * make a formatter of another time zone.
 */
export const formatLogDate = (date: Date): string => {
  const there = new Date(Number(date) - (isSummerTime(date) ? 5 : 6) * HOUR_MS);
  const hours = there.getUTCHours();
  const [minutes, seconds] = [there.getUTCMinutes(), there.getUTCSeconds()].map((value) =>
    String(value).padStart(2, '0'),
  );
  const day = `${MONTHS[there.getUTCMonth()]} ${there.getUTCDate()}, ${there.getUTCFullYear()}`;
  return `${day}, ${hours % 12 || 12}:${minutes}:${seconds} ${hours < 12 ? 'AM' : 'PM'}`;
};
