import { findGooglePosition } from './googleLocation';
import { findHuaweiPosition } from './huaweiLocation';
import { type DeviceLocation, withTimeLimit } from './locationTypes';
import { MobileServices } from './mobileServices';

export const getCurrentLocation: DeviceLocation['getCurrentLocation'] = (
  onSuccess,
  onError,
  options = {},
) => {
  const findPosition = MobileServices.useGoogle() ? findGooglePosition : findHuaweiPosition;
  withTimeLimit(findPosition(options), options.timeout).then(onSuccess, onError);
};
