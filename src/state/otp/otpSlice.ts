import { createSlice } from '@reduxjs/toolkit';
import { proofBegins, resetAuthStatus } from '@/state/login/loginSlice';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type OtpState, otpInitialState } from './otpInitialState';

const mark = statusMarker<OtpState>();

const otpSlice = createSlice({
  name: 'otp',
  initialState: otpInitialState,
  reducers: {
    createOTPInProgress: mark('otpCreationStatus', Status.LOADING),
    createOTPSuccess: mark('otpCreationStatus', Status.SUCCESS),
    createOTPFailed: mark('otpCreationStatus', Status.FAILED),
    verifyOTPInProgress: mark('otpValidationStatus', Status.LOADING),
    verifyOTPSuccess: mark('otpValidationStatus', Status.SUCCESS),
    verifyOTPFailed: mark('otpValidationStatus', Status.FAILED),
    requestNewCodeInProgress: mark('newCodeStatus', Status.LOADING),
    requestNewCodeSuccess: mark('newCodeStatus', Status.SUCCESS),
    requestNewCodeFailed: mark('newCodeStatus', Status.FAILED),
    resetOTPState: () => otpInitialState,
  },
  extraReducers: (builder) => {
    // Codes are about one account.
    builder.addCase(proofBegins, () => otpInitialState);
    builder.addCase(resetAuthStatus, () => otpInitialState);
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
export const otpReducer = otpSlice.reducer;
