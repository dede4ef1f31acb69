import { TRY_LATER_MESSAGE } from '@/services/connection';
import { sendOTPToPhone } from '@/state/otp/otpOperations';
import { selectNewCodeValidationStatus } from '@/state/otp/otpSelectors';
import { outcomeOf } from '@/state/outcomeOf';
import type { AppThunk } from '@/state/store';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';

/** Answers whether the code is on its way, and tells her if it is not. */
export const sendCodeToPhone =
  (number: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const outcome = await dispatch(
      outcomeOf(sendOTPToPhone(number), selectNewCodeValidationStatus),
    );
    const isSent = outcome !== Status.FAILED;
    if (!isSent) showToastError(TRY_LATER_MESSAGE);
    return isSent;
  };
