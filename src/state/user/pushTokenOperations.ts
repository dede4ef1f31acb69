import { MobileServices } from '@/platform/mobileServices';
import { updateUserDeviceToken } from '@/services/customerService';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppThunk } from '@/state/store';
import { logWarning } from '@/utils/logger';
import { selectUserCustomerId } from './userSelectors';
import { updateCMToken } from './userSlice';

/** Keeps the device's push token, and tells the shop whose device it is: only then do her messages arrive. */
export const keepPushToken =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateCMToken(token));
    const state = getState();
    const provider = MobileServices.useGoogle() ? 'google' : 'huawei';
    // Even if her profile named this phone when it was read: she may have used another one since.
    if (!selectIsLoggedUser(state)) return;
    try {
      await updateUserDeviceToken(selectUserCustomerId(state), token, provider);
    } catch (error) {
      logWarning({ message: 'Error updating user device token', error });
    }
  };
