export const numbersFrom = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/**
 * The date with one part changed, moved to the nearest day that exists and may be chosen. A month that
 * this year no longer has, or not yet, is that of the year beside it.
 */
export const changeDate = (
  date: Date,
  part: { day?: number; month?: number; year?: number },
  first: Date,
  last: Date,
): Date => {
  const { day = date.getDate(), month = date.getMonth(), year = date.getFullYear() } = part;
  const find = (inYear: number) => {
    const lastOfMonth = new Date(inYear, month + 1, 0).getDate();
    const wanted = new Date(inYear, month, Math.min(day, lastOfMonth));
    if (wanted < first) return first;
    return wanted > last ? last : wanted;
  };
  const years = part.month === undefined ? [] : [year, year + 1, year - 1];
  return years.map(find).find((found) => found.getMonth() === month) ?? find(year);
};
