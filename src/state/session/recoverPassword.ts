import { explainFailure, NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { resetPass } from '@/services/verificationService';
import {
  resetPassFailed,
  resetPassInProgress,
  resetPassSuccess,
} from '@/state/resetPass/resetPassSlice';
import type { AppThunk } from '@/state/store';
import { enterWithNewPassword } from './inside/newPassword';
import type { NewPasswordOutcome } from './signIn';

/** Sets a new password with the code that was sent, and signs in with it. */
export const resetPassThunk =
  (reset: {
    username: string;
    code: string;
    password: string;
  }): AppThunk<Promise<NewPasswordOutcome>> =>
  async (dispatch) => {
    const { username: emailOrId, password } = reset;
    dispatch(resetPassInProgress());
    try {
      const outcome = await dispatch(
        enterWithNewPassword({ emailOrId, password }, () => resetPass(reset)),
      );
      dispatch(resetPassSuccess());
      return outcome;
    } catch (error) {
      dispatch(resetPassFailed(explainFailure(error, NOT_COMPLETED_MESSAGE)));
      return 'notSet';
    }
  };
