import type { UnknownAction } from '@reduxjs/toolkit';
import type { CustomerNumber, PersonalData } from '@/domain/customer';
import type { TaxpayerData } from '@/domain/onboarding';
import { CLAIMED, redeemSubscription } from '@/services/accountService';
import {
  ERROR_CASES,
  getCustomerEmail,
  validateCustomerEmail,
  validateCustomerRfc,
} from '@/services/affiliationService';
import { explainFailure } from '@/services/connection';
import {
  type PasswordChange,
  type ProfileChanges,
  updateUserPassword,
  updateUserPersonalData,
} from '@/services/customerService';
import { sendOTPtoEmail, validateOTPByEmail, WRONG_CODE } from '@/services/verificationService';
import type { AppThunk } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import { selectUserCustomerId, selectUserPersonalData } from '@/state/user/userSelectors';
import { updatePersonalData } from '@/state/user/userSlice';
import { watchSession } from '@/utils/lateAnswers';
import { logInfo } from '@/utils/logger';
import { GIFT } from '@/utils/logSteps';
import { getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { showToastError, showToastSuccess } from '@/utils/toast';
import * as slice from './personalDataSlice';

interface Change {
  inProgress: () => UnknownAction;
  success: () => UnknownAction;
  failed: () => UnknownAction;
  send: (customerId: CustomerNumber) => Promise<unknown>;
  onSuccess?: AppThunk<void | Promise<void>>;
  onFailure?: (error: unknown) => AppThunk<void | Promise<void>>;
}

/** Runs a change and shows how far it has come. What ends after she has left is forgotten. */
const run =
  ({ inProgress, success, failed, send, onSuccess, onFailure }: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    dispatch(inProgress());
    try {
      await send(selectUserCustomerId(getState()));
      if (isSameSession() && onSuccess) await dispatch(onSuccess);
      if (isSameSession()) dispatch(success());
    } catch (error) {
      if (isSameSession() && onFailure) await dispatch(onFailure(error));
      if (isSameSession()) dispatch(failed());
    }
  };

const tell = (message: string) => () => () => showToastError(message);

const keepPersonalData =
  (changes: Partial<PersonalData>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updatePersonalData(changes));
    await dispatch(saveUserState());
  };

const hasMessage = (error: unknown, message: string) =>
  error instanceof Error && error.message === message;

export const updatePasswordThunk = (change: PasswordChange) =>
  run({
    inProgress: slice.updatePasswordInProgress,
    success: slice.updatePasswordSuccess,
    failed: slice.updatePasswordFailed,
    send: (customerId) => updateUserPassword(customerId, change),
    onFailure: tell('Error al actualizar la contraseña'),
  });

/** Whether nobody uses the address yet. */
export const validateEmailThunk = (email: string) =>
  run({
    inProgress: slice.emailValidationInProgress,
    success: slice.emailValidationSuccess,
    failed: slice.emailValidationFailed,
    send: async () => {
      await getCustomerEmail(email);
      await validateCustomerEmail(email);
    },
    onFailure: (error) => () =>
      showToastError(
        hasMessage(error, ERROR_CASES.EMAIL_EXIST)
          ? 'El email ingresado ya esta en uso'
          : explainFailure(error),
      ),
  });

/** Fails when somebody with these data is a member already; the form tells her. */
export const validateRFCThunk =
  (data: TaxpayerData): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(slice.rfcValidationInProgress());
    try {
      await validateCustomerRfc(data);
      if (isSameSession()) dispatch(slice.rfcValidationSuccess());
    } catch (error) {
      if (!isSameSession()) return;
      if (hasMessage(error, ERROR_CASES.SOCIA_EXIST)) {
        dispatch(slice.rfcValidationFailed());
      } else {
        showToastError(explainFailure(error));
        dispatch(slice.rfcValidationUnanswered());
      }
    }
  };

export const sendOTPtoEmailThunk = (email: string) =>
  run({
    inProgress: slice.setEmailOTPInProgress,
    success: slice.setEmailOTPSuccess,
    failed: slice.setEmailOTPFailed,
    send: () => sendOTPtoEmail(email),
    onFailure: (error) => () => showToastError(explainFailure(error)),
  });

