import { saveUserStateToAsyncStorage } from '@/services/storedUserState';
import { TokenManager } from '@/services/tokenManager';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';

/**
 * Puts what the next start needs of the user state on the device. Whoever changes that changes the
 * state first and then calls this; after a wait, only if the session lasts.
 */
export const saveUserState = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const isSameSession = watchSession();
  // In another of the browser's tabs somebody else may have signed in.
  if (!(await TokenManager.ownsDevice()) || !isSameSession()) return;
  await saveUserStateToAsyncStorage(getState().user);
};
