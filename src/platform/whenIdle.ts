/** How long the app needs at most for its first screen, counted from here on. */
const OPENING_MS = 2000;
const opening = new Promise((resolve) => setTimeout(resolve, OPENING_MS));

/** Between two frames of something that moves there is less time than this. */
const PAUSE_MS = 20;
const LONGEST_WAIT_MS = 30_000;

/** Waits for a pause in what the app is doing: for work that nobody on the screen waits for. */
export const whenIdle = async (): Promise<void> => {
  await opening;
  if (typeof requestIdleCallback !== 'function') return;
  const latest = Date.now() + LONGEST_WAIT_MS;
  let moment: IdleDeadline;
  do {
    moment = await new Promise<IdleDeadline>((resolve) => {
      requestIdleCallback(resolve, { timeout: Math.max(1, latest - Date.now()) });
    });
  } while (moment.timeRemaining() <= PAUSE_MS && Date.now() < latest);
};
