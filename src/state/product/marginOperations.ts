import type { CustomerNumber } from '@/domain/customer';
import type { EarningsMargin } from '@/domain/margins';
import { updateEarningsMargin } from '@/services/productService';
import {
  updateMyMarginsFailed,
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
} from '@/state/myMargins/myMarginsSlice';
import type { AppThunk } from '@/state/store';
import { getEarningsMargin } from '@/state/user/userOperations';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';

/** Saves what a member earns; `myMargins.status` tells how it went. */
export const updateUserEarningsMargins =
  (customerId: CustomerNumber, margins: Partial<EarningsMargin>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(updateMyMarginsInProgress());
    try {
      await updateEarningsMargin(customerId, margins);
      if (!isSameSession()) return;
      void dispatch(getEarningsMargin());
      dispatch(updateMyMarginsSuccess());
    } catch {
      if (!isSameSession()) return;
      dispatch(updateMyMarginsFailed());
      showToastError();
    }
  };

/** The same for the member who is signed in. */
export const sendNewMargins =
  (margins: Partial<EarningsMargin>): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(updateUserEarningsMargins(getState().user.customerId, margins));
