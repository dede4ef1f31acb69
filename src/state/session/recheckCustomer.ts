import { remoteConfigs } from '@/config/remoteConfig';
import { getEarningsMargin } from '@/state/myMargins/myMarginsOperations';
import { refreshPersonalData } from '@/state/personalData/personalDataOperations';
import type { AppThunk } from '@/state/store';
import { keepPushToken } from '@/state/user/pushTokenOperations';
import { refreshMember } from './refreshMember';
import { verifyUserRole } from './verifyUserRole';

const MINUTE_MS = 60_000;
let checkedAt = 0;

/**
 * At the start, and when she comes back after a while: she may have joined in a store, or her membership
 * have ended. What she earns is read whenever she comes back: she may just have changed it on another phone,
 * and would quote other prices than her store.
 */
export const recheckCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const interval = remoteConfigs.affiliationCheckIntervalFlag() * MINUTE_MS;
  const { login, user } = getState();
  if (Date.now() - checkedAt < interval) {
    if (user.isSocia) void dispatch(getEarningsMargin());
    return;
  }
  const isStart = checkedAt === 0;
  checkedAt = Date.now();
  if (login.isLogged) void dispatch(refreshPersonalData());
  // The shop writes to one phone only: the one that she uses, not the one where the app started last. It
  // hears of each start anyway.
  if (user.cmToken && !isStart) void dispatch(keepPushToken(user.cmToken));
  if (user.isSocia) dispatch(refreshMember());
  await dispatch(verifyUserRole());
};
