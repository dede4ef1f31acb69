export const numbersFrom = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** The date with one part changed, moved to the nearest day that exists and may be chosen. */
export const changeDate = (
  date: Date,
  part: { day?: number; month?: number; year?: number },
  first: Date,
  last: Date,
): Date => {
  const { day = date.getDate(), month = date.getMonth(), year = date.getFullYear() } = part;
  const lastOfMonth = new Date(year, month + 1, 0).getDate();
  const wanted = new Date(year, month, Math.min(day, lastOfMonth));
  if (wanted < first) return first;
  return wanted > last ? last : wanted;
};
