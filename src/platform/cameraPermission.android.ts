import { PermissionsAndroid } from 'react-native';

export const requestCameraPermission = async (): Promise<boolean> => {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
    title: 'Permisos para el uso de la cámara',
    message:
      'Necesitamos permiso para utilizar tu cámara y poder escanear los productos adecuadamente',
    buttonPositive: 'Aceptar',
    buttonNegative: 'Cancelar',
  });
  return answer === PermissionsAndroid.RESULTS.GRANTED;
};
