import { Keyboard } from 'react-native';
import { showAlert } from '@/platform/dialog';
import { renewShop, resetToLogin } from '@/routes/navigationRef';
import { leaveMessaging } from '@/services/pushMessaging';
import { TokenManager } from '@/services/tokenManager';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { logInfo } from '@/utils/logger';
import { resetUserAppState } from './resetUserAppState';

// Every session ends here: she signs out, or the server refuses to renew it.

/** From the app everything of hers goes at once, so that nothing writes it back, and then from the device. */
const forgetHer = (): Promise<void> => {
  const cleared = TokenManager.reset();
  resetUserAppState();
  return cleared;
};

/**
 * Signs out: at once, whatever fails on the way. Answers when nothing of her is left on the device;
 * who else has to know is told meanwhile.
 */
export const logout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  logInfo({ message: 'User logout application', customerId });
  const tokens = TokenManager.peek();
  const cleared = attempt(forgetHer);
  dispatch({ type: 'catalogs/catalogsResetState' });
  renewShop();
  if (tokens?.isLogged) {
    void attempt(async () => {
      const authentication = await import('@/services/authenticationService');
      await authentication.logout(customerId, tokens);
    });
  }
  await cleared;
  await attempt(leaveMessaging);
};

/** Tells her that she has been signed out, and leads her to the sign-in. */
export const expireSession = async (): Promise<void> => {
  await attempt(forgetHer);
  Keyboard.dismiss();
  showAlert({
    title: 'Su sesión ha expirado',
    message: 'Para continuar, deberá volver a iniciar la sesión.',
    buttons: [{ text: 'Ok' }],
  });
  void attempt(leaveMessaging);
  resetToLogin();
};

const attempt = async (step: () => Promise<void>) => {
  try {
    await step();
  } catch (error) {
    CrashReporter.recordError('logout', error);
  }
};
