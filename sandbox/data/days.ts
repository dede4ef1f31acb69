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
