import { TRY_LATER_MESSAGE } from '@/services/connection';
import { sendOTPToPhone } from '@/state/otp/otpOperations';
import type { AppThunk } from '@/state/store';
import { showToastError } from '@/utils/toast';

/** Answers whether the code is on its way, and tells her if it is not. */
export const sendCodeToPhone =
  (number: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { how } = await dispatch(sendOTPToPhone(number));
    if (how === 'failed') showToastError(TRY_LATER_MESSAGE);
    return how === 'done';
  };
