import { explainFailure, NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { resetPass } from '@/services/verificationService';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import {
  resetPassFailed,
  resetPassInProgress,
  resetPassSuccess,
} from '@/state/resetPass/resetPassSlice';
import type { AppThunk } from '@/state/store';
import { showToastSuccess } from '@/utils/toast';
import { enterWithNewPassword } from './inside/newPassword';
import type { NewPasswordOutcome } from './signIn';

/** Sets a new password with the code that was sent, and signs in with it. */
export const resetPassThunk =
  (reset: {
    username: string;
    code: string;
    password: string;
  }): AppThunk<Promise<NewPasswordOutcome>> =>
  async (dispatch, getState) => {
    const { username: emailOrId, password } = reset;
    const isSomebodyIn = selectIsLoggedUser(getState());
    dispatch(resetPassInProgress());
    try {
      const outcome = await dispatch(
        enterWithNewPassword({ emailOrId, password }, () => resetPass(reset)),
      );
      dispatch(resetPassSuccess());
      // Being signed in tells everybody else. She is back where she was, as if she had given it up.
      if (isSomebodyIn && outcome === 'success') {
        showToastSuccess('Su contraseña se actualizó correctamente');
      }
      return outcome;
    } catch (error) {
      dispatch(resetPassFailed(explainFailure(error, NOT_COMPLETED_MESSAGE)));
      return 'notSet';
    }
  };
