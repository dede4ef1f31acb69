import { CONTACT_EMAIL, CUSTOMER_SERVICE_PHONE, sociaGroupId } from '@/config/buildSettings';
import { findCustomAttribute } from '@/domain/attributes';
import type { UserAuthStatusResult } from '@/domain/authentication';
import type { CustomerData } from '@/domain/customer';
import { getUserName } from '@/domain/users';
import { showAlert } from '@/platform/dialog';
import {
  ACCOUNT_NOT_FOUND,
  type Credentials,
  getCustomerData,
  getUserAuthStatus,
  isWrongPassword,
  login,
  validateUserAccount,
} from '@/services/authenticationService';
import {
  isConnectionFailure,
  NO_CONNECTION_MESSAGE,
  NOT_COMPLETED_MESSAGE,
} from '@/services/connection';
import type { AuthenticationResult } from '@/services/identityProvider';
import { forgetCode } from '@/services/sentCodes';
import { saveUserStateToAsyncStorage } from '@/services/storedUserState';
import { TokenManager } from '@/services/tokenManager';
import { applyCartToUser, keepOwnCart } from '@/state/cart/handOverOperations';
import { dropLeftPurchase } from '@/state/checkout/lonePurchase';
import { selectAccountId } from '@/state/login/loginSelectors';
import * as slice from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';
import { updateSelectedStore } from '@/state/user/userOperations';
import {
  setSelectedStore,
  updateSetStoreRequired,
  userUpdateCustomerData,
  userUpdateIsSocia,
} from '@/state/user/userSlice';
import { logAnalyticsEvent, logAnalyticsLogin } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';
import { readNotes, writeNote } from '@/utils/customerNotes';
import { latest } from '@/utils/lateAnswers';
import { logInfo, logWarning } from '@/utils/logger';
import { AUTH_STEPS } from '@/utils/logSteps';
import { STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { showToastError } from '@/utils/toast';
import { refreshMember } from './refreshMember';
import { logout } from './sessionEnd';

/** Whoever looks another account up has given up signing in to the one before. */
const attempts = latest();

/** The tokens are stored, but the sign-in isn't through yet. */
let isEntering = false;

/** She has left the step from which she was about to be signed in, or was half signed in already. */
export const giveUpSignIn = (): AppThunk => (dispatch) => {
  attempts.cancel();
  if (!isEntering) return;
  isEntering = false;
  void dispatch(logout());
};

/** Asked after a wait, tells whether she still wants to be signed in. */
export const watchSignIn = attempts.watch;

/** Why a sign-in failed, in words for the user. */
export const loginFailures = {
  wrongPassword: 'Tu correo electrónico/ID socia o contraseña fue ingresada incorrectamente',
  noConnection: NO_CONNECTION_MESSAGE,
  other: NOT_COMPLETED_MESSAGE,
};

/** What became of one attempt; the state's `status` may tell of another by then. */
export type LoginOutcome = 'success' | 'givenUp' | keyof typeof loginFailures;

/**
 * What became of a new password: it was not set, perhaps because her proof no longer holds; or it was,
 * and this came of signing in with it.
 */
export type NewPasswordOutcome = 'notSet' | 'notProved' | LoginOutcome;

/** Without an identifier it is the account that was looked up. */
export const loginThunk =
  (credentials: Partial<Credentials> = {}, askForStore = true): AppThunk<Promise<LoginOutcome>> =>
  async (dispatch, getState) => {
    const emailOrId = credentials.emailOrId || selectAccountId(getState());
    dispatch(giveUpSignIn());
    const isLatest = attempts.begin();
    void logAnalyticsEvent('start_login_process');
    dispatch(slice.loginInProgress());
    void CrashReporter.setUser({ customerId: emailOrId });
    try {
      const { AuthenticationResult: tokens } = await login({
        emailOrId,
        password: credentials.password ?? '',
      });
      if (!tokens?.AccessToken) throw new Error('Login failed');
      const customer = await getCustomerData(tokens.AccessToken, emailOrId);
      if (!isLatest()) return 'givenUp';
      await dispatch(signOutAnyoneElse(customer));
      if (!isLatest()) return 'givenUp';
      // Whoever was signed out took her name from the reports.
      void CrashReporter.setUser({ customerId: emailOrId });
      // All that can fail is behind us: a failed sign-in leaves nothing of it on the device.
      const entry = enterSession(isLatest, emailOrId, tokens, customer, askForStore);
      return (await dispatch(entry)) ? 'success' : 'givenUp';
    } catch (error) {
      return isLatest() ? dispatch(failLogin(emailOrId, error)) : 'givenUp';
    }
  };

/** She leaves the account that she was about to sign in to. */
export const leaveAccount = (): AppThunk => (dispatch) => {
  dispatch(giveUpSignIn());
  dispatch(slice.resetAuthStatus());
};

/** A link can open the sign-in while another customer is still signed in. */
const signOutAnyoneElse =
  (customer: CustomerData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { customerId } = getState().user;
    const isSame = customerId === findCustomAttribute('customer_id', customer);
    if (customerId && !isSame) await dispatch(logout());
  };

/** Answers whether she is signed in: after every wait she may have given it up. */
const enterSession =
  (
    isWanted: () => boolean,
    identifier: string,
    { AccessToken, ExpiresIn, RefreshToken = '' }: AuthenticationResult,
    customer: CustomerData,
    askForStore: boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    isEntering = true;
    void forgetCode();
    await TokenManager.updateTokenAsLoggedUser({
      accessToken: AccessToken,
      expiresIn: ExpiresIn,
      refreshToken: RefreshToken,
    });
    if (!isWanted()) return false;

    // A link to a new password can find her signed in.
    const wasIn = Boolean(getState().user.customerId);
    const favoriteStore = findCustomAttribute('favorite_store_id', customer);
    const isSocia = String(customer.group_id) === sociaGroupId;
    if (favoriteStore !== null) dispatch(setSelectedStore(Number(favoriteStore)));
    dispatch(userUpdateCustomerData(customer));
    dispatch(userUpdateIsSocia(isSocia));
    if (isSocia) dispatch(refreshMember());
    // Without a favourite one, the store that she chose before she signed in stays hers.
    const { selectedStore, cmToken, clientMode, tutorialsEnabled } = getState().user;
    await saveUserStateToAsyncStorage({
      isSocia,
      customerData: customer,
      customerId: '',
      personalData: null,
      selectedStore,
      cmToken,
      clientMode,
      tutorialsEnabled,
    });

    if (!isWanted()) return false;
    await dispatch(wasIn ? keepOwnCart() : applyCartToUser());
    if (!isWanted()) return false;
    await dispatch(dropLeftPurchase());
    if (!isWanted()) return false;
    isEntering = false;
    dispatch(slice.loginSuccess());
    await Promise.all([storeData('migrated', '1'), storeData('username', identifier)]);
    await writeNote(
      STORAGE_IDENTIFIERS.USER_IDENTIFIERS,
      identifier,
      getUserName(customer.firstname, customer.lastname),
    );
    dispatch(slice.loginUpdateToken(AccessToken));
    dispatch(slice.loginUpdateRefreshToken(RefreshToken));
    if (favoriteStore === null) {
      // Only her account knows it on her other devices, and once she has signed out.
      if (selectedStore) void dispatch(updateSelectedStore(selectedStore, true));
      if (askForStore) dispatch(updateSetStoreRequired(true));
    }

    const { email } = customer;
    const customerId = getState().login.userStatus.customer_id;
    void logAnalyticsEvent('login_success', { email, customerId });
    logInfo({
      message: `Successful login by ${identifier}`,
      step: AUTH_STEPS.LOCAL_AUTHENTICATION,
      status: 200,
      username: identifier,
      customerData: customer,
    });
    void logAnalyticsEvent(isSocia ? 'member_logged_in' : 'customer_logged_in');
    logAnalyticsLogin({
      method: 'email',
      type_user: isSocia ? 'socio' : 'no_socio',
      user_id: identifier,
    });
    return true;
  };

const failLogin =
  (identifier: string, error: unknown): AppThunk<keyof typeof loginFailures> =>
  (dispatch) => {
    const reason = explainLoginFailure(error);
    dispatch(slice.loginFailed(loginFailures[reason]));
    if (reason !== 'noConnection') dispatch(slice.incrementLoginErrorAttempts());
    void logAnalyticsEvent('login_error');
    logWarning({
      message: `Unsuccessful login by ${identifier}`,
      step: AUTH_STEPS.LOCAL_AUTHENTICATION,
      error: String(error),
      username: identifier,
    });
    CrashReporter.recordError('login', error);
    return reason;
  };

const explainLoginFailure = (error: unknown): keyof typeof loginFailures => {
  if (isConnectionFailure(error)) return 'noConnection';
  return isWrongPassword(error) ? 'wrongPassword' : 'other';
};

/**
 * Looks up the account that somebody wants to sign in to, before the password is asked for. Answers
 * nothing when there is none to go on with, or when another one was looked up meanwhile.
 */
export const getUserStatus =
  (identifier: string): AppThunk<Promise<UserAuthStatusResult | undefined>> =>
  async (dispatch) => {
    dispatch(giveUpSignIn());
    const isLatest = attempts.begin();
    dispatch(slice.userAuthStatusInProgress());
    try {
      const isDeleted = await validateUserAccount(identifier);
      if (!isLatest()) return;
      if (isDeleted) {
        showAlert({
          title: 'Cuenta eliminada',
          message: `La cuenta que ingresaste ha sido eliminada de la App. Ponte en contacto con nosotros para recibir ayuda. Llámanos al ${CUSTOMER_SERVICE_PHONE} o escribe a ${CONTACT_EMAIL}.`,
          buttons: [{ text: 'Ok' }],
        });
        dispatch(slice.userAuthStatusFailed());
        return;
      }
      const account = await getUserAuthStatus(identifier);
      const names = await readNotes(STORAGE_IDENTIFIERS.USER_IDENTIFIERS);
      if (!isLatest()) return;
      if (!account) throw new Error('The answer names no account');
      const { customer_id } = account;
      dispatch(slice.proofBegins());
      dispatch(slice.userAuthStatusSuccess(account));
      if (names) dispatch(slice.updateUserIdentifier(names[customer_id] ?? customer_id));
      return account;
    } catch (error) {
      if (!isLatest()) return;
      tellLookupFailure(error);
      logWarning({
        message: `Get user status failed for identifier: ${identifier}`,
        step: AUTH_STEPS.VALIDATE_USERNAME,
        error: String(error),
        username: identifier,
      });
      dispatch(slice.userAuthStatusFailed());
    }
  };

const tellLookupFailure = (error: unknown) => {
  if (isConnectionFailure(error)) return showToastError(NO_CONNECTION_MESSAGE);
  const message = (error instanceof Error && error.message) || String(error);
  const isUnknown = message === ACCOUNT_NOT_FOUND;
  showToastError(
    isUnknown
      ? 'Tu correo electrónico o ID socia es incorrecto'
      : 'Se produjo un error al intentar encontrar la cuenta',
  );
  void logAnalyticsEvent('login_error', { error: isUnknown ? 'Email or ID not found' : message });
};
