/**
 * Keeps an answer that arrives late from overwriting a newer one. Begin each request, and ask on
 * arrival whether it is still the latest:
 *
 *   const isLatest = searches.begin();
 *   const result = await searchProducts(query);
 *   if (!isLatest()) return;
 */
export const latest = () => {
  let current = 0;
  const watch = () => {
    const mine = current;
    return () => mine === current;
  };
  return {
    begin: () => {
      current++;
      return watch();
    },
    /** Drops whatever is still on its way. */
    cancel: () => {
      current++;
    },
    watch,
  };
};

const sessions = latest();

/** Called when the signed-in person leaves: by signing out, or because the session expired. */
export const endSession = sessions.cancel;

/**
 * Asked after a wait, tells whether the session that began it still lasts. Timers and late writes of
 * a customer's data check it, so that nothing of hers reaches the next person.
 */
export const watchSession = sessions.watch;

const isFirstSession = watchSession();

/** Whether somebody has left since the app was opened. */
export const hasSessionEnded = (): boolean => !isFirstSession();

/** `latest()` for a customer's data: an answer also comes too late once she has left. */
export const latestOfCustomer = () => {
  const { begin, watch, cancel } = latest();
  const whileSheStays = (isWanted: () => boolean) => {
    const isSameSession = watchSession();
    return () => isWanted() && isSameSession();
  };
  return { begin: () => whileSheStays(begin()), watch: () => whileSheStays(watch()), cancel };
};
