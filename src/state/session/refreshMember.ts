import { getEarningsMargin } from '@/state/myMargins/myMarginsOperations';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';

/** What only members have may have changed since the last visit. */
export const refreshMember = (): AppThunk => (dispatch) => {
  void dispatch(getEarningsMargin());
  void dispatch(getUserAffiliationMembershipInfoThunk());
};
