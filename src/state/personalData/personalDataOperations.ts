import { findCustomAttribute } from '@/domain/attributes';
import type { CustomerNumber, PersonalData } from '@/domain/customer';
import type { TaxpayerData } from '@/domain/onboarding';
import { getPersonalData } from '@/domain/personalData';
import { CLAIMED, redeemSubscription } from '@/services/accountService';
import {
  ERROR_CASES,
  getCustomerEmail,
  validateCustomerEmail,
  validateCustomerRfc,
} from '@/services/affiliationService';
import { getCustomerData, isCurrentPassword } from '@/services/authenticationService';
import { explainFailure, isConnectionFailure } from '@/services/connection';
import {
  type PasswordChange,
  type ProfileChanges,
  updateUserPassword,
  updateUserPersonalData,
} from '@/services/customerService';
import { isUnanswered } from '@/services/request';
import { forgetCode, sendCode } from '@/services/sentCodes';
import { sendOTPtoEmail, validateOTPByEmail, WRONG_CODE } from '@/services/verificationService';
import { change, isChanging, load } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import { PROFILE } from '@/state/user/userOperations';
import { selectUserCustomerId, selectUserPersonalData } from '@/state/user/userSelectors';
import { setSelectedStore, updatePersonalData } from '@/state/user/userSlice';
import { forgetCustomer, readNotes, writeNote } from '@/utils/customerNotes';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logInfo } from '@/utils/logger';
import { GIFT } from '@/utils/logSteps';
import { isOwed, oweReading } from '@/utils/owedReadings';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { showToastError, showToastSuccess } from '@/utils/toast';
import * as slice from './personalDataSlice';

const keepPersonalData =
  (changes: Partial<PersonalData>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updatePersonalData(changes));
    await dispatch(saveUserState());
  };

const profiles = latestOfCustomer();

/**
 * Her name changes at the shop, her e-mail and her store on another phone, too; her orders go out under the
 * first two, and her web store offers what is in the third.
 */
export const refreshPersonalData = (): AppThunk<Promise<unknown>> =>
  load(profiles, {
    record: PROFILE,
    read: (state) => getCustomerData('', selectUserCustomerId(state)),
    done:
      (customer): AppThunk<Promise<void>> =>
      (dispatch) => {
        const store = Number(findCustomAttribute('favorite_store_id', customer));
        // One that she has chosen here counts until it is saved.
        if (store && !isChanging(PROFILE) && !isOwed('favorite store')) {
          dispatch(setSelectedStore(store));
        }
        // What an answer leaves out stays as it is known.
        const given = Object.entries(getPersonalData(customer)).filter(([, value]) => value);
        return dispatch(keepPersonalData(Object.fromEntries(given)));
      },
    fail: (): AppThunk => (dispatch) => {
      const isSameSession = watchSession();
      oweReading('profile', () => isSameSession() && dispatch(refreshPersonalData()));
    },
  });

const hasMessage = (error: unknown, message: string) =>
  error instanceof Error && error.message === message;

export const updatePasswordThunk = (passwords: PasswordChange) => {
  const isChanged = (state: RootState) =>
    isCurrentPassword({
      emailOrId: selectUserCustomerId(state),
      password: passwords.new_password,
    });
  return change({
    record: PROFILE,
    begin: slice.updatePasswordInProgress,
    send: async (state) => {
      try {
        await updateUserPassword(selectUserCustomerId(state), passwords);
      } catch (error) {
        // Of what the network sends twice, the second finds the password changed, and is refused.
        if (isConnectionFailure(error) || !(await isChanged(state).catch(() => false))) throw error;
      }
      return true;
    },
    lookUp: async (state) => (await isChanged(state)) || undefined,
    done: () => slice.updatePasswordSuccess(),
    fail: slice.updatePasswordFailed,
    failure: (error) => explainFailure(error, 'Error al actualizar la contraseña'),
  });
};

const emailChecks = latestOfCustomer();

/** Whether nobody uses the address yet. */
export const validateEmailThunk = (email: string) =>
  load(emailChecks, {
    begin: slice.emailValidationInProgress,
    read: async () => {
      await getCustomerEmail(email);
      await validateCustomerEmail(email);
    },
    done: slice.emailValidationSuccess,
    fail: slice.emailValidationFailed,
    failure: (error) =>
      hasMessage(error, ERROR_CASES.EMAIL_EXIST)
        ? 'El email ingresado ya esta en uso'
        : explainFailure(error),
  });

/** Somebody with these data is a member; every other failure says that nobody knows. */
export const isMemberAlready = (error: unknown) => hasMessage(error, ERROR_CASES.SOCIA_EXIST);
const taxpayerChecks = latestOfCustomer();

/** Fails when somebody with these data is a member already; the form tells her. */
export const validateRFCThunk = (data: TaxpayerData) =>
  load(taxpayerChecks, {
    begin: slice.rfcValidationInProgress,
    read: () => validateCustomerRfc(data),
    done: slice.rfcValidationSuccess,
    fail: (error) =>
      isMemberAlready(error) ? slice.rfcValidationFailed() : slice.rfcValidationUnanswered(),
    failure: (error) => (isMemberAlready(error) ? undefined : explainFailure(error)),
  });