const emailChange = {
  inProgress: slice.updateEmailInProgress,
  success: slice.updateEmailSuccess,
  failed: slice.updateEmailFailed,
};

export const validateOTPEmailThunk = (email: string, code: string) =>
  run({
    ...emailChange,
    send: () => validateOTPByEmail(email, code),
    onFailure: (error) => (dispatch) => {
      if (hasMessage(error, WRONG_CODE)) dispatch(slice.setUpdateEmailError('otp-error'));
      else showToastError(explainFailure(error));
    },
  });

export const updateEmailThunk = (newEmail: string, code: string) => {
  const email = newEmail.toLowerCase();
  return run({
    ...emailChange,
    send: async (customerId) => {
      await validateOTPByEmail(newEmail, code);
      await updateUserPersonalData(customerId, { email });
    },
    onSuccess: async (dispatch) => {
      await dispatch(keepPersonalData({ email }));
      showToastSuccess('Correo electrónico actualizado');
    },
    onFailure: (error) => (dispatch) => {
      const isWrongCode = hasMessage(error, WRONG_CODE);
      showToastError(isWrongCode ? WRONG_CODE : 'Error al actualizar el email');
      dispatch(slice.setUpdateEmailError(isWrongCode ? 'otp-error' : 'update-error'));
    },
  });
};

export const updateUserPersonalDataThunk = (changes: ProfileChanges) =>
  run({
    inProgress: slice.updatePersonalDataInProgress,
    success: slice.updatePersonalDataSuccess,
    failed: slice.updatePersonalDataFailed,
    send: (customerId) => updateUserPersonalData(customerId, changes),
    onSuccess: keepPersonalData({
      firstName: changes.first_name,
      fatherLastName: changes.father_last_name,
      motherLastName: changes.mother_last_name,
      dob: changes.dob,
      email: changes.email,
      mobileTelephone: changes.mobile_telephone,
    }),
  });

/** The backend knows a gift by its name alone, without the code that she typed. */
export const redeemGiftThunk = ({ claimCodeKey }: { claimCodeKey: string }) =>
  run({
    inProgress: slice.setRedeemGiftInProgress,
    success: slice.setRedeemGiftSuccess,
    failed: slice.setRedeemGiftFailed,
    send: (customerId) => redeemSubscription(customerId, claimCodeKey),
    onSuccess: async (_dispatch, getState) => {
      const customerId = selectUserCustomerId(getState());
      logInfo({
        message: 'Gift redeemed',
        step: GIFT.REDEEMED,
        customerId,
        key_name: claimCodeKey,
      });
      if (await rememberGift(customerId, claimCodeKey)) {
        showToastSuccess('¡Código canjeado correctamente!');
      }
    },
    onFailure: (error) => async (_dispatch, getState) => {
      if (!hasMessage(error, CLAIMED)) {
        showToastError('Hubo un problema al intentar canjear tu código.');
        return;
      }
      const firstName = selectUserPersonalData(getState())?.firstName ?? '';
      showToastError(`¡Lo siento! ${firstName}, ya has usado esta promoción.`);
      await rememberGift(selectUserCustomerId(getState()), claimCodeKey);
    },
  });

/** The device remembers the last gift of every customer, so that its banner stays away. */
const rememberGift = async (customerId: CustomerNumber, gift: string): Promise<boolean> => {
  const gifts = await readGifts();
  return storeData(
    STORAGE_IDENTIFIERS.GIFT_KEY_NAME,
    JSON.stringify({ ...gifts, [customerId]: gift }),
  );
};

/** Whether she has claimed this gift from this device. */
export const isGiftClaimed = async (customerId: CustomerNumber, gift: string): Promise<boolean> =>
  (await readGifts())[customerId] === gift;

const readGifts = async (): Promise<Record<CustomerNumber, string>> => {
  try {
    return JSON.parse((await getData(STORAGE_IDENTIFIERS.GIFT_KEY_NAME)) ?? '{}') ?? {};
  } catch {
    return {};
  }
};
