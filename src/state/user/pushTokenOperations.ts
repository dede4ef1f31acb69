import { DEVICE_TOKEN } from '@/config/constants';
import { findCustomAttribute } from '@/domain/attributes';
import { MobileServices } from '@/platform/mobileServices';
import { updateUserDeviceToken } from '@/services/customerService';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppThunk } from '@/state/store';
import { logWarning } from '@/utils/logger';
import { selectUserCustomerData, selectUserCustomerId } from './userSelectors';
import { updateCMToken } from './userSlice';

/** Keeps the device's push token, and tells the shop whose device it is: only then do her messages arrive. */
export const keepPushToken =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateCMToken(token));
    const state = getState();
    const provider = MobileServices.useGoogle() ? 'google' : 'huawei';
    const known = findCustomAttribute(DEVICE_TOKEN, selectUserCustomerData(state));
    if (!selectIsLoggedUser(state) || known === token) return;
    try {
      await updateUserDeviceToken(selectUserCustomerId(state), token, provider);
    } catch (error) {
      logWarning({ message: 'Error updating user device token', error });
    }
  };
