/** From the start of the app on; by then its first screen stands. */
const OPENING_MS = 1500;

/** Waits for a pause in what the app is doing: for work that nobody on the screen waits for. */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    if (typeof requestIdleCallback !== 'function') return resolve();
    const wait = () => requestIdleCallback(() => resolve(), { timeout: 3000 });
    setTimeout(wait, Math.max(0, OPENING_MS - performance.now()));
  });
