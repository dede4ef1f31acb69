import { saveUserStateToAsyncStorage } from '@/services/storedUserState';
import type { AppThunk } from '@/state/store';

/**
 * Puts the user state as it is now on the device, for the next start. Whoever changes what that
 * start reads changes the state first and then calls this; after a wait, only if the session lasts.
 */
export const saveUserState = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  saveUserStateToAsyncStorage(getState().user);
