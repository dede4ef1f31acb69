import { NativeModules, PermissionsAndroid } from 'react-native';
import type * as Phone from './cameraPermission';
import { showAlert } from './dialog';
import { askInTurn } from './permissionTurns';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/** Expo's own question would wait for ever behind one whose answer was lost. */
export const askForCamera: typeof Phone.askForCamera = async () =>
  (await askInTurn(() => PermissionsAndroid.request(PERMISSIONS.CAMERA))) === RESULTS.GRANTED;

export const requestCameraPermission: typeof Phone.requestCameraPermission = async () => {
  // A second refusal is for good, so she may keep it to the first.
  if ((await hasRefused()) && !(await agrees())) return false;
  return askForCamera();
};

const hasRefused = (): Promise<boolean> =>
  NativeModules.PermissionsAndroid.shouldShowRequestPermissionRationale(PERMISSIONS.CAMERA);

const agrees = () =>
  new Promise<boolean>((resolve) =>
    showAlert({
      title: 'Permisos para el uso de la cámara',
      message:
        'Necesitamos permiso para utilizar tu cámara y poder escanear los productos adecuadamente',
      buttons: [
        { text: 'Cancelar', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Aceptar', onPress: () => resolve(true) },
      ],
    }),
  );

/** Without it, a page is offered just the files that are there. */
export const allowCameraInPages: typeof Phone.allowCameraInPages = askForCamera;
