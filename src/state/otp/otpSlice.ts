import { createSlice } from '@reduxjs/toolkit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type OtpState, otpInitialState } from './otpInitialState';

const set = (field: keyof OtpState, status: Status) => (state: OtpState) => {
  state[field] = status;
};

export const otpSlice = createSlice({
  name: 'otp',
  initialState: otpInitialState,
  reducers: {
    createOTPInProgress: set('otpCreationStatus', Status.LOADING),
    createOTPSuccess: set('otpCreationStatus', Status.SUCCESS),
    createOTPFailed: set('otpCreationStatus', Status.FAILED),
    verifyOTPInProgress: set('otpValidationStatus', Status.LOADING),
    verifyOTPSuccess: set('otpValidationStatus', Status.SUCCESS),
    verifyOTPFailed: set('otpValidationStatus', Status.FAILED),
    requestNewCodeInProgress: set('newCodeStatus', Status.LOADING),
    requestNewCodeSuccess: set('newCodeStatus', Status.SUCCESS),
    requestNewCodeFailed: set('newCodeStatus', Status.FAILED),
    resetOTPState: () => otpInitialState,
  },
});

export const {
  createOTPInProgress,
  createOTPSuccess,
  createOTPFailed,
  verifyOTPInProgress,
  verifyOTPSuccess,
  verifyOTPFailed,
  requestNewCodeInProgress,
  requestNewCodeSuccess,
  requestNewCodeFailed,
  resetOTPState,
} = otpSlice.actions;
export const otpReducer = joinStore('otp', otpSlice.reducer);
