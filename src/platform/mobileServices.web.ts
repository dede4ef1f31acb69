import type { MobileServicesOfDevice } from './mobileServicesTypes';

/** A browser counts as an Android phone with Google's services. */
export const MobileServices: MobileServicesOfDevice = {
  services: { hmsAvailable: false, gmsAvailable: true },
  updateServicesStatus: () => {},
  useGoogle: () => true,
};
