import { Camera } from 'expo-camera';

// iOS; Android has a file of its own, and browsers ask by themselves.

export const askForCamera = async (): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;

/** The same for the scanner. */
export const requestCameraPermission: () => Promise<boolean> = askForCamera;

/** Sees to it that a web page can take photos. The system asks when the page wants one. */
export const allowCameraInPages = async (): Promise<unknown> => undefined;
