import { Camera } from 'expo-camera';

// iOS; Android has a file of its own, and browsers ask by themselves.

export const askForCamera = async (): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;

/** Asked by the scanner. On Android, whoever has refused once hears first what it is for. */
export const requestCameraPermission: () => Promise<boolean> = askForCamera;

/** Sees to it that a web page can take photos. The system asks when the page wants one. */
export const allowCameraInPages = async (): Promise<unknown> => undefined;
