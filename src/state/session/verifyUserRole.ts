import { getCustomerRole, ROLE } from '@/domain/users';
import { showAlert } from '@/platform/dialog';
import { TokenManager } from '@/services/tokenManager';
import { revalidateCustomerToken } from '@/services/tokenRequests';
import type { AppThunk } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import { userUpdateIsSocia } from '@/state/user/userSlice';
import { parseJwt } from '@/utils/jwt';
import { watchSession } from '@/utils/lateAnswers';
import { oweReading } from '@/utils/owedReadings';
import { refreshMember } from './refreshMember';

/** Her prices are others from one day to the next, and her clients' orders aren't there any more. */
const MEMBERSHIP_OVER = {
  title: 'Tu afiliación terminó',
  message:
    'Ahora ves los precios de cliente final, y la sección Vender ya no está disponible para ti.',
};

/** Members come and go between two starts: the identity provider's groups say what she is now. */
export const verifyUserRole = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  try {
    const { RefreshToken } = await TokenManager.getToken();
    // A visitor has none, and no role.
    if (!RefreshToken) return;
    const refresh = await revalidateCustomerToken(RefreshToken);
    if (refresh.outcome !== 'renewed') throw new Error(`The token was ${refresh.outcome}`);
    const role = getCustomerRole(parseJwt(refresh.tokens.AccessToken)['cognito:groups'] ?? []);
    if (!isSameSession()) return;
    const { isSocia } = getState().user;
    if (isSocia ? role !== ROLE.CUSTOMER : role !== ROLE.MEMBER) return;
    dispatch(userUpdateIsSocia(!isSocia));
    if (isSocia) showAlert(MEMBERSHIP_OVER);
    else dispatch(refreshMember());
    await dispatch(saveUserState());
  } catch (error) {
    if (isSameSession()) oweReading('role', () => dispatch(verifyUserRole()));
    // biome-ignore lint/suspicious/noConsole: for developers; released apps keep it silent
    console.warn(`Error verifying user role: \nError: ${error}`);
  }
};
