import { Keyboard } from 'react-native';
import { showAlert } from '@/platform/dialog';
import { resetToLogin } from '@/routes/navigationRef';
import { leaveMessaging } from './pushMessaging';

/** Tells the customer that she has been signed out, and leads her to the sign-in. */
export const announceExpiredSession = (): void => {
  Keyboard.dismiss();
  showAlert({
    title: 'Su sesión ha expirado',
    message: 'Para continuar, deberá volver a iniciar la sesión.',
    buttons: [{ text: 'Ok' }],
  });
  void leaveMessaging().catch(() => {});
  resetToLogin();
};
