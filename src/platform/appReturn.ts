import { AppState, Platform } from 'react-native';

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
  addEventListener('online', listener);
  return () => {
    app.remove();
    removeEventListener('online', listener);
  };
};
