import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { DevicePosition, LocationOptions } from './locationTypes';

// The kit's own types don't compile, so what is used of it is described here. It exists on Android only.
interface FusedLocation {
  Events: { LOCATION: string };
  PriorityConstants?: { PRIORITY_HIGH_ACCURACY?: number };
  checkLocationSettings(request: {
    locationRequests: LocationOptions[];
    alwaysShow: boolean;
    needBle: boolean;
  }): Promise<{ locationSettingsStates?: Record<string, boolean | undefined> }>;
  requestLocationUpdatesWithCallbackEx(request: object): Promise<{ requestCode: number }>;
  removeLocationUpdatesWithCallback(requestCode: number): Promise<unknown>;
}

const kit: FusedLocation = NativeModules.HMSFusedLocation;

const NEEDED = [
  'isHMSLocationUsable',
  'isHMSLocationPresent',
  'isLocationUsable',
  'isLocationPresent',
];

const request = () => ({
  priority: kit.PriorityConstants?.PRIORITY_HIGH_ACCURACY ?? 0,
  interval: 500,
  fastestInterval: 500,
  numUpdates: 10,
  expirationTime: 3372036854775807,
  smallestDisplacement: 0,
  maxWaitTime: 0,
  needAddress: false,
  language: '',
  countryCode: '',
});

/** The position on phones without Google's services: the first of several that the kit sends. */
export const findHuaweiPosition = async (options: LocationOptions): Promise<DevicePosition> => {
  const { locationSettingsStates: states } = await kit.checkLocationSettings({
    locationRequests: [options],
    alwaysShow: false,
    needBle: false,
  });
  if (NEEDED.some((name) => states?.[name] !== true)) throw 'Location feature disabled';

  const { requestCode } = await kit.requestLocationUpdatesWithCallbackEx(request());
  return new Promise((resolve) => {
    const subscription = DeviceEventEmitter.addListener(
      kit.Events.LOCATION,
      ({ lastLocation }: { lastLocation: DevicePosition['coords'] }) => {
        subscription.remove();
        void kit.removeLocationUpdatesWithCallback(requestCode).catch(() => {});
        resolve({ coords: lastLocation });
      },
    );
  });
};
