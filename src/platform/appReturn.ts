import { AppState, Platform } from 'react-native';

/** A connection that has just returned may still lose the first requests. */
const UNTIL_CONNECTED_MS = 1000;

/**
 * Called whenever she comes back to the app from another one, and in browsers also when the connection
 * returns. Answers what ends that.
 */
export const onAppReturn = (listener: () => void): (() => void) => {
  let wasAway = AppState.currentState === 'background';
  const app = AppState.addEventListener('change', (state) => {
    if (state === 'background') wasAway = true;
    if (state !== 'active' || !wasAway) return;
    wasAway = false;
    listener();
  });
  if (Platform.OS !== 'web') return () => app.remove();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const reconnect = () => {
    clearTimeout(timer);
    timer = setTimeout(listener, UNTIL_CONNECTED_MS);
  };
  addEventListener('online', reconnect);
  return () => {
    app.remove();
    clearTimeout(timer);
    removeEventListener('online', reconnect);
  };
};

/**
 * Runs the task once the app is on the screen: at once, unless the system has started it behind her back.
 * Answers what gives it up.
 */
export const whenInSight = (task: () => void): (() => void) => {
  if (AppState.currentState !== 'background') {
    task();
    return () => {};
  }
  const app = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    app.remove();
    task();
  });
  return () => app.remove();
};
