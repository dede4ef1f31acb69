import { PermissionsAndroid, Platform } from 'react-native';
import { showAlert } from './dialog';
import type { DevicePermissions } from './permissionsTypes';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

// Since Android 12 the exact position is only given to who asks for the approximate one as well, and
// the user may allow just that. It is enough to find stores nearby.
const LOCATION = [PERMISSIONS.ACCESS_FINE_LOCATION, PERMISSIONS.ACCESS_COARSE_LOCATION];

export const checkLocationPermission: DevicePermissions['checkLocationPermission'] = async () => {
  const held = await Promise.all(LOCATION.map((name) => PermissionsAndroid.check(name)));
  return held.includes(true);
};

export const requestLocationPermission: DevicePermissions['requestLocationPermission'] =
  async () => {
    if (await checkLocationPermission()) return true;
    const answers = Object.values(await PermissionsAndroid.requestMultiple(LOCATION));
    return answers.includes(RESULTS.GRANTED);
  };

export const hasStoragePermission: DevicePermissions['hasStoragePermission'] = async () => {
  const permission = PERMISSIONS.WRITE_EXTERNAL_STORAGE;
  try {
    if (await PermissionsAndroid.check(permission)) return true;
    const answer = await PermissionsAndroid.request(permission, {
      title: 'Permiso de almacenamiento',
      message:
        'La descarga de archivos requiere tener habilitado el permiso de almacenamiento. A continuación se mostrará un mensaje para habilitarlo',
      buttonPositive: 'Entiendo',
    });
    // Newer versions let every app save files, and refuse this permission by themselves.
    if (answer === RESULTS.GRANTED || Number(Platform.Version) >= 30) return true;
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
