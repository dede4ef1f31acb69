import type { Credentials } from '@/services/authenticationService';
import { isConnectionFailure } from '@/services/connection';
import { type LoginOutcome, loginThunk, watchSignIn } from '@/state/session/signIn';
import type { AppThunk } from '@/state/store';

/** The account whose new password got no answer. */
let unanswered: string | undefined;

/** Sets a new password and signs in with it. Fails like `setPassword`, when that one does. */
export const enterWithNewPassword =
  (account: Credentials, setPassword: () => Promise<void>): AppThunk<Promise<LoginOutcome>> =>
  async (dispatch) => {
    const isAwaited = watchSignIn();
    try {
      await setPassword();
    } catch (error) {
      if (isConnectionFailure(error)) unanswered = account.emailOrId;
      // It may have been set all the same, and a second time would be refused: trying it out tells.
      const mayBeSet = unanswered === account.emailOrId && isAwaited();
      if (mayBeSet && (await dispatch(loginThunk(account))) === 'success') return 'success';
      throw error;
    }
    return isAwaited() ? dispatch(loginThunk(account)) : 'givenUp';
  };
