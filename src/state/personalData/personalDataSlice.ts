import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type PersonalDataState, personalDataInitialState } from './personalDataInitialState';

const set =
  (field: Exclude<keyof PersonalDataState, 'updateEmailError'>, status: Status) =>
  (state: PersonalDataState) => {
    state[field] = status;
  };

export const personalDataSlice = createSlice({
  name: 'personalData',
  initialState: personalDataInitialState,
  reducers: {
    updatePersonalDataInProgress: set('status', Status.LOADING),
    updatePersonalDataSuccess: set('status', Status.SUCCESS),
    updatePersonalDataFailed: set('status', Status.FAILED),
    updatePasswordInProgress: set('passwordStatus', Status.LOADING),
    updatePasswordSuccess: set('passwordStatus', Status.SUCCESS),
    updatePasswordFailed: set('passwordStatus', Status.FAILED),
    emailValidationInProgress: set('emailValidationStatus', Status.LOADING),
    emailValidationSuccess: set('emailValidationStatus', Status.SUCCESS),
    emailValidationFailed: set('emailValidationStatus', Status.FAILED),
    rfcValidationInProgress: set('rfcValidationStatus', Status.LOADING),
    rfcValidationSuccess: set('rfcValidationStatus', Status.SUCCESS),
    rfcValidationFailed: set('rfcValidationStatus', Status.FAILED),
    updateEmailInProgress: set('emailStatus', Status.LOADING),
    updateEmailSuccess: set('emailStatus', Status.SUCCESS),
    updateEmailFailed: set('emailStatus', Status.FAILED),
    setEmailOTPInProgress: set('emailOTPStatus', Status.LOADING),
    setEmailOTPSuccess: set('emailOTPStatus', Status.SUCCESS),
    setEmailOTPFailed: set('emailOTPStatus', Status.FAILED),
    setRedeemGiftInProgress: set('redeemGiftStatus', Status.LOADING),
    setRedeemGiftSuccess: set('redeemGiftStatus', Status.SUCCESS),
    setRedeemGiftFailed: set('redeemGiftStatus', Status.FAILED),
    setUpdateEmailError: (
      state,
      { payload }: PayloadAction<PersonalDataState['updateEmailError']>,
    ) => {
      state.updateEmailError = payload;
    },
    personalDataReset: () => personalDataInitialState,
  },
});

export const personalDataReducer = joinStore('personalData', personalDataSlice.reducer);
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
