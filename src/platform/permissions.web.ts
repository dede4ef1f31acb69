import type { DevicePermissions } from './permissionsTypes';

const stateOf = async (name: PermissionName) => {
  try {
    return (await navigator.permissions.query({ name })).state;
  } catch {
    return 'prompt';
  }
};

export const checkLocationPermission: DevicePermissions['checkLocationPermission'] = async () =>
  (await stateOf('geolocation')) === 'granted';

/** A browser asks only when the position is wanted, and remembers a refusal. */
export const requestLocationPermission: DevicePermissions['requestLocationPermission'] =
  async () => {
    if (!navigator.geolocation) return false;
    const state = await stateOf('geolocation');
    if (state !== 'prompt') return state === 'granted';
    return new Promise((resolve) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(true),
        ({ code, PERMISSION_DENIED }) => resolve(code !== PERMISSION_DENIED),
      );
    });
  };

/** A page hands its files to the browser, which puts them where the user wants. */
export const hasStoragePermission: DevicePermissions['hasStoragePermission'] = async () => true;
