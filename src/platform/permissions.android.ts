import { PermissionsAndroid, Platform } from 'react-native';
import { showAlert } from './dialog';
import type { DevicePermissions } from './permissionsTypes';
import { askInTurn } from './permissionTurns';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

// Since Android 12 the exact position is only given to who asks for the approximate one as well, and
// the user may allow just that. It is enough to find stores nearby.
const LOCATION = [PERMISSIONS.ACCESS_FINE_LOCATION, PERMISSIONS.ACCESS_COARSE_LOCATION];

export const checkLocationPermission: DevicePermissions['checkLocationPermission'] = async () => {
  const held = await Promise.all(LOCATION.map((name) => PermissionsAndroid.check(name)));
  return held.includes(true);
};

let refusals = 0;

export const requestLocationPermission: DevicePermissions['requestLocationPermission'] =
  async () => {
    const before = refusals;
    if (await checkLocationPermission()) return true;
    return askInTurn(async () => {
      // Home and its list of stores ask at once. Android takes a second no for her last word.
      if (refusals > before) return false;
      const answers = Object.values(await PermissionsAndroid.requestMultiple(LOCATION));
      const isAllowed = answers.includes(RESULTS.GRANTED);
      if (!isAllowed) refusals++;
      return isAllowed;
    });
  };

export const hasStoragePermission: DevicePermissions['hasStoragePermission'] = async () => {
  // Since Android 11 every app may save files, and the question would be about her photos.
  if (Number(Platform.Version) >= 30) return true;
  const permission = PERMISSIONS.WRITE_EXTERNAL_STORAGE;
  try {
    if (await PermissionsAndroid.check(permission)) return true;
    const ask = () =>
      PermissionsAndroid.request(permission, {
        title: 'Permiso de almacenamiento',
        message:
          'La descarga de archivos requiere tener habilitado el permiso de almacenamiento. A continuación se mostrará un mensaje para habilitarlo',
        buttonPositive: 'Entiendo',
      });
    const answer = await askInTurn(ask);
    if (answer === RESULTS.GRANTED) return true;
    if (answer === RESULTS.NEVER_ASK_AGAIN) {
      showAlert({
        title: 'Permiso denegado',
        message:
          'Para futuros intentos de descarga deberá hablitar el permiso de almacenamiento de forma manual desde la configuración de la app.',
        buttons: [{ text: 'Cerrar' }],
      });
    }
    return false;
  } catch {
    return false;
  }
};

/** Older versions ask for nothing. */
export const requestNotificationPermission: DevicePermissions['requestNotificationPermission'] =
  async () => {
    if (Number(Platform.Version) < 33) return;
    await askInTurn(() => PermissionsAndroid.request(PERMISSIONS.POST_NOTIFICATIONS));
  };
