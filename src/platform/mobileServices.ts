import { NativeModules, Platform } from 'react-native';
import { hasGmsSync, hasHmsSync } from 'react-native-device-info';
import type { MobileServicesOfDevice } from './mobileServicesTypes';

const isAndroid = Platform.OS === 'android';

export const MobileServices: MobileServicesOfDevice = {
  services: { hmsAvailable: false, gmsAvailable: false },

  updateServicesStatus: () => {
    MobileServices.services = {
      gmsAvailable: !isAndroid || hasGmsSync(),
      hmsAvailable: isAndroid && hasHmsSync(),
    };
    if (!MobileServices.useGoogle()) startHuaweiLocation();
  },

  useGoogle: () => {
    const { gmsAvailable, hmsAvailable } = MobileServices.services;
    return !isAndroid || gmsAvailable || !hmsAvailable;
  },
};

const startHuaweiLocation = () => {
  const kit: { init(): Promise<unknown> } | undefined = NativeModules.HMSLocationKit;
  void kit?.init().catch(() => {});
};