export const sendOTPtoEmailThunk = (email: string) =>
  change({
    record: 'e-mail code',
    begin: slice.setEmailOTPInProgress,
    send: () => sendCode({ purpose: 'email', to: email }, () => sendOTPtoEmail(email)),
    done: slice.setEmailOTPSuccess,
    fail: slice.setEmailOTPFailed,
    failure: explainFailure,
  });

const failEmail =
  (error: unknown): AppThunk =>
  (dispatch) => {
    const isWrongCode = hasMessage(error, WRONG_CODE);
    dispatch(slice.setUpdateEmailError(isWrongCode ? 'otp-error' : 'update-error'));
    dispatch(slice.updateEmailFailed());
  };

export const validateOTPEmailThunk = (email: string, code: string) =>
  change({
    record: PROFILE,
    begin: slice.updateEmailInProgress,
    send: async () => {
      await validateOTPByEmail(email, code);
      void forgetCode();
    },
    done: slice.updateEmailSuccess,
    fail: failEmail,
    failure: (error) => (hasMessage(error, WRONG_CODE) ? undefined : explainFailure(error)),
  });

export const updateEmailThunk = (newEmail: string, code: string) => {
  const email = newEmail.toLowerCase();
  return change({
    record: PROFILE,
    begin: slice.updateEmailInProgress,
    send: async (state) => {
      await validateOTPByEmail(newEmail, code);
      void forgetCode();
      await updateUserPersonalData(selectUserCustomerId(state), { email });
      return true;
    },
    lookUp: async (state) =>
      (await getCustomerData('', selectUserCustomerId(state))).email === email || undefined,
    done: () => async (dispatch, getState) => {
      const formerEmail = getState().user.customerData.email;
      // She no longer signs in with it.
      if (formerEmail) await forgetCustomer([formerEmail]);
      await dispatch(keepPersonalData({ email }));
      dispatch(slice.updateEmailSuccess());
    },
    success: 'Correo electrónico actualizado',
    fail: failEmail,
    failure: (error) =>
      hasMessage(error, WRONG_CODE) ? WRONG_CODE : 'Error al actualizar el email',
  });
};

export const updateUserPersonalDataThunk = (changes: ProfileChanges) =>
  change({
    record: PROFILE,
    begin: slice.updatePersonalDataInProgress,
    send: (state) => updateUserPersonalData(selectUserCustomerId(state), changes),
    done: () => async (dispatch) => {
      await dispatch(
        keepPersonalData({
          firstName: changes.first_name,
          fatherLastName: changes.father_last_name,
          motherLastName: changes.mother_last_name,
          dob: changes.dob,
          email: changes.email,
          mobileTelephone: changes.mobile_telephone,
        }),
      );
      dispatch(slice.updatePersonalDataSuccess());
    },
    fail: slice.updatePersonalDataFailed,
  });

/** The backend is told a gift's name alone: the code that she typed stands only in the log. */
export const redeemGiftThunk = ({
  claimCodeKey,
  claimCode,
}: {
  claimCodeKey: string;
  claimCode: string;
}) =>
  change({
    record: `gift ${claimCodeKey}`,
    begin: slice.setRedeemGiftInProgress,
    send: async (state) => {
      const redeem = () => redeemSubscription(selectUserCustomerId(state), claimCodeKey);
      await redeem().catch((error) => {
        if (!isUnanswered(error)) throw error;
        // It is hers either way: now, or since the answer that was lost.
        return redeem().catch((again) => {
          if (!hasMessage(again, CLAIMED)) throw again;
        });
      });
    },
    done: () => async (dispatch, getState) => {
      const customerId = selectUserCustomerId(getState());
      logInfo({
        message: claimCode,
        step: GIFT.REDEEMED,
        customerId,
        key_name: claimCodeKey,
        claim_code: claimCode,
      });
      if (await rememberGift(customerId, claimCodeKey)) {
        showToastSuccess('¡Código canjeado correctamente!');
      }
      dispatch(slice.setRedeemGiftSuccess());
    },
    fail: (error) => async (dispatch, getState) => {
      if (hasMessage(error, CLAIMED)) {
        const firstName = selectUserPersonalData(getState())?.firstName ?? '';
        showToastError(`¡Lo siento! ${firstName}, ya has usado esta promoción.`);
        await rememberGift(selectUserCustomerId(getState()), claimCodeKey);
      } else {
        showToastError('Hubo un problema al intentar canjear tu código.');
      }
      dispatch(slice.setRedeemGiftFailed());
    },
  });

/** The device remembers the last gift of every customer, so that its banner stays away. */
const rememberGift = (customerId: CustomerNumber, gift: string): Promise<boolean> =>
  writeNote(STORAGE_IDENTIFIERS.GIFT_KEY_NAME, customerId, gift);

/** Whether she has claimed this gift from this device. */
export const isGiftClaimed = async (customerId: CustomerNumber, gift: string): Promise<boolean> =>
  (await readNotes(STORAGE_IDENTIFIERS.GIFT_KEY_NAME))?.[customerId] === gift;
