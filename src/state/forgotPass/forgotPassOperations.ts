import { forgotPass, forgotPassEmail } from '@/services/verificationService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import * as slice from './forgotPassSlice';

const lookups = latest();

/** Finds out where the instructions for a new password can go. */
export const recoverPassThunk =
  (request: { emailOrId: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isLatest = lookups.begin();
    dispatch(slice.recoverPassInProgress());
    try {
      const { email, phone_number } = await forgotPass(request);
      if (!isLatest()) return;
      if (!email && !phone_number) throw new Error('No contact is known');
      // One place is shown; the e-mail address comes first.
      dispatch(slice.updateEmail(email || null));
      dispatch(slice.updateNumber(email ? null : phone_number));
      dispatch(slice.recoverPassSuccess());
    } catch {
      if (isLatest()) {
        dispatch(slice.recoverPassFailed('No encontramos una cuenta con esta información'));
      }
    }
  };

/** Starts the reset at the identity provider; its refusal is the caller's to report. */
export const recoverPassEmailThunk = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  forgotPassEmail(getState().forgotPass.emailOrIdInput ?? '');
