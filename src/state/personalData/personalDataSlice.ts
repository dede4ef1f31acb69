import { createSlice } from '@reduxjs/toolkit';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type PersonalDataState, personalDataInitialState } from './personalDataInitialState';

const mark = statusMarker<PersonalDataState>();
const set = fieldSetter<PersonalDataState>();

const personalDataSlice = createSlice({
  name: 'personalData',
  initialState: personalDataInitialState,
  reducers: {
    updatePersonalDataInProgress: mark('status', Status.LOADING),
    updatePersonalDataSuccess: mark('status', Status.SUCCESS),
    updatePersonalDataFailed: mark('status', Status.FAILED),
    updatePasswordInProgress: mark('passwordStatus', Status.LOADING),
    updatePasswordSuccess: mark('passwordStatus', Status.SUCCESS),
    updatePasswordFailed: mark('passwordStatus', Status.FAILED),
    emailValidationInProgress: mark('emailValidationStatus', Status.LOADING),
    emailValidationSuccess: mark('emailValidationStatus', Status.SUCCESS),
    emailValidationFailed: mark('emailValidationStatus', Status.FAILED),
    rfcValidationInProgress: mark('rfcValidationStatus', Status.LOADING),
    rfcValidationSuccess: mark('rfcValidationStatus', Status.SUCCESS),
    rfcValidationFailed: mark('rfcValidationStatus', Status.FAILED),
    /** Nobody knows whether she is a member. */
    rfcValidationUnanswered: mark('rfcValidationStatus', Status.IDLE),
    updateEmailInProgress: mark('emailStatus', Status.LOADING),
    updateEmailSuccess: mark('emailStatus', Status.SUCCESS),
    updateEmailFailed: mark('emailStatus', Status.FAILED),
    setEmailOTPInProgress: mark('emailOTPStatus', Status.LOADING),
    setEmailOTPSuccess: mark('emailOTPStatus', Status.SUCCESS),
    setEmailOTPFailed: mark('emailOTPStatus', Status.FAILED),
    setRedeemGiftInProgress: mark('redeemGiftStatus', Status.LOADING),
    setRedeemGiftSuccess: mark('redeemGiftStatus', Status.SUCCESS),
    setRedeemGiftFailed: mark('redeemGiftStatus', Status.FAILED),
    setUpdateEmailError: set('updateEmailError'),
    personalDataReset: () => personalDataInitialState,
  },
});

export const personalDataReducer = personalDataSlice.reducer;
export const {
  updatePersonalDataInProgress,
  updatePersonalDataSuccess,
  updatePersonalDataFailed,
  updatePasswordInProgress,
  updatePasswordSuccess,
  updatePasswordFailed,
  emailValidationInProgress,
  emailValidationSuccess,
  emailValidationFailed,
  rfcValidationInProgress,
  rfcValidationSuccess,
  rfcValidationFailed,
  rfcValidationUnanswered,
  updateEmailInProgress,
  updateEmailSuccess,
  updateEmailFailed,
  setEmailOTPInProgress,
  setEmailOTPSuccess,
  setEmailOTPFailed,
  setRedeemGiftInProgress,
  setRedeemGiftSuccess,
  setRedeemGiftFailed,
  setUpdateEmailError,
  personalDataReset,
} = personalDataSlice.actions;
