import { DeviceEventEmitter, NativeModules } from 'react-native';

const kit = {
  Events: { LOCATION: 'position' },
  checkLocationSettings: jest.fn(),
  requestLocationUpdatesWithCallbackEx: async () => ({ requestCode: 7 }),
  removeLocationUpdatesWithCallback: jest.fn(async () => true),
};
NativeModules.HMSFusedLocation = kit;

const { findHuaweiPosition }: typeof import('./huaweiLocation') = require('./huaweiLocation');

const answer = (isLocationUsable: boolean) => ({
  locationSettingsStates: {
    isHMSLocationUsable: true,
    isHMSLocationPresent: true,
    isLocationUsable,
    isLocationPresent: true,
  },
});

test('the first position ends the updates', async () => {
  kit.checkLocationSettings.mockResolvedValue(answer(true));
  const found = findHuaweiPosition({});
  await new Promise(setImmediate);
  for (const latitude of [19, 20]) {
    DeviceEventEmitter.emit('position', { lastLocation: { latitude, longitude: -99 } });
  }
  expect(await found).toEqual({ coords: { latitude: 19, longitude: -99 } });
  expect(kit.removeLocationUpdatesWithCallback.mock.calls).toEqual([[7]]);
});

test('without location there is no position', async () => {
  kit.checkLocationSettings.mockResolvedValue(answer(false));
  await expect(findHuaweiPosition({})).rejects.toBe('Location feature disabled');
});
