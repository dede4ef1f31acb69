import { explainFailure, TRY_LATER_MESSAGE } from '@/services/connection';
import {
  createOTP,
  sendOTPtoNumber,
  validateOTP,
  validateOTPByPhone,
} from '@/services/verificationService';
import { selectAccountId } from '@/state/login/loginSelectors';
import { setPassVerificationToken } from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { showToastError } from '@/utils/toast';
import * as slice from './otpSlice';

/** Sends a code to the contact on file of the account that was looked up. */
export const createOTPThunk =
  (type: 'email' | 'phone'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(slice.createOTPInProgress());
    try {
      await createOTP(selectAccountId(getState()), type);
      dispatch(slice.createOTPSuccess());
    } catch {
      showToastError(TRY_LATER_MESSAGE);
      dispatch(slice.createOTPFailed());
    }
  };

/** The right code earns the token for a new password. */
export const validateOTPThunk =
  (otp: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(slice.verifyOTPInProgress());
    try {
      const customer_id = selectAccountId(getState());
      const token = await validateOTP({ otp, customer_id });
      // It is good for this account only, and she may have looked up another one meanwhile.
      if (token && selectAccountId(getState()) === customer_id) {
        dispatch(setPassVerificationToken(token));
      }
      dispatch(slice.verifyOTPSuccess());
    } catch (error) {
      showToastError(explainFailure(error));
      dispatch(slice.verifyOTPFailed());
    }
  };

/** Sends a code to a number as it was typed. */
export const sendOTPToPhone =
  (phone: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(slice.requestNewCodeInProgress());
    try {
      await sendOTPtoNumber(getValidPhoneFormat(phone));
      dispatch(slice.requestNewCodeSuccess());
    } catch (error) {
      dispatch(slice.requestNewCodeFailed());
      CrashReporter.recordError('sendOTPToPhone', error);
    }
  };

/** The number comes in the form that the code was sent to: 52 and ten digits. */
export const validateOTPWithPhone =
  (otp: string, phone: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(slice.verifyOTPInProgress());
    try {
      await validateOTPByPhone(phone, otp);
      dispatch(slice.verifyOTPSuccess());
    } catch (error) {
      showToastError(TRY_LATER_MESSAGE);
      dispatch(slice.verifyOTPFailed());
      CrashReporter.recordError('validateOTPWithPhone', error);
    }
  };
