/** How long the app needs at most for its first screen, counted from here on. */
const OPENING_MS = 2000;
const opening = new Promise((resolve) => setTimeout(resolve, OPENING_MS));

/** Waits for a pause in what the app is doing: for work that nobody on the screen waits for. */
export const whenIdle = async (): Promise<void> => {
  if (typeof requestIdleCallback !== 'function') return;
  await opening;
  await new Promise<void>((resolve) => {
    requestIdleCallback(() => resolve(), { timeout: 3000 });
  });
};
