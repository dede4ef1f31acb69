import { Linking } from 'react-native';
import { onAppReturn } from './appReturn';

/**
 * Opens the app's page in the system's settings, and ends when the user is back from there. Browsers
 * name what is `wanted`.
 */
export const openAppSettings = async (_wanted?: 'ubicación' | 'cámara'): Promise<void> => {
  const isBack = new Promise<void>((resolve) => {
    const stop = onAppReturn(() => {
      stop();
      resolve();
    });
  });
  await Linking.openSettings();
  await isBack;
};
