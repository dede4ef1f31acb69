import { renderHook } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import { requestPermissionsAsync } from 'expo-notifications';
import { Alert, Platform } from 'react-native';
import { useRequestUserPushPermissions } from '@/navigation/pushHooks';
import { requestCameraPermission } from '@/platform/cameraPermission';
import { requestLocationPermission } from '@/platform/permissions';
import { openCameraPicker } from '@/platform/picturePicker';
import { requestMessagingPermission } from '@/platform/push';
import { permissions } from './systemQuestion';

const ask = jest.mocked(Camera.requestCameraPermissionsAsync);
const { launchCameraAsync }: { launchCameraAsync: jest.Mock } = require('expo-image-picker');

test('of several questions that come together, each gets its answer', async () => {
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue(false);
  const picture = { uri: 'file:///photo.jpg', width: 1, height: 1 };
  launchCameraAsync.mockResolvedValue({ canceled: false, assets: [picture] });
  const answers = Promise.all([
    requestMessagingPermission(),
    requestLocationPermission(),
    requestCameraPermission(),
    openCameraPicker(),
  ]);
  expect(await answers).toEqual([undefined, true, true, picture]);
}, 5000);

test('who refuses notifications isn’t asked again by the next drawing', async () => {
  jest.mocked(requestPermissionsAsync).mockClear();
  const { rerender } = renderHook(useRequestUserPushPermissions);
  rerender({});
  await new Promise(setImmediate);
  expect(requestPermissionsAsync).toHaveBeenCalledTimes(Platform.OS === 'android' ? 1 : 0);
});

test.each([
  { answer: 'Cancelar', asked: 0 },
  { answer: 'Aceptar', asked: 1 },
])('once refused, the camera is explained first: $answer', async ({ answer, asked }) => {
  const refused = { granted: false, status: 'denied', canAskAgain: true };
  jest.mocked(Camera.getCameraPermissionsAsync).mockResolvedValue(refused as never);
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === answer)?.onPress?.();
  });
  ask.mockClear();
  expect(await requestCameraPermission()).toBe(asked === 1);
  expect(ask).toHaveBeenCalledTimes(asked);
});
