let lead = 0;

/** Takes the time from an answer's "date" header. A browser may keep that from the app. */
export const setServerClock = (date: string | null): void => {
  const time = Date.parse(date ?? '');
  if (!Number.isNaN(time)) lead = time - Date.now();
};

/** Milliseconds since 1970 as the backend counts them, at most a moment behind it. */
export const getServerTime = (): number => Date.now() + lead;
