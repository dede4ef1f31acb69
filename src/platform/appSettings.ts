import { AppState, Linking } from 'react-native';

/** Opens the app's page in the system's settings, and ends when the user is back from there. */
export const openAppSettings = async (): Promise<void> => {
  const isBack = new Promise<void>((resolve) => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      listener.remove();
      resolve();
    });
  });
  await Linking.openSettings();
  await isBack;
};
