export const CameraType = { front: 'front' };
/** Only Android has one, where it ended the app while she took it. */
export const getPendingResultAsync = jest.fn(async () => null);
export const launchCameraAsync = jest.fn();
export const launchImageLibraryAsync = jest.fn();
