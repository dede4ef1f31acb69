import { AppState, Linking } from 'react-native';

/**
 * Opens the app's page in the system's settings, and ends when the user is back from there. Browsers
 * name what is `wanted`.
 */
export const openAppSettings = async (_wanted?: 'ubicación' | 'cámara'): Promise<void> => {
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
