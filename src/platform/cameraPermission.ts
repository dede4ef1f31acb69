import { Camera } from 'expo-camera';
import { Platform } from 'react-native';
import { showAlert } from './dialog';
import { askInTurn } from './permissionTurns';

// Browsers ask by themselves.

export const requestCameraPermission = (): Promise<boolean> =>
  askInTurn(async () => {
    const { granted, status, canAskAgain } = await Camera.getCameraPermissionsAsync();
    if (granted) return true;
    // Android takes a second refusal for good, so she may keep it to the first.
    if (status === 'denied' && canAskAgain && !(await agrees())) return false;
    return (await Camera.requestCameraPermissionsAsync()).granted;
  });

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

/**
 * Sees to it that a web page can take photos. An iPhone asks when the page wants one; Android then offers
 * just the files that are there.
 */
export const allowCameraInPages = async (): Promise<void> => {
  if (Platform.OS === 'android') await askInTurn(() => Camera.requestCameraPermissionsAsync());
};
