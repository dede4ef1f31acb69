import type { CustomerNumber } from '@/domain/customer';
import type { EarningsMargin } from '@/domain/margins';
import { getEarningsMargins, updateEarningsMargin } from '@/services/productService';
import {
  updateMyMarginsFailed,
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
} from '@/state/myMargins/myMarginsSlice';
import type { AppThunk } from '@/state/store';
import { getEarningsMargin } from '@/state/user/userOperations';
import { updateEarningMargins } from '@/state/user/userSlice';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';

/**
 * Changes what a member earns; `myMargins.status` tells how it went. The backend replaces the whole
 * record, so the changes go on top of what it has now.
 */
export const updateUserEarningsMargins =
  (customerId: CustomerNumber, margins: Partial<EarningsMargin>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(updateMyMarginsInProgress());
    try {
      const saved = await getEarningsMargins(customerId);
      const changed = { ...saved, ...margins };
      await updateEarningsMargin(customerId, changed);
      if (!isSameSession()) return;
      dispatch(updateEarningMargins(changed));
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
