import { act, renderHook } from '@testing-library/react-native';
import * as Location from 'expo-location';
import type { ReactNode } from 'react';
import { Alert, AppState, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { useRequestUserPushPermissions } from '@/navigation/pushHooks';
import { requestCameraPermission } from '@/platform/cameraPermission';
import { requestLocationPermission } from '@/platform/permissions';
import { openCameraPicker } from '@/platform/picturePicker';
import { requestMessagingPermission } from '@/platform/push';
import { stateStore } from '@/state/store';
import { useGeolocation } from '@/state/user/useGeolocation';
import { permissions } from './systemQuestion';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={stateStore}>{children}</Provider>
);
const isAndroid = Platform.OS === 'android';
const onAndroid = isAndroid ? test : test.skip;
const onIPhone = isAndroid ? test.skip : test;
const { launchCameraAsync }: { launchCameraAsync: jest.Mock } = require('expo-image-picker');
const ask = jest.spyOn(permissions, 'requestPermission');

beforeEach(() => {
  ask.mockClear();
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue(false);
  if (isAndroid) jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33);
});

test('of several questions that come together, each gets its answer', async () => {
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

onIPhone(
  'two screens that ask for her position at once both learn her answer',
  async () => {
    const answer = await Location.getForegroundPermissionsAsync();
    // The system answers only who asked last.
    let tell = (_: typeof answer) => {};
    jest.spyOn(Location, 'requestForegroundPermissionsAsync').mockImplementation(
      () =>
        new Promise((resolve) => {
          tell = resolve;
          setTimeout(() => tell(answer), 50);
        }),
    );
    const both = [requestLocationPermission(), requestLocationPermission()];
    expect(await Promise.all(both)).toEqual([true, true]);
  },
  5000,
);

onAndroid(
  'a question whose answer got lost with the window holds up no other',
  async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    ask.mockReturnValueOnce(new Promise(() => {}));
    void requestMessagingPermission();
    const answer = requestLocationPermission();
    await new Promise(setImmediate);
    for (const [, change] of listen.mock.calls) {
      for (const state of ['background', 'active'] as const) change(state);
    }
    expect(await answer).toBe(true);
  },
  5000,
);

test('who refuses notifications isn’t asked again by the next drawing', async () => {
  const { rerender } = renderHook(useRequestUserPushPermissions);
  rerender({});
  await new Promise(setImmediate);
  expect(ask).toHaveBeenCalledTimes(isAndroid ? 1 : 0);
});

onAndroid.each([
  { answer: 'Cancelar', asked: 0 },
  { answer: 'Aceptar', asked: 1 },
])('once refused, the camera is explained first: $answer', async ({ answer, asked }) => {
  jest.spyOn(permissions, 'shouldShowRequestPermissionRationale').mockResolvedValue(true);
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === answer)?.onPress?.();
  });
  expect(await requestCameraPermission()).toBe(asked === 1);
  expect(ask).toHaveBeenCalledTimes(asked);
});

onAndroid('who has refused her position in a list isn’t asked again by home', async () => {
  const question = jest
    .spyOn(permissions, 'requestMultiplePermissions')
    .mockImplementation(async (names) =>
      Object.fromEntries(names.map((name) => [name, 'denied' as const])),
    );
  const { result } = renderHook(useGeolocation, { wrapper });
  for (const [isHerWish, questions] of [
    [true, 1],
    [false, 1],
    [true, 2],
  ] as const) {
    await act(() => result.current.requestUserLocation(isHerWish));
    expect(question).toHaveBeenCalledTimes(questions);
  }
  question.mockRestore();
});
