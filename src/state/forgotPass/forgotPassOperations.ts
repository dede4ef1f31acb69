import { explainUnknown } from '@/services/request';
import { forgotPass, forgotPassEmail } from '@/services/verificationService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import * as slice from './forgotPassSlice';

const NOT_FOUND = 'No encontramos una cuenta con esta información';

const lookups = latest();

/** Finds out where the instructions for a new password can go. Answers whether they can. */
export const recoverPassThunk =
  (request: { emailOrId: string }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isLatest = lookups.begin();
    // Who has left the recovery meanwhile finds it empty when she comes back.
    const isAwaited = () => isLatest() && getState().forgotPass.status === Status.LOADING;
    dispatch(slice.recoverPassInProgress());
    try {
      const { email, phone_number } = await forgotPass(request);
      if (!isAwaited()) return false;
      if (!email && !phone_number) throw new Error('No contact is known');
      // One place is shown; the e-mail address comes first.
      dispatch(slice.updateEmail(email || null));
      dispatch(slice.updateNumber(email ? null : phone_number));
      dispatch(slice.recoverPassSuccess());
      return true;
    } catch (error) {
      if (!isAwaited()) return false;
      const message = explainUnknown(error) ?? NOT_FOUND;
      dispatch(slice.recoverPassFailed(message));
      return false;
    }
  };

/** Starts the reset at the identity provider; its refusal is the caller's to report. */
export const recoverPassEmailThunk = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  forgotPassEmail(getState().forgotPass.emailOrIdInput ?? '');
