/** The first page, the shown one with its neighbours, the last one, and "..." for what lies between. */
export const listPages = (count: number, shown: number): (number | '...')[] => {
  const near = [1, shown - 1, shown, shown + 1, count];
  const pages = [...new Set(near)].filter((page) => page >= 1 && page <= count);
  return pages.flatMap((page, index) => {
    const isGap = index > 0 && page - (pages[index - 1] ?? 0) > 1;
    return isGap ? ['...' as const, page] : [page];
  });
};
