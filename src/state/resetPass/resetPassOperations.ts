import { login } from '@/services/authenticationService';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { resetPass } from '@/services/verificationService';
import { loginUpdateToken } from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';
import { storeData } from '@/utils/storage';
import { resetPassFailed, resetPassInProgress, resetPassSuccess } from './resetPassSlice';

/** Sets a new password with the code that was sent, and tries it out. */
export const resetPassThunk =
  (reset: { username: string; code: string; password: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { username, password } = reset;
    dispatch(resetPassInProgress());
    try {
      await resetPass(reset);
      const { AuthenticationResult } = await login({ emailOrId: username, password });
      if (!AuthenticationResult?.AccessToken) throw new Error('Login failed');
      await storeData('migrated', '1');
      await storeData('username', username);
      dispatch(loginUpdateToken(AuthenticationResult.AccessToken));
      dispatch(resetPassSuccess());
    } catch {
      dispatch(resetPassFailed(NOT_COMPLETED_MESSAGE));
    }
  };
