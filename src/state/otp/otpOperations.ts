import { explainFailure, TRY_LATER_MESSAGE } from '@/services/connection';
import { isTurnedDown, statusOf } from '@/services/request';
import { forgetCode, sendCode } from '@/services/sentCodes';
import {
  createOTP,
  sendOTPtoNumber,
  validateOTP,
  validateOTPByPhone,
} from '@/services/verificationService';
import { selectAccountId } from '@/state/login/loginSelectors';
import { setPassVerificationToken } from '@/state/login/loginSlice';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { showToastError } from '@/utils/toast';
import * as slice from './otpSlice';

/** A lost connection, or a server in trouble, says nothing about a code. */
export type CodeVerdict = 'right' | 'wrong' | 'unjudged';

/** A 401 that a new token didn't help is about the code. */
const judge = (error: unknown): CodeVerdict =>
  isTurnedDown(error) || statusOf(error) === 401 ? 'wrong' : 'unjudged';

/** Sends a code to the contact on file of the account that was looked up. Answers whether it is sent. */
export const createOTPThunk =
  (type: 'email' | 'phone'): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const account = getState().login.userStatus;
    const accountId = selectAccountId(getState());
    const hasLeft = () => selectAccountId(getState()) !== accountId;
    dispatch(slice.createOTPInProgress());
    try {
      await sendCode({ purpose: 'account', to: type, account }, () => createOTP(accountId, type));
      if (hasLeft()) return false;
      dispatch(slice.createOTPSuccess());
      return true;
    } catch {
      if (hasLeft()) return false;
      showToastError(TRY_LATER_MESSAGE);
      dispatch(slice.createOTPFailed());
      return false;
    }
  };

/** The right code earns the token for a new password. */
export const validateOTPThunk =
  (otp: string): AppThunk<Promise<CodeVerdict>> =>
  async (dispatch, getState) => {
    dispatch(slice.verifyOTPInProgress());
    try {
      const customer_id = selectAccountId(getState());
      const token = await validateOTP({ otp, customer_id });
      void forgetCode();
      // It is good for this account only, and she may have looked up another one meanwhile.
      if (selectAccountId(getState()) !== customer_id) return 'unjudged';
      if (token) dispatch(setPassVerificationToken(token));
      dispatch(slice.verifyOTPSuccess());
      return 'right';
    } catch (error) {
      showToastError(explainFailure(error));
      dispatch(slice.verifyOTPFailed());
      return judge(error);
    }
  };

const phoneCodes = latestOfCustomer();

/** Sends a code to a number as it was typed. */
export const sendOTPToPhone = (phone: string) =>
  load(phoneCodes, {
    begin: slice.requestNewCodeInProgress,
    read: () =>
      sendCode({ purpose: 'phone', to: phone }, () => sendOTPtoNumber(getValidPhoneFormat(phone))),
    done: slice.requestNewCodeSuccess,
    fail: (error) => {
      CrashReporter.recordError('sendOTPToPhone', error);
      return slice.requestNewCodeFailed();
    },
  });

/** The number comes in the form that the code was sent to: 52 and ten digits. */
export const validateOTPWithPhone =
  (otp: string, phone: string): AppThunk<Promise<CodeVerdict>> =>
  async (dispatch) => {
    dispatch(slice.verifyOTPInProgress());
    try {
      await validateOTPByPhone(phone, otp);
      void forgetCode();
      dispatch(slice.verifyOTPSuccess());
      return 'right';
    } catch (error) {
      showToastError(explainFailure(error, TRY_LATER_MESSAGE));
      dispatch(slice.verifyOTPFailed());
      CrashReporter.recordError('validateOTPWithPhone', error);
      return judge(error);
    }
  };
