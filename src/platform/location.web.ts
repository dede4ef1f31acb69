import type { DeviceLocation } from './locationTypes';

export const getCurrentLocation: DeviceLocation['getCurrentLocation'] = (
  onSuccess,
  onError,
  options,
) => {
  // Pages that weren't loaded over a safe connection have no position.
  if (!navigator.geolocation) onError(new Error('This browser has no position'));
  else navigator.geolocation.getCurrentPosition(onSuccess, onError, options);
};
