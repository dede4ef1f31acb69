import { renewShop } from '@/routes/navigationRef';
import { leaveMessaging } from '@/services/pushMessaging';
import { TokenManager } from '@/services/tokenManager';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { logInfo } from '@/utils/logger';
import { resetUserAppState } from './resetUserAppState';

/**
 * Signs out: at once, whatever fails on the way. Answers when nothing of her is left on the device;
 * who else has to know is told meanwhile.
 */
export const logout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  logInfo({ message: 'User logout application', customerId });
  const tokens = TokenManager.peek();
  const cleared = attempt(TokenManager.reset);
  // Before anything else happens, so that nothing writes her data back.
  resetUserAppState();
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

const attempt = async (step: () => Promise<void>) => {
  try {
    await step();
  } catch (error) {
    CrashReporter.recordError('logout', error);
  }
};
