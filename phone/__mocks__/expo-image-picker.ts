export const CameraType = { front: 'front' };
export const launchCameraAsync = jest.fn();
export const launchImageLibraryAsync = jest.fn();
