const numbersFrom = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** Months are counted on from year to year, so that each of them knows its own. */
export const toMonth = (date: Date): number => date.getFullYear() * 12 + date.getMonth();

const toDate = (month: number, day: number) => new Date(Math.floor(month / 12), month % 12, day);
const lastDayOf = (month: number) => toDate(month + 1, 0).getDate();

/** What can be chosen beside the other two parts of a date. */
export const getChoices = (date: Date, first: Date, last: Date) => {
  const month = toMonth(date);
  const months = numbersFrom(toMonth(first), toMonth(last));
  return {
    days: numbersFrom(
      month === toMonth(first) ? first.getDate() : 1,
      month === toMonth(last) ? last.getDate() : lastDayOf(month),
    ),
    // January follows December where neither could be that of another year.
    months:
      months.length <= 12
        ? months
        : months.filter((one) => Math.floor(one / 12) === date.getFullYear()),
    years: numbersFrom(first.getFullYear(), last.getFullYear()),
  };
};

/** The date with one part changed, moved to the nearest day that exists and may be chosen. */
export const changeDate = (
  date: Date,
  part: { day?: number; month?: number; year?: number },
  first: Date,
  last: Date,
): Date => {
  const { day = date.getDate(), year = date.getFullYear() } = part;
  const { month = year * 12 + date.getMonth() } = part;
  const wanted = toDate(month, Math.min(day, lastDayOf(month)));
  if (wanted < first) return first;
  return wanted > last ? last : wanted;
};
