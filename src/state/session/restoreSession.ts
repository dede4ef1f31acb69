import type { StoredUserState } from '@/domain/customer';
import { getBuildNumber } from '@/platform/deviceInfo';
import { audienceOf, type HomeAudience } from '@/services/homeService';
import { getUserStateFromAsyncStorage } from '@/services/storedUserState';
import { type SessionToken, TokenManager } from '@/services/tokenManager';
import { askForHomeAhead } from '@/state/home/homeOperations';
import {
  authRecoverySucess,
  loginSuccess,
  loginUpdateRefreshToken,
  loginUpdateToken,
} from '@/state/login/loginSlice';
import { splashSuccess } from '@/state/splash/splashSlice';
import type { AppThunk } from '@/state/store';
import {
  setSelectedStore,
  updateClientMode,
  updateSetStoreRequired,
  updateTutorialsEnabled,
  userUpdateCustomerData,
  userUpdateEstimates,
  userUpdateIsSocia,
} from '@/state/user/userSlice';
import { logInfo } from '@/utils/logger';
import { INITIALIZATION } from '@/utils/logSteps';

/** Takes up the session that the last visit left on the device. */
export const validateToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  let isHomeReady: Promise<void> | undefined;
  try {
    const token = await getFirstToken();
    const userState = await getUserStateFromAsyncStorage();
    isHomeReady = dispatch(prepareHome(audienceOf(token, userState)));
    logInfo({
      message: 'Setting up app user information from splash screen initialization',
      userState,
      step: INITIALIZATION.SPLASH,
      buildVersion: getBuildNumber(),
    });
    if (userState?.selectedStore) dispatch(setSelectedStore(userState.selectedStore));
    if (token.isLogged) dispatch(restoreCustomer(token, userState));
    dispatch(loginUpdateToken(token.AccessToken));
  } catch {
    // What can't be read is no reason to keep the shop closed.
  }
  dispatch(authRecoverySucess());
  await isHomeReady;
  dispatch(splashSuccess());
};

/** The shop doesn't wait longer for a token. Whatever needs one in there does. */
const TOKEN_MS = 10_000;

const getFirstToken = async (): Promise<SessionToken> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, TOKEN_MS, null);
  });
  const token = await Promise.race([TokenManager.getToken(), wait]);
  clearTimeout(timer);
  return token ?? TokenManager.peek() ?? { isLogged: false, AccessToken: '', ExpiresIn: null };
};

/** The shop opens with its home complete, if that doesn't take long. */
const HOME_MS = 300;

const prepareHome =
  (audience: HomeAudience): AppThunk<Promise<void>> =>
  (dispatch) =>
    Promise.race([
      dispatch(askForHomeAhead(audience)),
      new Promise<void>((resolve) => setTimeout(resolve, HOME_MS)),
    ]);

const restoreCustomer =
  ({ RefreshToken }: SessionToken, stored: StoredUserState | null): AppThunk =>
  (dispatch) => {
    if (stored) {
      dispatch(updateClientMode(stored.clientMode));
      // Not for a visitor: she has no profile in which to switch them on again.
      dispatch(updateTutorialsEnabled(stored.tutorialsEnabled ?? true));
    }
    if (!stored?.selectedStore) dispatch(updateSetStoreRequired(true));
    if (!stored?.customerData?.id) return;
    dispatch(userUpdateCustomerData(stored.customerData));
    dispatch(userUpdateEstimates(stored.estimates));
    dispatch(userUpdateIsSocia(stored.isSocia));
    if (RefreshToken) dispatch(loginUpdateRefreshToken(RefreshToken));
    dispatch(loginSuccess());
  };
