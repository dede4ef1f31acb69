import { Camera } from 'expo-camera';

// iOS; browsers ask by themselves.

export const requestCameraPermission = async (): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;
