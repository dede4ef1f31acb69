import { verifyUserRole } from '@/state/session/verifyUserRole';
import type { AppThunk } from '@/state/store';
import { selectHasJoined, selectUserIsSocia } from '@/state/user/userSelectors';

const LONGEST_WAIT_MS = 5000;

/**
 * She may have joined on another phone, or a till has taken her voucher: the shop knows it before this
 * phone does. Without an answer she counts as what she was.
 */
export const hasJoined = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectUserIsSocia(getState())) {
    await new Promise<void>((resolve) => {
      const limit = setTimeout(resolve, LONGEST_WAIT_MS);
      void dispatch(verifyUserRole()).finally(() => {
        clearTimeout(limit);
        resolve();
      });
    });
  }
  return selectHasJoined(getState());
};
