import type { CameraViewProps } from 'expo-camera';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

export const preview = { pausePreview: jest.fn(), resumePreview: jest.fn() };

export const Camera = { requestCameraPermissionsAsync: jest.fn(async () => ({ granted: true })) };

/** Takes its events by hand: `fireEvent(camera, 'barcodeScanned', …)`. */
export const CameraView = ({ ref, ...props }: CameraViewProps & { ref: Ref<typeof preview> }) => {
  useImperativeHandle(ref, () => preview);
  return <View testID="camera" {...props} />;
};
