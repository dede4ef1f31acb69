import { askForPermission } from '../systemQuestion';

export const CameraType = { front: 'front' };
export const requestCameraPermissionsAsync = jest.fn(askForPermission);
export const launchCameraAsync = jest.fn();
export const launchImageLibraryAsync = jest.fn();
