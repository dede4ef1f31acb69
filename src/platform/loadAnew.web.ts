/**
 * Browsers keep in mind which code didn't come, and never ask for it again before the page is loaded anew.
 * Answers only where that can't be done either.
 */
export const loadAnew = async (): Promise<void> => {
  const isReachable = await fetch('/', { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
  if (!isReachable) return;
  location.reload();
  await new Promise(() => {});
};

/** Not when the page was loaded anew already: what is still missing wouldn't come now either. */
export const loadAnewOnce = async (): Promise<void> => {
  const visits = performance.getEntriesByType('navigation');
  const isAnew = visits.some((visit) => 'type' in visit && visit.type === 'reload');
  if (!isAnew) await loadAnew();
};
